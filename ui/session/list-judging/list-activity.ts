import type { QueryClient } from '@tanstack/react-query'
import { createStore } from 'zustand'
import { isClientNetworkCode } from '@/shared/contracts/failures/client-failure-kinds'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import {
  type ListJudgeResult,
  type ListJudgmentItem,
  MAX_LIST_JUDGMENTS,
} from '@/shared/contracts/learning/judgment-lists'
import { captureSession, isSessionCurrent } from '@/ui/core/api/session-generation'
import { slicesOf } from '@/ui/core/api/slices'
import {
  invalidateAfterJudgmentSettlement,
  invalidateVocabulary,
  refreshReviewAccess,
} from '@/ui/core/cache/invalidation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { UnconfirmedStore } from './create-unconfirmed-store'
import { listJudgeBody, postListJudgments } from './judgment-list-requests'
import { activityKeyOf, bucketKeyOf, type JudgmentListScope } from './judgment-list-scope'
import { EMPTY_BUCKET, type UnconfirmedBucket, type UnconfirmedBuckets } from './unconfirmed-document'
import {
  dismissUnconfirmedNotice,
  tellHeldBack,
  tellUnconfirmed,
  tellUnconfirmedElsewhere,
  turnNoticeElsewhere,
  type UnconfirmedReason,
} from './unconfirmed-notices'

export interface ListJudgment {
  readonly wordId: string
  readonly spelling: string
  readonly judgment: Judgment
  /** The judgment of the word in this list that it corrects. */
  readonly correctedEventId?: string | undefined
}

/** Takes what the server said of some judgments, as long as their list is on screen. */
export type ListResultsListener = (
  items: readonly ListJudgmentItem[],
  results: readonly ListJudgeResult[],
  spellingOf: (eventId: string) => string | undefined,
) => void

interface ListActivityOptions {
  readonly client: QueryClient
  readonly unconfirmed: UnconfirmedStore
  readonly onResults: ListResultsListener
}

interface ListActivityState {
  readonly isSubmitting: boolean
  /** Event ids of what this list sends for the first time just now: stored, but not doubtful yet. */
  readonly underWay: ReadonlySet<string>
  /** Of the last failure. */
  readonly reason: UnconfirmedReason | null
}

export const ACTIVITY_AT_REST: ListActivityState = { isSubmitting: false, underWay: new Set(), reason: null }

/** What a list shows as unconfirmed. */
export function doubtfulBucket(
  buckets: UnconfirmedBuckets,
  key: string | null,
  underWay: ReadonlySet<string>,
): UnconfirmedBucket {
  const { items, labels } = (key !== null && buckets[key]) || EMPTY_BUCKET
  return { items: items.filter((item) => !underWay.has(item.event_id)), labels }
}

/** How a sending ended. */
interface Sent {
  /** The server answered that it could not save some. */
  readonly hasFailed: boolean
  readonly reason: UnconfirmedReason | null
}

/** The learner who judges now, and whether that is still the one who is signed in. */
function presentLearner() {
  const accountId = activeAccountId()
  const session = captureSession()
  const isPresent = () => activeAccountId() === accountId && isSessionCurrent(session)
  return accountId === null ? null : { accountId, isPresent }
}
type Learner = NonNullable<ReturnType<typeof presentLearner>>

function reasonOf(error: unknown): UnconfirmedReason {
  const failure = normalizeError(error)
  reportFault(failure, { error })
  const isNetwork = isClientNetworkCode(failure.code) || hasErrorCode(failure, 'NETWORK_OFFLINE')
  return isNetwork ? 'network' : 'server'
}

const opensReview = ({ source }: JudgmentListScope) =>
  source === 'fsrs_preview_list' || source === 'smart_review_list'

/** Sends the judgments made in one list while a page shows it, and to the end when the page is left. */
export function createListActivity(
  scope: JudgmentListScope,
  { client, unconfirmed, onResults }: ListActivityOptions,
) {
  const sessionId = `list:${scope.source}:${randomUuid()}`
  const bucketKey = bucketKeyOf(scope)
  const state = createStore<ListActivityState>()(() => ACTIVITY_AT_REST)
  let isShown = false

  const stored = () => unconfirmed.getState().buckets[bucketKey]?.items ?? []
  const doubtful = () => doubtfulBucket(unconfirmed.getState().buckets, bucketKey, state.getState().underWay)

  async function post(items: readonly ListJudgmentItem[]) {
    try {
      return (await postListJudgments(listJudgeBody({ scope, sessionId }, items))).results
    } catch (error) {
      return reasonOf(error)
    }
  }

  /** What the server could not save stays unconfirmed when nobody is there to hear of it. */
  function accept(
    { accountId, isPresent }: Learner,
    items: readonly ListJudgmentItem[],
    results: readonly ListJudgeResult[],
    labels: UnconfirmedBucket['labels'],
  ): void {
    const isHeard = isShown && isPresent()
    const failed = new Set(
      results.filter(({ status }) => status === 'failed').map((result) => result.event_id),
    )
    const wasDoubtful = doubtful().items.length > 0
    unconfirmed.confirm(
      accountId,
      bucketKey,
      items.filter((item) => isHeard || !failed.has(item.event_id)),
    )
    if (!isHeard) return
    if (wasDoubtful && doubtful().items.length === 0) {
      state.setState({ reason: null })
      dismissUnconfirmedNotice()
    }
    onResults(items, results, (eventId) => labels[eventId])
  }

  /** One slice after the other, until one fails or the learner leaves. */
  async function sendSlices(learner: Learner, { items, labels }: UnconfirmedBucket): Promise<Sent> {
    let hasFailed = false
    for (const slice of slicesOf(items, MAX_LIST_JUDGMENTS)) {
      const answer = await post(slice)
      if (typeof answer === 'string') return { hasFailed, reason: answer }
      accept(learner, slice, answer, labels)
      hasFailed ||= answer.some(({ status }) => status === 'failed')
      if (!learner.isPresent()) break
    }
    return { hasFailed, reason: null }
  }

  function settle(items: readonly ListJudgmentItem[], { hasFailed, reason }: Sent): void {
    const sent = new Set(items.map((item) => item.event_id))
    const left = stored().filter((item) => sent.has(item.event_id)).length
    if (!isShown && left > 0) tellUnconfirmedElsewhere(left)
    if (isShown && reason) {
      state.setState({ reason })
      tellUnconfirmed(doubtful().items.length, reason)
    }
    void invalidateAfterJudgmentSettlement(client, isShown ? 'list' : 'session')
    void invalidateVocabulary(client)
    // The list may be open again by now, and still have the words that were judged.
    if (!isShown) {
      void client.invalidateQueries({ queryKey: queryKeys.judgmentList(scope.bookId, scope.source) })
    }
    if (hasFailed && opensReview(scope)) void refreshReviewAccess(client)
  }

  async function send(judged: UnconfirmedBucket, underWay: ReadonlySet<string> = new Set()): Promise<void> {
    const learner = presentLearner()
    if (!learner || judged.items.length === 0) return
    state.setState({ isSubmitting: true, underWay })
    unconfirmed.keep(learner.accountId, bucketKey, judged)
    const sent = await sendSlices(learner, judged).finally(() =>
      state.setState({ isSubmitting: false, underWay: new Set() }),
    )
    // The rest waits in the document of the learner who left; whoever is signed in now has nothing to do with it.
    if (learner.isPresent()) settle(judged.items, sent)
  }

  return {
    key: activityKeyOf(scope),
    bucketKey,
    state,

    /** A page shows the list from now on. Returns a function that says it no longer does. */
    show(): () => void {
      isShown = true
      return () => {
        isShown = false
        turnNoticeElsewhere(doubtful().items.length)
      }
    },

    /** A word whose earlier judgment is unconfirmed, or still on its way, has to wait for that one. */
    async submit(judgments: readonly ListJudgment[]): Promise<void> {
      const waiting = new Set(stored().map((item) => item.word_id))
      const judged = judgments
        .filter(({ wordId }) => !waiting.has(wordId))
        .map((judgment) => ({ ...judgment, eventId: randomUuid() }))
      if (judged.length < judgments.length) tellHeldBack()
      const items = judged.map(({ eventId, wordId, judgment, correctedEventId }) => ({
        event_id: eventId,
        word_id: wordId,
        judgment,
        ...(correctedEventId && { corrected_event_id: correctedEventId }),
      }))
      const labels = Object.fromEntries(judged.map(({ eventId, spelling }) => [eventId, spelling]))
      await send({ items, labels }, new Set(items.map((item) => item.event_id)))
    },

    /** Each judgment keeps the id that it was first sent with. */
    retry: () => send(doubtful()),
  }
}

export type ListActivity = ReturnType<typeof createListActivity>
