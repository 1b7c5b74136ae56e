import { useCallback, useEffect, useState } from 'react'

function secondsUntil(endsAt: number, now: number): number {
  return Math.max(0, Math.ceil((endsAt - now) / 1000))
}

/**
 * Whole seconds that go down to 0. They are told by the end of the wait, never by counted ticks: the timers of a
 * hidden window are slow, and stand still while the computer sleeps.
 */
export function useCountdown() {
  const [endsAt, setEndsAt] = useState(0)
  const [now, setNow] = useState(0)
  const left = secondsUntil(endsAt, now)

  useEffect(() => {
    if (left === 0) return
    const look = () => setNow(Date.now())
    const timer = setTimeout(look, (endsAt - now) % 1000 || 1000)
    document.addEventListener('visibilitychange', look)
    return () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', look)
    }
  }, [left, endsAt, now])

  const start = useCallback((seconds: number) => {
    const startedAt = Date.now()
    setNow(startedAt)
    setEndsAt(startedAt + Math.max(0, Math.ceil(seconds)) * 1000)
  }, [])
  return { left, start, stop: useCallback(() => start(0), [start]) }
}
