import { createContext, use, useEffect, useRef, useState } from 'react'
import { onBeforeLeaving } from '@/ui/core/desktop/settlement'

/** Ends a session as far as it can be ended now. True when the server has it. */
type LeaveSession = () => Promise<boolean>

/** The answer to the host's question, before it quits, whether a session is settled; nothing stands for no session. */
export async function settleBeforeQuit(leave?: LeaveSession | null): Promise<{ readonly settled: boolean }> {
  if (!leave) return { settled: true }
  // A leave that fails at once must not fail the caller.
  return Promise.resolve()
    .then(leave)
    .then(
      (settled) => ({ settled }),
      () => ({ settled: false }),
    )
}

/** Ends the session of a screen that went away, unless it comes back in the same turn. */
function createLeaveGuard() {
  const leaving = new Map<string, ReturnType<typeof setTimeout>>()
  return {
    appear(sessionId: string): void {
      clearTimeout(leaving.get(sessionId))
      leaving.delete(sessionId)
    },
    disappear(sessionId: string, leave: LeaveSession): void {
      const timer = setTimeout(() => {
        leaving.delete(sessionId)
        void settleBeforeQuit(leave)
      })
      leaving.set(sessionId, timer)
    },
  }
}

type KeptSessions = ReturnType<typeof createKeptSessions>

/** The sessions of a screen that is hidden for a while. */
export function createKeptSessions() {
  const leaves = new Map<string, LeaveSession>()
  return {
    isHidden: false,
    keep(sessionId: string, leave: LeaveSession): void {
      leaves.set(sessionId, leave)
    },
    takeBack(sessionId: string): void {
      leaves.delete(sessionId)
    },
    /** Ends those that were not taken back. True when the server has them all. */
    async leaveAll(): Promise<boolean> {
      const settled = await Promise.all([...leaves.values()].map((leave) => leave()))
      return settled.every(Boolean)
    },
  }
}

/** Null where a screen that is out of sight is gone for good. */
export const KeptSessionsContext = createContext<KeptSessions | null>(null)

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
