import { AuthLayout } from '@/ui/shell/sign-in/AuthLayout'

export function RegisterPage() {
  return <AuthLayout title="注册账号">{null}</AuthLayout>
}
