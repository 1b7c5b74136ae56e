import { useNavigate } from '@tanstack/react-router'
import { useEffect, useRef, useState } from 'react'
import type { DayAttemptStrategy } from '@/shared/contracts/learning/days'

/**
 * How the page was asked to start, for as long as it stands. The address forgets it at once: a reload or the way back
 * must not start the Day a second time.
 */
export function useStartIntentOnce(intent: DayAttemptStrategy | undefined): DayAttemptStrategy | undefined {
  const navigate = useNavigate()
  const [firstIntent] = useState(intent)
  const isTakenOff = useRef(false)
  useEffect(() => {
    if (!firstIntent || isTakenOff.current) return
    isTakenOff.current = true
    void navigate({
      to: '.',
      search: (search) => ({ ...search, intent: undefined }),
      state: true,
      replace: true,
    })
  }, [firstIntent, navigate])
  return firstIntent
}
