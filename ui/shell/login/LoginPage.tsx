/*
 * Sets the login form into the shared sign-in layout under its title.
 */
import { AuthLayout } from '@/ui/shell/sign-in/AuthLayout'
import { LoginForm } from './LoginForm'

export function LoginPage() {
  return (
    <AuthLayout title="登录你的账号">
      <LoginForm />
    </AuthLayout>
  )
}
