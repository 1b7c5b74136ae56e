/*
 * Renders a normalized error as an inline message, or nothing for null. A row beneath it appears
 * only when there is a support link or a copy button to hold. The link opens a blocked-state
 * dialog about the same error, whose open state lives with the link. Closing the alert only calls
 * onDismiss; the owner of the error has to clear it.
 */
import { useState } from 'react'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateDialog } from '@/ui/kit/blocked-states/BlockedStateDialog'
import { blockedStateFromMessage } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'
import { failureFrameClass } from './form-looks'

interface AuthErrorAlertProps {
  readonly error: NormalizedError | null
  readonly onDismiss: () => void
}

/** A failure above the fields of a sign-in form. */
export function AuthErrorAlert({ error, onDismiss }: AuthErrorAlertProps) {
  if (!error) return null
  const { userMessage, suggestion } = error
  const copy = errorReportCopy(error)
  // The shown wording decides: a suggestion without these exact characters brings no support link,
  // and neither does a missing one.
  const namesSupport = suggestion?.includes('联系客服')
  return (
    <div className={`${failureFrameClass} flex items-start gap-2`}>
      <InlineFeedback
        message={suggestion ? `${userMessage}。${suggestion}` : userMessage}
        detail={
          (namesSupport || copy) && (
            <div className="flex items-center justify-between gap-2">
              {namesSupport && <SupportLink error={error} />}
              {copy && <CopyButton {...copy} size="sm" className="ms-auto" />}
            </div>
          )
        }
        className="min-w-0 flex-1 py-0 text-(--readable-destructive)"
      />
      <CloseButton
        label="关闭"
        onClick={({ currentTarget, detail }) => {
          // Pressed by keyboard, it would take the focus with it.
          if (detail === 0) currentTarget.form?.querySelector('input')?.focus()
          // Comes after the focus has moved, because clearing the error removes this button. A
          // click made by keyboard has a detail of 0, one by pointer counts from 1, so a pointer
          // click leaves the focus alone. Outside a form there is no input to go to and only the
          // dismissal happens.
          onDismiss()
        }}
        className="-my-0.5 -me-2"
      />
    </div>
  )
}

/** Whoever is told to ask support finds the way there. */
function SupportLink({ error }: { readonly error: NormalizedError }) {
  // Goes away with the alert, so an error that is cleared takes an open dialog with it.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <InlineFeedbackAction label="点击联系客服" onClick={() => setIsOpen(true)} />
      <BlockedStateDialog
        open={isOpen}
        onOpenChange={setIsOpen}
        state={blockedStateFromMessage(error)}
        reportError={error}
      />
    </>
  )
}
