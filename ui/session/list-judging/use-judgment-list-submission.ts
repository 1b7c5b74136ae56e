/*
 * Keeps one list activity for the current scope and presents its state, joined with the shared
 * store of unconfirmed judgments, as one memoised object. Judgments go from submit to the
 * activity, and its answers return through the latest onResults. What is unconfirmed is looked up
 * in the store by the activity's bucket key, so it can outlast the activity that sent it.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useMemo, useState } from 'react'
import { createStore, useStore } from 'zustand'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { useLatest } from '@/ui/session/screen/use-latest'
import { activityKeyOf, type JudgmentListScope } from './judgment-list-scope'
import {
  ACTIVITY_AT_REST,
  createListActivity,
  doubtfulBucket,
  type ListJudgment,
  type ListResultsListener,
} from './list-activity'
import type { UnconfirmedReason } from './unconfirmed-notices'
import { unconfirmedStore } from './unconfirmed-store'

interface UnconfirmedEntry {
  readonly wordId: string
  readonly spelling: string
  readonly judgment: Judgment
}

export interface JudgmentListSubmission {
  /** Another one with every list; null without a list. */
  readonly activityKey: string | null
  readonly isSubmitting: boolean
  readonly unconfirmedCount: number
  readonly unconfirmedEntries: readonly UnconfirmedEntry[]
  readonly unconfirmedReason: UnconfirmedReason | null
  readonly isUnconfirmed: (wordId: string) => boolean
  readonly submit: (judgments: readonly ListJudgment[]) => void
  readonly retryUnconfirmed: () => void
}

/**
 * Hooks can't be skipped, so useStore reads this constant store while there is no activity.
 */
const atRest = createStore(() => ACTIVITY_AT_REST)

/** Sends what the learner judges in a list. Without a scope the list offers no judging. */
export function useJudgmentListSubmission(
  scope: JudgmentListScope | null,
  onResults: ListResultsListener,
): JudgmentListSubmission {
  const client = useQueryClient()
  const onResultsNow = useLatest(onResults)
  const begin = () =>
    scope &&
    createListActivity(scope, {
      client,
      unconfirmed: unconfirmedStore,
      // The listener is looked up when an answer arrives, since the caller may have rendered with
      // a new one since the sending.
      onResults: (...answer) => onResultsNow()(...answer),
    })
  const [activity, setActivity] = useState(begin)
  const activityKey = scope && activityKeyOf(scope)
  // Keys are compared, not scope objects: an equal scope built anew at each render keeps its
  // activity. Setting the state during render makes React render again before anything of the old
  // list is shown.
  if ((activity?.key ?? null) !== activityKey) setActivity(begin())
  useEffect(() => activity?.show(), [activity])

  const { isSubmitting, underWay, reason } = useStore(activity?.state ?? atRest)
  const { buckets } = useStore(unconfirmedStore)
  return useMemo(() => {
    // Without an activity the bucket key is null, and submit and retry below do nothing.
    const { items, labels } = doubtfulBucket(buckets, activity?.bucketKey ?? null, underWay)
    const words = new Set(items.map((item) => item.word_id))
    return {
      activityKey,
      isSubmitting,
      unconfirmedCount: items.length,
      unconfirmedEntries: items.map(({ event_id, word_id, judgment }) => ({
        wordId: word_id,
        spelling: labels[event_id] ?? '',
        judgment,
      })),
      unconfirmedReason: items.length > 0 ? reason : null,
      isUnconfirmed: (wordId) => words.has(wordId),
      submit: (judgments) => void activity?.submit(judgments),
      retryUnconfirmed: () => void activity?.retry(),
    }
  }, [activity, activityKey, isSubmitting, underWay, reason, buckets])
}
