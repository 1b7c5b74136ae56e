/*
 * Runs the drafts store against a fake disk, through edits, commits, confirmations, a change of
 * account and recovery from copies, and checks which stored texts can be read back. The fake keeps
 * every written text in a list and holds back the copies until a test answers, so a test can type
 * between the first read and the recovery.
 */
import { beforeEach, expect, it } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import type { DocumentCopy } from '@/ui/core/storage/document-copies'
import { createNoteDraftsStore } from './create-note-drafts-store'
import { draftsDocument, readDraftsDocument } from './note-drafts'

const scope = { accountId: 'learner', kind: 'word', id: 'abandon' } as const
const other = { ...scope, id: 'ability' }

/** A store on a disk that holds one document, and copies that answer when they are told to. */
function openStore(onDisk: DocumentCopy | null = null) {
  const copies = later<readonly DocumentCopy[]>()
  const written: string[] = []
  const store = createNoteDraftsStore({
    read: () => ({
      stored: onDisk ? { state: 'value', value: onDisk.text } : { state: 'absent' },
      revision: onDisk?.revision ?? 0,
    }),
    readCopies: () => copies.promise,
    write: (_accountId, text) => written.push(text) > 0,
    written: async () => {},
  })
  store.read()
  return { store, written, answer: copies.resolve }
}

// openStore reads for whoever is active, and the second test leaves 'next' signed in, so each test
// has to start from 'learner' again.
beforeEach(() => switchStorageAccount('learner'))

it('confirms only the text that was sent, and keeps what was typed since', () => {
  const { store, written } = openStore()
  expect(store.commit(scope)).toBeNull()
  store.edit(scope, 'one')
  expect(store.commit(scope)).toEqual({ content: 'one', rev: 1 })
  store.edit(scope, 'two')
  store.confirm(scope, 1)
  expect(store.get(scope)).toEqual({ edit: { content: 'two', rev: 2 }, commit: null })

  store.commit(scope)
  store.edit(scope, 'three')
  const third = store.commit(scope)
  // Revision 2 is an answer that comes late: the commit now holds revision 3, so nothing changes.
  store.confirm(scope, 2)
  expect(store.get(scope)).toEqual({ edit: null, commit: third })
  store.edit(scope, 'four')
  store.discard(scope)
  store.discard(scope)
  expect(store.get(scope)).toEqual({ edit: null, commit: third })
  store.confirm(scope, 3)
  expect(store.get(scope)).toBeNull()
  // The discarded 'four' used up revision 4, so the counter stays at 4 although no entry is left.
  expect(written.at(-1)).toBe('{"state":{"entries":{},"counter":4},"version":2}')
})

it('holds nothing for anybody but the learner who is signed in', () => {
  const { store } = openStore()
  store.edit(scope, 'mine')
  switchStorageAccount('next')
  // A store made here is not registered for account changes, so the test makes both calls itself.
  store.forget()
  store.read()
  expect(store.get(scope)).toBeNull()
  expect(store.commit(scope)).toBeNull()
  expect(() => store.edit(scope, 'x')).toThrow('Cannot edit a note outside the active account')
})

it('reads what older versions stored, and everything that is whole', () => {
  // One entry for each path: 'unsaved' becomes an edit, another phase becomes a commit, and the
  // broken third is dropped without costing the others.
  const entries = {
    'word:a': { content: 'typed', rev: 3, phase: 'unsaved' },
    'word:b': { content: 'sent', rev: 4, phase: 'saving' },
    'word:c': { content: 5 },
  }
  const read = readDraftsDocument(JSON.stringify({ state: { entries, counter: 4 }, version: 1 }))
  expect(read).toEqual({
    entries: {
      'word:a': { edit: { content: 'typed', rev: 3 }, commit: null },
      'word:b': { edit: null, commit: { content: 'sent', rev: 4 } },
    },
    counter: 4,
  })
  expect(read && readDraftsDocument(draftsDocument(read))).toEqual(read)
  expect(readDraftsDocument('{"state":')).toBeNull()
})

it('finds after a sudden end what only the copies hold, without losing what is typed meanwhile', async () => {
  const entry = (content: string, rev: number) => ({ edit: { content, rev }, commit: null })
  const text = (entries: Parameters<typeof draftsDocument>[0]['entries'], counter: number) =>
    draftsDocument({ entries, counter })
  const before = { revision: 10, text: text({ 'word:abandon': entry('a', 1) }, 1) }
  const lost = {
    revision: 11,
    text: text({ 'word:abandon': entry('ab', 2), 'word:ability': entry('x', 3) }, 3),
  }

  const { store, answer } = openStore(before)
  expect(store.get(scope)?.edit?.content).toBe('a')
  store.edit(other, 'typed now')
  // Only revision 11 is newer than the 10 on disk. Its 'ab' replaces the untouched 'a', while its
  // 'x' loses to what was typed in the meantime.
  answer([lost, before])
  await store.whenRead()
  expect(store.get(scope)?.edit?.content).toBe('ab')
  expect(store.get(other)?.edit?.content).toBe('typed now')
  // The copy's counter is 3 and the store's is 2; the larger one is kept, so the next edit gets 4
  // and no revision is given out twice.
  expect(store.edit(scope, 'abc').rev).toBe(4)

  // With revision 11 already on disk no copy is newer, so recovery writes nothing.
  const whole = openStore(lost)
  whole.answer([lost, before])
  await whole.store.whenRead()
  expect(whole.written).toEqual([])
})
