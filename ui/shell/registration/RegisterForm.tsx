/*
 * Draws the registration form and hands its values to the controller, which sends the code,
 * registers and opens the dashboard on success. A failure comes back to `submit`, which lays it on
 * the fields and may move the focus, while the controller's alert or dialog tells of it too. Both
 * of those can lead to the sign-in through `goLogin`.
 */
import { Link, useNavigate } from '@tanstack/react-router'
import { useForm } from 'react-hook-form'
import type { z } from '@/shared/contracts/content/schema'
import { applyApiFormErrors } from '@/ui/core/failures/form-errors'
import { Form } from '@/ui/kit/account-fields/form'
import { registerFormSchema } from '@/ui/kit/account-fields/form-schemas'
import { LegalConsentNotice } from '@/ui/kit/account-fields/LegalConsentNotice'
import { NewPasswordFields } from '@/ui/kit/account-fields/NewPasswordFields'
import { schemaResolver } from '@/ui/kit/account-fields/schema-resolver'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Input } from '@/ui/kit/fields/Input'
import { AuthErrorDialog } from '@/ui/shell/sign-in/AuthErrorDialog'
import { AuthField } from '@/ui/shell/sign-in/AuthField'
import { AuthFormFailure } from '@/ui/shell/sign-in/AuthFormFailure'
import { CodeField } from '@/ui/shell/sign-in/CodeField'
import { isCodeRefused } from '@/ui/shell/sign-in/code-refusal'
import { authFormSpacing, otherScreenLinkClass } from '@/ui/shell/sign-in/form-looks'
import { useRegisterController } from './use-register-controller'

export function RegisterForm() {
  const navigate = useNavigate()
  const controller = useRegisterController()
  // Each field starts as an empty string, which keeps React's inputs controlled from the first
  // draw; `undefined` would start them uncontrolled.
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(registerFormSchema),
    defaultValues: {
      email: '',
      phone: '',
      nickname: '',
      password: '',
      confirmPassword: '',
      verificationCode: '',
    },
  })
  const { control } = form
  // The address goes on to the code field and the two passwords to the password fields; the phone
  // and nickname are not needed here, so they aren't watched.
  const [email, password, confirmPassword] = form.watch(['email', 'password', 'confirmPassword'])
  // `void` discards the promise of `navigate`, so the callback returns nothing to whoever calls
  // it.
  const goLogin = () => void navigate({ to: '/auth/login' })

  // Takes the confirmation out, as `Registration` has no such field, and renames the code. The
  // rest passes through as `account`, so a field added to the form's schema would be sent as well.
  async function submit({
    confirmPassword: _,
    verificationCode: verification_code,
    ...account
  }: z.output<typeof registerFormSchema>) {
    const failed = await controller.handleRegister({ ...account, verification_code })
    // `undefined` means that no failure was reported, so the fields are left as they are.
    if (failed === undefined) return
    // The alert and dialog stay up even when a field takes the message, since they also offer the
    // way to the sign-in.
    applyApiFormErrors(form)(failed)
    // Runs after the field errors are set, so the focus ends on the refused code, selected for
    // typing over.
    if (isCodeRefused(failed)) form.setFocus('verificationCode', { shouldSelect: true })
  }

  // One controller serves the code field and the submit button, so a failure of either appears in
  // the same alert or dialog.
  return (
    <>
      <Form form={form} onSubmit={submit} className={authFormSpacing}>
        <AuthFormFailure
          error={controller.alertError}
          onDismiss={controller.clearAlert}
          onGoLogin={goLogin}
        />
        <AuthField
          control={control}
          name="email"
          label="邮箱"
          render={(field) => <Input {...field} type="email" autoComplete="email" autoFocus />}
        />
        <AuthField
          control={control}
          name="phone"
          label="手机号"
          render={(field) => <Input {...field} type="tel" autoComplete="tel" />}
        />
        <AuthField
          control={control}
          name="nickname"
          label="昵称"
          render={(field) => <Input {...field} type="text" required autoComplete="nickname" />}
        />
        <NewPasswordFields
          control={control}
          line={AuthField}
          password={{ name: 'password', label: '密码', value: password }}
          confirmation={{ name: 'confirmPassword', label: '确认密码', value: confirmPassword }}
        />
        <CodeField
          control={control}
          name="verificationCode"
          email={email}
          isEmailInvalid={() => form.getFieldState('email').invalid}
          sender={controller}
        />
        <LoadingButton type="submit" size="lg" className="w-full" pending={controller.isLoading}>
          注册
        </LoadingButton>
        <LegalConsentNotice action="注册" />
        <p className="text-center text-control text-muted-foreground">
          已有账号？
          <Link to="/auth/login" className={otherScreenLinkClass}>
            返回登录
          </Link>
        </p>
      </Form>
      <AuthErrorDialog
        error={controller.dialogError}
        onDismiss={controller.clearDialog}
        onGoLogin={goLogin}
      />
    </>
  )
}
