import { createStore } from 'zustand'
import type { ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'
import { type AccountDocument, createAccountDocument } from '@/ui/core/storage/account-document'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  EMPTY_BUCKET,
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
  /** Event ids of judgments that are sent for the first time just now: stored, but not doubtful yet. */
  readonly underWay: ReadonlySet<string>
}

/** The judgments of a list whose sending has failed. */
export function doubtfulBucket(
  { buckets, underWay }: UnconfirmedJudgments,
  key: string | null,
): UnconfirmedBucket {
  const { items, labels } = (key !== null && buckets[key]) || EMPTY_BUCKET
  return { items: items.filter((item) => !underWay.has(item.event_id)), labels }
}

/**
 * Keeps the judgments made in lists until the server has confirmed them. They are stored before they are sent, each in
 * the document of the learner who made it, so that neither the end of the page nor a change of account loses any.
 */
export function createUnconfirmedStore(
  document: AccountDocument = createAccountDocument('judgment-list-unconfirmed'),
) {
  const nobodys: UnconfirmedJudgments = { accountId: null, buckets: {}, underWay: new Set() }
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
      store.setState({ accountId, buckets, underWay: new Set() })
      await recover(accountId, buckets, revision)
    },

    /** Comes before the judgments are sent. Those whose sending failed before stay doubtful. */
    keep(accountId: string, key: string, bucket: UnconfirmedBucket): void {
      const { underWay, buckets } = store.getState()
      const known = new Set(buckets[key]?.items.map((item) => item.event_id))
      const first = bucket.items.map((item) => item.event_id).filter((eventId) => !known.has(eventId))
      store.setState({ underWay: new Set([...underWay, ...first]) })
      change(accountId, (all) => withItems(all, key, bucket))
    },

    /** The server has answered them. */
    confirm(accountId: string, key: string, items: readonly ListJudgmentItem[]): void {
      change(accountId, (buckets) => withoutItems(buckets, key, items))
    },

    /** The sending is over: what is left of it is doubtful. */
    doubt(items: readonly ListJudgmentItem[]): void {
      const sent = new Set(items.map((item) => item.event_id))
      const underWay = [...store.getState().underWay].filter((eventId) => !sent.has(eventId))
      store.setState({ underWay: new Set(underWay) })
    },
  }
}

export type UnconfirmedStore = ReturnType<typeof createUnconfirmedStore>
