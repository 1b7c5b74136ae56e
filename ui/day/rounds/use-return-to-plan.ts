import { useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { userProgressQueryOptions } from '@/ui/core/books/user-progress'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { invalidateProgressViews } from '@/ui/core/cache/invalidation'
import { makeBookActive } from './make-book-active'

/** Leads a learner away whose book is locked. When that fails, `retry` tries again. */
export function useReturnToPlan(bookId: string, isLocked: boolean) {
  const client = useQueryClient()
  const navigate = useNavigate()
  const leave = useEffectEvent(() => {
    // Another device may have closed reviewing: by what was read before, every study Day is finished.
    void invalidateProgressViews(client)
    void client.prefetchQuery(preloadQueryOptions(userProgressQueryOptions(bookId)))
    void navigate({ to: '/book-plan', search: { mode: 'study', review_locked: 1 }, replace: true })
  })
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
