import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useHasPage } from '@/ui/books/day-actions/use-has-page'
import { reviewAccessQueryOptions } from '@/ui/core/books/review-access'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { makeBookActive } from './return-to-plan'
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
    retry: () => (access.error ? void refetch() : leaving.retry()),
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

function useReturnToPlan(bookId: string, isLocked: boolean) {
  const client = useQueryClient()
  const goToPlan = useGoToPlan()
  const leave = useEffectEvent(goToPlan)
  const [error, setError] = useState<unknown>(null)
  const [attempt, setAttempt] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt begins anew
  useEffect(() => {
    setError(null)
    if (!isLocked) return
    let isWanted = true
    makeBookActive(client, bookId).then(
      (isActive) => {
        if (!isWanted) return
        if (isActive) leave()
        else setAttempt((count) => count + 1)
      },
      (failure) => {
        if (isWanted) setError(failure)
      },
    )
    return () => {
      isWanted = false
    }
  }, [client, bookId, isLocked, attempt])
  return { error, retry: () => setAttempt((count) => count + 1) }
}

/** Until the plan has a page, the home screen is the place to choose a Day. */
function useGoToPlan(): () => void {
  const navigate: (target: {
    readonly to: string
    readonly search?: object
    readonly replace: true
  }) => unknown = useNavigate()
  const hasPage = useHasPage()
  return () =>
    void navigate(
      hasPage('/book-plan')
        ? { to: '/book-plan', search: { mode: 'study', review_locked: 1 }, replace: true }
        : { to: '/dashboard', replace: true },
    )
}
