import { createContext } from 'react'
import type { LeaveSession } from './leave-guard'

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
