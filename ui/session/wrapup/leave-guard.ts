/** Ends a session as far as it can be ended now. True when the server has it. */
export type LeaveSession = () => Promise<boolean>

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
export function createLeaveGuard() {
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
