/*
 * Turns a caught error into what the learner sees. handleError normalizes it, reports and logs it,
 * then goes by displayStrategy: a toast is sent at once and leaves the stored failure alone, while
 * an alert or dialog replaces it. alertError and dialogError read that one state, so at most one
 * of them is non-null.
 */
import { useCallback, useState } from 'react'
import { toast } from 'sonner'
import type { ErrorMessageTable } from '@/shared/contracts/failures/error-messages'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { type AuthErrorContext, normalizeAuthError } from './normalize-auth-error'

/** A screen shows one failure at a time, in the form or in a dialog; toasts come and go beside it. */
type ShownFailure = { readonly place: 'alert' | 'dialog'; readonly failure: NormalizedError }

function showToast({ severity, userMessage, suggestion }: NormalizedError): void {
  const options = suggestion === undefined ? undefined : { description: suggestion }
  if (severity === 'critical') showErrorToast(userMessage, options)
  else toast(userMessage, options)
}

/** Through this every sign-in screen shows its failures. */
export function useAuthErrorHandler() {
  const [shown, setShown] = useState<ShownFailure | null>(null)

  // The empty dependency list keeps handleError the same function across renders, so it can stand
  // in the dependencies of a caller's effect.
  const handleError = useCallback(
    (error: unknown, context: AuthErrorContext, overrides?: ErrorMessageTable): NormalizedError => {
      const failure = normalizeAuthError(error, context, overrides)
      const { code, userMessage: message, displayStrategy, debugInfo } = failure
      reportFault(failure, { error, extra: { displayStrategy } })
      console.error('[Auth Error]', { code, message, requestId: debugInfo.requestId, context })
      if (displayStrategy === 'toast') showToast(failure)
      if (displayStrategy === 'alert' || displayStrategy === 'dialog') {
        setShown({ place: displayStrategy, failure })
      }
      return failure
    },
    [],
  )

  // Clears only a failure shown in the given place: closing a dialog leaves an alert that has
  // since taken its place.
  const clear = useCallback(
    (place: ShownFailure['place']) => setShown((current) => (current?.place === place ? null : current)),
    [],
  )
  return {
    handleError,
    alertError: shown?.place === 'alert' ? shown.failure : null,
    dialogError: shown?.place === 'dialog' ? shown.failure : null,
    clearAlert: useCallback(() => clear('alert'), [clear]),
    clearDialog: useCallback(() => clear('dialog'), [clear]),
    clearAllErrors: useCallback(() => setShown(null), []),
  }
}
