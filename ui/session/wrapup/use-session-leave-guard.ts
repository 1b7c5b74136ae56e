import { use, useEffect, useRef, useState } from 'react'
import { onBeforeLeaving } from '@/ui/core/desktop/settlement'
import { KeptSessionsContext } from './kept-sessions'
import { createLeaveGuard, type LeaveSession, settleBeforeQuit } from './leave-guard'

interface LeaveGuardOptions {
  /** There is a session that must be ended. */
  readonly active: boolean
  readonly sessionId: string | null
  readonly leave: LeaveSession
}

/**
 * Ends a session when its screen goes away, when another session takes its place, when the application quits and when
 * the learner signs out. On a screen that is only hidden it goes on.
 */
export function useSessionLeaveGuard({ active, sessionId, leave }: LeaveGuardOptions): void {
  const [guard] = useState(createLeaveGuard)
  const kept = use(KeptSessionsContext)
  const guardedId = active ? sessionId : null
  const latestLeave = useRef(leave)

  useEffect(() => {
    if (guardedId === null) return
    let isGuarded = true
    guard.appear(guardedId)
    kept?.takeBack(guardedId)
    const stopAnswering = onBeforeLeaving(() => settleBeforeQuit(isGuarded ? latestLeave.current : null))
    return () => {
      isGuarded = false
      stopAnswering()
      if (kept?.isHidden) kept.keep(guardedId, latestLeave.current)
      else guard.disappear(guardedId, latestLeave.current)
    }
  }, [guard, kept, guardedId])

  // Effects are cleaned up before any runs again: the one above still finds the way out of the session that goes.
  useEffect(() => {
    latestLeave.current = leave
  })
}
