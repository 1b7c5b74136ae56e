import type { AuthResult } from '@/shared/contracts/account/sign-in'
import {
  assertReplacementOwner,
  completeSessionReplacement,
  isReplacementOwnerCurrent,
  mapReplacementOwnerError,
  type ReplacementOwner,
} from '@/ui/core/api/session-generation'
import { type SignedInUser, setAuth } from '@/ui/core/auth/auth-store'

interface SignInAttempt {
  readonly send: () => Promise<AuthResult>
  /** Runs in the same turn in which the learner is signed in: right after it, the screen is gone. */
  readonly onSignedIn: (user: SignedInUser) => void
  /**
   * Not called when a sign-out came in between, since then nobody waits for the outcome. `isLatest` is false when a
   * newer attempt is why this one failed: the form then belongs to that one.
   */
  readonly onFailure: (error: unknown, isLatest: boolean) => void
}

/** Signs a learner in by one call, and only as long as no newer attempt has taken its place. */
export async function attemptSignIn(
  owner: ReplacementOwner,
  { send, onSignedIn, onFailure }: SignInAttempt,
): Promise<void> {
  try {
    const { user, session } = await send()
    if (!assertReplacementOwner(owner)) return
    setAuth(user, session?.access_token_expires_at)
    onSignedIn(user)
  } catch (error) {
    const told = mapReplacementOwnerError(owner, error)
    if (told !== null) onFailure(told, isReplacementOwnerCurrent(owner))
  } finally {
    completeSessionReplacement(owner)
  }
}
