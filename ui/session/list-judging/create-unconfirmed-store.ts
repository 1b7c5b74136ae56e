import { createStore } from 'zustand'
import type { ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'
import { type AccountDocument, createAccountDocument } from '@/ui/core/storage/account-document'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  parseUnconfirmedStore,
  type UnconfirmedBucket,
  type UnconfirmedBuckets,
  unconfirmedText,
  withBuckets,
  withItems,
  withoutItems,
} from './unconfirmed-document'

interface UnconfirmedJudgments {
  /** Whose they are; null while nobody is signed in. */
  readonly accountId: string | null
  readonly buckets: UnconfirmedBuckets
}

/**
 * Keeps the judgments made in lists until the server has confirmed them. They are stored before they are sent, each in
 * the document of the learner who made it, so that neither the end of the page nor a change of account loses any.
 */
export function createUnconfirmedStore(
  document: AccountDocument = createAccountDocument('judgment-list-unconfirmed'),
) {
  const nobodys: UnconfirmedJudgments = { accountId: null, buckets: {} }
  const store = createStore<UnconfirmedJudgments>()(() => nobodys)

  function readBuckets(accountId: string) {
    const { stored, revision } = document.read(accountId)
    const buckets = parseUnconfirmedStore(stored.state === 'value' ? stored.value : null)
    return { buckets, revision, isReadable: stored.state !== 'error' }
  }

  /** The account may be another than the one that is signed in. */
  function change(accountId: string, changed: (buckets: UnconfirmedBuckets) => UnconfirmedBuckets): void {
    const active = store.getState()
    const isActive = accountId === active.accountId
    const { buckets: known, isReadable } = isActive ? { ...active, isReadable: true } : readBuckets(accountId)
    const buckets = changed(known)
    if (buckets === known || !isReadable) return
    if (isActive) store.setState({ buckets })
    document.write(accountId, unconfirmedText(buckets))
  }

  /** When the browser ended suddenly, the last judgments may only be in the copies. */
  async function recover(accountId: string, read: UnconfirmedBuckets, revision: number): Promise<void> {
    const copies = await document.readCopies(accountId)
    const isOutdated = copies.some((copy) => copy.revision > revision)
    change(accountId, (buckets) =>
      copies
        .map(({ text }) => parseUnconfirmedStore(text))
        .reduce(withBuckets, isOutdated && buckets === read ? {} : buckets),
    )
  }

  return {
    subscribe: store.subscribe,
    getState: store.getState,
    getInitialState: store.getInitialState,

    forget: () => store.setState(nobodys),

    /** Reads what the account that is signed in now has left. Resolves when nothing more can be found. */
    async read(): Promise<void> {
      const accountId = activeAccountId()
      if (accountId === null) return
      const { buckets, revision } = readBuckets(accountId)
      store.setState({ accountId, buckets })
      await recover(accountId, buckets, revision)
    },

    /** Comes before the judgments are sent. */
    keep(accountId: string, key: string, bucket: UnconfirmedBucket): void {
      change(accountId, (buckets) => withItems(buckets, key, bucket))
    },

    /** The server has answered them. */
    confirm(accountId: string, key: string, items: readonly ListJudgmentItem[]): void {
      change(accountId, (buckets) => withoutItems(buckets, key, items))
    },
  }
}

export type UnconfirmedStore = ReturnType<typeof createUnconfirmedStore>
