/*
 * Places the reset form in the shared authentication layout, titled 找回密码.
 */
import { AuthLayout } from '@/ui/shell/sign-in/AuthLayout'
import { ResetPasswordForm } from './ResetPasswordForm'

export function ResetPasswordPage() {
  return (
    <AuthLayout title="找回密码">
      <ResetPasswordForm />
    </AuthLayout>
  )
}
