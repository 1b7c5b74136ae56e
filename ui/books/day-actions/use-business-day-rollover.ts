import { useEffect, useRef } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'

const CHECK_PERIOD_MS = 60_000

/** Tells, once, that a new study day has begun while the screen stayed open. */
export function useBusinessDayRollover(onNewDay: () => void): void {
  const seenDate = useRef(businessDateOf())
  useEffect(() => {
    const check = () => {
      const today = businessDateOf()
      if (today === seenDate.current) return
      seenDate.current = today
      onNewDay()
    }
    const checkWhenVisible = () => {
      if (!document.hidden) check()
    }
    // The timer of a hidden window can be late, so coming back to it counts as well.
    const timer = setInterval(check, CHECK_PERIOD_MS)
    document.addEventListener('visibilitychange', checkWhenVisible)
    window.addEventListener('focus', checkWhenVisible)
    return () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', checkWhenVisible)
      window.removeEventListener('focus', checkWhenVisible)
    }
  }, [onNewDay])
}
