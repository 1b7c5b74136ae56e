/*
 * Joins a countdown in seconds to the message that explains it, and counts as locked for as long
 * as any seconds are left.
 */
import { useCallback, useState } from 'react'
import { useCountdown } from '@/ui/shell/sign-in/countdown'

/** How long signing in is refused, and why. Forgotten with the screen. */
export function useLockoutCountdown() {
  const { left, start, stop } = useCountdown()
  const [lockoutMessage, setLockoutMessage] = useState<string | null>(null)

  const setLockout = useCallback(
    (seconds: number, message?: string) => {
      start(seconds)
      // Without a message the earlier one stays, even when the countdown starts anew; clearLockout
      // is what empties it.
      if (message !== undefined) setLockoutMessage(message)
    },
    [start],
  )
  const clearLockout = useCallback(() => {
    stop()
    setLockoutMessage(null)
  }, [stop])

  return { lockoutTime: left, lockoutMessage, isLocked: left > 0, setLockout, clearLockout }
}
