import { AuthLayout } from '@/ui/shell/sign-in/AuthLayout'

export function ResetPasswordPage() {
  return <AuthLayout title="找回密码">{null}</AuthLayout>
}
