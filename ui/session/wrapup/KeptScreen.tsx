import { Activity, type ReactNode, useLayoutEffect, useState } from 'react'
import { createKeptSessions, KeptSessionsContext, useSessionLeaveGuard } from './use-session-leave-guard'

interface KeptScreenProps {
  readonly isShown: boolean
  readonly children: ReactNode
}

/**
 * Hides a screen and brings it back as it was. To the session on it that looks like the end of its screen, so what ends
 * sessions asks here first.
 */
export function KeptScreen({ isShown, children }: KeptScreenProps) {
  const [sessions] = useState(createKeptSessions)
  // Known before the effects of the hidden screen are cleaned up.
  useLayoutEffect(() => {
    sessions.isHidden = !isShown
  }, [sessions, isShown])
  useSessionLeaveGuard({ active: !isShown, sessionId: 'kept', leave: sessions.leaveAll })
  return (
    <KeptSessionsContext value={sessions}>
      <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
    </KeptSessionsContext>
  )
}
