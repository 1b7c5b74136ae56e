/*
 * Shows a blocking alert for as long as a revocation is passed in. Its one button is the only
 * action offered: it logs out with the revocation's suspension, and a failure is logged and passed
 * back to the button. Whether the dialog is open hangs on the prop alone, so neither pressing the
 * button nor a failed logout closes it from in here; the parent has to pass null.
 */
import { useRef } from 'react'
import { useLogout } from '@/ui/core/auth/logout'
import type { SessionRevocation } from '@/ui/core/auth/session-revocation'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { SignInIcon } from '@/ui/kit/icons/icons'

/** Nothing on the page works any more, so the only way on is to sign in again. */
export function SessionRevocationDialog({ revocation }: { readonly revocation: SessionRevocation | null }) {
  const { logout } = useLogout()
  const signInRef = useRef<HTMLButtonElement>(null)

  /** Can take a while when the server doesn't answer. */
  async function signInAgain() {
    try {
      await logout(revocation?.suspension)
    } catch (error) {
      console.warn('重新登录前没能退出，可以再试一次:', error)
      // Swallowing the error here would make the button's action resolve as if the logout had
      // worked.
      throw error
    }
  }

  return (
    <AlertDialog open={revocation !== null} blocked="session-revoked">
      <AlertDialogContent size="md" initialFocus={signInRef}>
        <AlertDialogHeader>
          <AlertDialogTitle>当前登录已结束</AlertDialogTitle>
          <AlertDialogDescription>
            当前登录已结束，重新登录后可以继续。一直失败，联系客服。
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter>
          <LoadingButton ref={signInRef} size="lg" className="w-full" onAction={signInAgain}>
            <SignInIcon />
            重新登录
          </LoadingButton>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}
