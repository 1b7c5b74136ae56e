import { useSessionRevocationStore } from '@/ui/core/auth/session-revocation'
import { pageSessionAdapter } from '@/ui/core/auth/token-manager'
import { SessionRevocationDialog } from './SessionRevocationDialog'
import { useSessionStatusPoll } from './use-session-status-poll'

/** Tells the learner when the server has ended the session, however the page came to know. */
export function SessionWatch() {
  useSessionStatusPoll(pageSessionAdapter)
  const revocation = useSessionRevocationStore((state) => state.revocation)
  return <SessionRevocationDialog revocation={revocation} />
}
