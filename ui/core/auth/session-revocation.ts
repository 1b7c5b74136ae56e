import { create } from 'zustand'
import { forceSessionBoundary, type SessionBoundary } from '@/ui/core/api/session-generation'

export interface SessionRevocation {
  readonly reason: string
  /** The boundary under which the learner signs out of the ended session. */
  readonly suspension: SessionBoundary
}

interface RevocationState {
  readonly revocation: SessionRevocation | null
}

/** The notice that the server ended the session, until the learner signs in again or out. */
export const useSessionRevocationStore = create<RevocationState>()(() => ({ revocation: null }))

/** The notice reads the same whatever the cause. */
export function normalizeRevocationReason(_reason: unknown): string {
  return 'unknown'
}

/** Many calls may learn of the end at once; the first one opens the boundary, the others change nothing. */
export function reportSessionRevoked(reason: string): void {
  if (useSessionRevocationStore.getState().revocation) return
  useSessionRevocationStore.setState({ revocation: { reason, suspension: forceSessionBoundary() } })
}

export function clearSessionRevoked(): void {
  useSessionRevocationStore.setState({ revocation: null })
}
