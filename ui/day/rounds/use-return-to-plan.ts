import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import { useHasPage } from '@/ui/books/day-actions/use-has-page'
import type { RouteTarget } from '@/ui/session/records/route-target'
import { useGoTo } from '@/ui/session/records/use-go-to'
import { makeBookActive } from './make-book-active'

/** Leads a learner away whose book is locked. When that fails, `retry` tries again. */
export function useReturnToPlan(bookId: string, isLocked: boolean) {
  const client = useQueryClient()
  const goTo = useGoTo()
  const hasPage = useHasPage()
  const leave = useEffectEvent(() => {
    // Until the plan has a page, the home screen is the place to choose a Day.
    const place: RouteTarget = hasPage('/book-plan')
      ? { to: '/book-plan', search: { mode: 'study', review_locked: 1 } }
      : { to: '/dashboard' }
    void goTo(place, { replace: true })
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
