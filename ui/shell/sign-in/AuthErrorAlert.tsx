import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'

interface AuthErrorAlertProps {
  readonly error: NormalizedError | null
  readonly onDismiss: () => void
}

/** A failure above the fields of a sign-in form. */
export function AuthErrorAlert({ error, onDismiss }: AuthErrorAlertProps) {
  if (!error) return null
  const { userMessage, suggestion } = error
  const copy = errorReportCopy(error)
  return (
    <div className="flex items-start gap-2">
      <InlineFeedback
        message={suggestion ? `${userMessage}。${suggestion}` : userMessage}
        detail={copy && <CopyButton {...copy} size="sm" className="flex justify-end" />}
        className="min-w-0 flex-1 text-destructive"
      />
      <CloseButton label="关闭" onClick={onDismiss} />
    </div>
  )
}
