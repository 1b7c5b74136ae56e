import type { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import type { ReplacementOwner } from '@/ui/core/api/session-generation'
import type { SignedInUser } from '@/ui/core/auth/auth-store'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { attemptSignIn } from '@/ui/shell/sign-in/sign-in-attempt'
import { loginObstacle } from './login-obstacle'
import { type Credentials, requestLogin } from './login-requests'

/** What an attempt does to the screen that made it. */
export interface LoginScreen {
  /** Shows the failure, and gives it as it is shown. */
  readonly handleError: (error: unknown) => NormalizedError
  readonly clearAlert: () => void
  readonly setLockout: (seconds: number, message: string) => void
  readonly openOverseasChallenge: (challenge: OverseasLoginChallenge) => void
  readonly onSignedIn: (user: SignedInUser) => void
}

/** Gives the failure where the form may have more to say about it. */
export async function submitLogin(
  owner: ReplacementOwner,
  credentials: Credentials,
  { handleError, clearAlert, setLockout, openOverseasChallenge, onSignedIn }: LoginScreen,
): Promise<unknown> {
  let failed: unknown
  await attemptSignIn(owner, {
    send: () => requestLogin(credentials, owner),
    onSignedIn,
    onFailure(error, isLatest) {
      const obstacle = loginObstacle(handleError(error))
      if (!isLatest) return
      if (obstacle?.kind === 'lock') setLockout(obstacle.seconds, obstacle.message)
      if (obstacle?.kind === 'challenge') openOverseasChallenge(obstacle.challenge)
      else failed = error
      // The next step says it better, and a lock's line would come back when the lock is over.
      if (obstacle) clearAlert()
    },
  })
  return failed
}
