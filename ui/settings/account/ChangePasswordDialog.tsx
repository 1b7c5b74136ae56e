/*
 * Puts the password form in a dialog whose open state belongs to the caller. A finished form
 * closes it through the same callback as the dialog's own ways of closing.
 */
import { useRef } from 'react'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { ChangePasswordForm, type ChangePasswordFormProps } from './ChangePasswordForm'

interface ChangePasswordDialogProps extends Pick<ChangePasswordFormProps, 'onSubmit' | 'loading'> {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

/** What was typed goes with the form when the dialog closes. */
export function ChangePasswordDialog({
  open,
  onOpenChange,
  onSubmit,
  loading = false,
}: ChangePasswordDialogProps) {
  // Read inside the initialFocus function, because the form is not mounted yet when the dialog is
  // described. Its first input is the current password.
  const formRef = useRef<HTMLFormElement>(null)
  return (
    <Dialog open={open} onOpenChange={(next) => onOpenChange(next)}>
      <DialogContent size="md" initialFocus={() => formRef.current?.querySelector('input')}>
        <DialogHeader>
          <DialogTitle>修改密码</DialogTitle>
          <DialogDescription>提交后需要重新登录。</DialogDescription>
        </DialogHeader>
        <ChangePasswordForm
          ref={formRef}
          onSubmit={onSubmit}
          onDone={() => onOpenChange(false)}
          loading={loading}
        />
      </DialogContent>
    </Dialog>
  )
}
