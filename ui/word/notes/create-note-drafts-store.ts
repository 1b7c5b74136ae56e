import { createStore } from 'zustand'
import { type AccountDocument, createAccountDocument } from '@/ui/core/storage/account-document'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  draftsDocument,
  NO_DRAFTS,
  type NoteDraft,
  type NoteDraftEntry,
  type NoteDrafts,
  readDraftsDocument,
  withEntry,
} from './note-drafts'
import type { NoteScope } from './note-target'

export interface AccountNoteDrafts extends NoteDrafts {
  /** Whose they are; null while nobody is signed in. */
  readonly accountId: string | null
}

const keyOf = ({ kind, id }: NoteScope) => `${kind}:${id}`

export const draftOf = (drafts: AccountNoteDrafts, scope: NoteScope | null): NoteDraftEntry | null =>
  (scope && scope.accountId === drafts.accountId && drafts.entries[keyOf(scope)]) || null

/**
 * Keeps what the learner typed until the server has it. Every change is written at once; a note of another account
 * than the one signed in has no entry.
 */
export function createNoteDraftsStore(document: AccountDocument = createAccountDocument('note-drafts')) {
  const nobodys: AccountNoteDrafts = { ...NO_DRAFTS, accountId: null }
  const store = createStore<AccountNoteDrafts>()(() => nobodys)
  let lastRead = nobodys
  let whenRead = Promise.resolve()

  function put(accountId: string, drafts: NoteDrafts): void {
    store.setState(drafts)
    document.write(accountId, draftsDocument(drafts))
  }

  function get(scope: NoteScope): NoteDraftEntry | null {
    return draftOf(store.getState(), scope)
  }

  function change(scope: NoteScope, entry: NoteDraftEntry): void {
    put(scope.accountId, withEntry(store.getState(), keyOf(scope), entry))
  }

  function forget(): void {
    lastRead = nobodys
    store.setState(nobodys)
  }

  /** Reads the drafts of the account that is signed in now. */
  function read(): void {
    const accountId = activeAccountId()
    if (accountId === null) return
    const { stored, revision } = document.read(accountId)
    const onDisk = stored.state === 'value' ? readDraftsDocument(stored.value) : null
    lastRead = { ...(onDisk ?? NO_DRAFTS), accountId }
    store.setState(lastRead)
    whenRead = recover(accountId, lastRead, onDisk ? revision : 0)
  }

  /** When the browser ended suddenly, the last changes may only be in the copies. */
  async function recover(accountId: string, known: AccountNoteDrafts, revision: number): Promise<void> {
    const copies = await document.readCopies(accountId)
    const lost = copies
      .filter((copy) => copy.revision > revision)
      .map(({ text }) => readDraftsDocument(text))
      .find((drafts) => drafts !== null)
    if (!lost || lastRead !== known) return
    const now = store.getState()
    // What the learner has typed, saved or discarded while the copies were read is newer still.
    const isUntouched = ([key]: [string, unknown]) => now.entries[key] === known.entries[key]
    const found = Object.entries(lost.entries).filter(isUntouched)
    const changed = Object.entries(now.entries).filter((entry) => !isUntouched(entry))
    put(accountId, {
      entries: Object.fromEntries([...found, ...changed]),
      counter: Math.max(lost.counter, now.counter),
    })
  }

  return {
    subscribe: store.subscribe,
    getState: store.getState,
    getInitialState: store.getInitialState,
    forget,
    read,
    /** Resolves when every draft that is left from earlier starts has been found. */
    whenRead: () => whenRead,

    get,

    edit(scope: NoteScope, content: string): NoteDraft {
      const drafts = store.getState()
      if (scope.accountId !== drafts.accountId)
        throw new Error('Cannot edit a note outside the active account')
      const edit: NoteDraft = { content, rev: drafts.counter + 1 }
      const entry: NoteDraftEntry = { edit, commit: get(scope)?.commit ?? null }
      put(scope.accountId, { ...withEntry(drafts, keyOf(scope), entry), counter: edit.rev })
      return edit
    },

    /** Takes what was typed as saved by the learner. Gives the text to send, if there is one. */
    commit(scope: NoteScope): NoteDraft | null {
      const entry = get(scope)
      if (!entry?.edit) return entry?.commit ?? null
      change(scope, { edit: null, commit: entry.edit })
      return entry.edit
    },

    /** Forgets what was typed since the last save. */
    discard(scope: NoteScope): void {
      const entry = get(scope)
      if (entry?.edit) change(scope, { ...entry, edit: null })
    },

    /** The server has the text of this revision. */
    confirm(scope: NoteScope, rev: number): void {
      const entry = get(scope)
      if (entry?.commit?.rev === rev) change(scope, { ...entry, commit: null })
    },
  }
}
