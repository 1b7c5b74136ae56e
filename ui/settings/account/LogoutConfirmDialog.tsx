/*
 * Asks for confirmation before signing out and keeps the dialog up while the sign-out runs.
 * Whether it is open is the caller's state; only the pending flag is kept here, and it locks the
 * buttons and the closing of the dialog alike.
 */
import { useState } from 'react'
import { useLogout } from '@/ui/core/auth/logout'
import { Button } from '@/ui/kit/buttons/Button'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  type AlertDialogProps,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'

type LogoutConfirmDialogProps = Pick<AlertDialogProps, 'open' | 'onOpenChange' | 'onOpenChangeComplete'>

/** Asks once more; the sign-in screen then takes the place of the page, and of this dialog with it. */
export function LogoutConfirmDialog({ onOpenChange, ...dialog }: LogoutConfirmDialogProps) {
  const { logout } = useLogout()
  const [isPending, setIsPending] = useState(false)

  // Stands between the dialog and the caller's handler, which hears nothing of a change that is
  // cancelled while the logout runs.
  const changeOpen: AlertDialogProps['onOpenChange'] = (open, details) => {
    // Escape does what the disabled button would.
    if (isPending) details.cancel()
    else onOpenChange?.(open, details)
  }

  async function leave() {
    setIsPending(true)
    try {
      await logout()
    } catch (error) {
      console.warn('退出登录没有完成，可以再试一次:', error)
    }
    // Reached after a failure too, because the catch does not throw again. The button then works
    // once more and the learner can retry in the same dialog.
    setIsPending(false)
  }

  return (
    <AlertDialog {...dialog} onOpenChange={changeOpen}>
      <AlertDialogContent>
        <AlertDialogHeader>
          <AlertDialogTitle>退出登录？</AlertDialogTitle>
          <AlertDialogDescription>
            退出后需要重新登录才能继续学习。当前学习进度已自动保存，不会丢失。
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter cancel={{ disabled: isPending }}>
          <Button variant="destructive" disabled={isPending} focusableWhenDisabled onClick={leave}>
            {isPending ? '正在退出…' : '退出登录'}
          </Button>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}
