import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { AuthErrorAlert } from './AuthErrorAlert'
import { authBlockedState } from './auth-blocked-state'
import { failureFrameClass } from './form-looks'

interface AuthFormFailureProps {
  readonly error: NormalizedError | null
  readonly onDismiss: () => void
  /** Offered instead of closing where signing in is the way on. */
  readonly onGoLogin?: () => void
  /** For an account that unlocks by itself. */
  readonly lockSecondsRemaining?: number | null
}

/** The failure above a form: one line, or an explanation where trying again is no help. */
export function AuthFormFailure({ error, onDismiss, onGoLogin, lockSecondsRemaining }: AuthFormFailureProps) {
  const state = error && authBlockedState(error, lockSecondsRemaining)
  if (!state) return <AuthErrorAlert error={error} onDismiss={onDismiss} />
  return (
    <div className={failureFrameClass}>
      <BlockedStateBlock
        state={state}
        role="alert"
        reportError={error}
        onGoLogin={onGoLogin}
        onDismiss={onGoLogin ? undefined : onDismiss}
      />
    </div>
  )
}
