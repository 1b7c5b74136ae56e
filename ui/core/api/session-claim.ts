import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { SessionRole } from './api-address'
import {
  captureSession,
  isReplacementOwnerCurrent,
  isSessionCurrent,
  isSuspensionCurrent,
  type ReplacementOwner,
  type SessionBoundary,
} from './session-generation'

export interface SessionTokens {
  /** For signing out only: the boundary under which the learner does so. */
  readonly sessionRefreshSuspension?: SessionBoundary | undefined
  /** For signing in only: what `beginSessionReplacement` gave. */
  readonly sessionReplacementOwner?: ReplacementOwner | undefined
}

/** A call's hold on the session in which it was made. */
export class SessionClaim {
  private readonly session = captureSession()

  constructor(
    private readonly role: SessionRole,
    private readonly tokens: SessionTokens,
  ) {}

  isHeld = (): boolean => {
    if (this.role === 'replacement') return isReplacementOwnerCurrent(this.tokens.sessionReplacementOwner)
    if (this.role === 'logout') return isSuspensionCurrent(this.tokens.sessionRefreshSuspension)
    return this.isOfStableSession()
  }

  /** Signing in and out happens between two sessions, where no refresh can help. */
  isOfStableSession(): boolean {
    return isSessionCurrent(this.session)
  }

  assertHeld(): void {
    if (!this.isHeld()) throw createClientFailure('session-boundary')
  }

  /** Every wait of a call ends here: an outcome that came too late for its session is lost, failures included. */
  async keep<Outcome>(wait: Promise<Outcome>): Promise<Outcome> {
    try {
      return await wait
    } finally {
      this.assertHeld()
    }
  }
}
