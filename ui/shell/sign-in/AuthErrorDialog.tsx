/*
 * Puts a normalized error into a modal blocked-state dialog, with the diagnostics export and an
 * optional way to the sign-in screen. It keeps no open state: an error opens it, and a request to
 * close becomes onDismiss, after which the owner has to pass null.
 */
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateDialog } from '@/ui/kit/blocked-states/BlockedStateDialog'
import { blockedStateForCode, blockedStateFromMessage } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { useExportDiagnostics } from '@/ui/settings/checks/use-export-diagnostics'

interface AuthErrorDialogProps {
  readonly error: NormalizedError | null
  readonly onDismiss: () => void
  /** For a failure that signing in would resolve. */
  readonly onGoLogin?: () => void
}

/**
 * The state made for the code comes first; a code without one falls back to a state built from the
 * error's own message, so an error isn't left without a text.
 */
function stateOf(failure: NormalizedError) {
  const { code, rawDetail: detail, userMessage, suggestion } = failure
  return blockedStateForCode(code, { detail, userMessage, suggestion }) ?? blockedStateFromMessage(failure)
}

/** A failure that the learner has to have read before going on. */
export function AuthErrorDialog({ error, onDismiss, onGoLogin }: AuthErrorDialogProps) {
  const exportDiagnostics = useExportDiagnostics()
  return (
    <BlockedStateDialog
      open={error !== null}
      onOpenChange={(open) => {
        if (!open) onDismiss()
      }}
      state={error && stateOf(error)}
      reportError={error}
      exportDiagnostics={exportDiagnostics}
      onGoLogin={onGoLogin}
    />
  )
}
