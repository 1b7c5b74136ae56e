/*
 * Places the registration form in the shared authentication layout, titled 注册账号.
 */
import { AuthLayout } from '@/ui/shell/sign-in/AuthLayout'
import { RegisterForm } from './RegisterForm'

export function RegisterPage() {
  return (
    <AuthLayout title="注册账号">
      <RegisterForm />
    </AuthLayout>
  )
}
