import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { reviewAccessQueryOptions } from '@/ui/core/books/review-access'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { useReturnToPlan } from './use-return-to-plan'
import { saysReviewLocked, watchReviewLocked } from './watch-review-locked'

interface ReviewRouteGate {
  readonly ready: boolean
  readonly error: unknown
  readonly retry: () => void
  /** Tells whether the failure says that reviewing is locked; the gate then looks again. */
  readonly onReviewLocked: (error: unknown) => boolean
}

/** Whether the book lets the learner review. When it does not, the way leads to its plan, which says why. */
export function useReviewRouteGate(bookId: string, enabled = true): ReviewRouteGate {
  const client = useQueryClient()
  const options = reviewAccessQueryOptions(bookId)
  const access = useQuery({ ...options, enabled, retry: false, meta: silentQueryMeta })
  const isUnlocked = access.data?.is_unlocked === true
  const isRecent = access.isSuccess && (access.isFetchedAfterMount || !access.isStale)
  // An answer that was recent once counts until the next one: a session behind the gate lasts longer than that.
  const [confirmedBook, setConfirmedBook] = useState<string | null>(null)
  if (isRecent && confirmedBook !== bookId) setConfirmedBook(bookId)
  const isConfirmed = confirmedBook === bookId
  const { refetch } = access

  const lookAgain = useEffectEvent(() => void refetch())
  const accessKey = options.queryKey.join(':')
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key is another one only when its text is
  useEffect(
    () => (enabled ? watchReviewLocked(client, options.queryKey, lookAgain) : undefined),
    [client, enabled, accessKey],
  )

  const leaving = useReturnToPlan(bookId, enabled && isConfirmed && !isUnlocked)
  return {
    ready: !enabled || (isConfirmed && isUnlocked),
    error: access.error ?? leaving.error,
    retry: () => (access.error || !leaving.error ? void refetch() : leaving.retry()),
    onReviewLocked: useCallback(
      (error) => {
        const isLocked = saysReviewLocked(error)
        if (isLocked && enabled) void refetch()
        return isLocked
      },
      [enabled, refetch],
    ),
  }
}
