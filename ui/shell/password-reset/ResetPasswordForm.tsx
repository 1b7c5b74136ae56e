/*
 * Draws the password reset form and joins it to the controller, which sends both the code and the
 * reset. A submit goes to the controller first; a failure it returns comes back here to be laid on
 * the fields or to move the focus. What the fields can't take is left to the controller's alert
 * and dialog.
 */
import { Link } from '@tanstack/react-router'
import { useForm } from 'react-hook-form'
import type { z } from '@/shared/contracts/content/schema'
import { applyApiFormErrors } from '@/ui/core/failures/form-errors'
import { Form } from '@/ui/kit/account-fields/form'
import { resetPasswordFormSchema } from '@/ui/kit/account-fields/form-schemas'
import { NewPasswordFields } from '@/ui/kit/account-fields/NewPasswordFields'
import { schemaResolver } from '@/ui/kit/account-fields/schema-resolver'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Input } from '@/ui/kit/fields/Input'
import { AuthErrorAlert } from '@/ui/shell/sign-in/AuthErrorAlert'
import { AuthErrorDialog } from '@/ui/shell/sign-in/AuthErrorDialog'
import { AuthField } from '@/ui/shell/sign-in/AuthField'
import { CodeField } from '@/ui/shell/sign-in/CodeField'
import { isCodeRefused } from '@/ui/shell/sign-in/code-refusal'
import { authFormSpacing, otherScreenLinkClass } from '@/ui/shell/sign-in/form-looks'
import { useResetPasswordController } from './use-reset-password-controller'

export function ResetPasswordForm() {
  const controller = useResetPasswordController()
  // Validates at each change and not just at submit, so a malformed address is known before a code
  // is asked for.
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(resetPasswordFormSchema),
    defaultValues: { email: '', verificationCode: '', newPassword: '', confirmPassword: '' },
  })
  const { control } = form
  // The code field needs the current address and the password fields their current text, so a
  // change to one of these draws the form again.
  const [email, newPassword, confirmPassword] = form.watch(['email', 'newPassword', 'confirmPassword'])

  async function submit(values: z.output<typeof resetPasswordFormSchema>) {
    // Maps the form's names to those of the request body; `confirmPassword` serves only the check
    // in the form and is not sent.
    const failed = await controller.handleResetPassword({
      email: values.email,
      verification_code: values.verificationCode,
      new_password: values.newPassword,
    })
    // Selecting the refused code lets the learner type the new one straight over it.
    if (isCodeRefused(failed)) form.setFocus('verificationCode', { shouldSelect: true })
    // `undefined` means success. If no field takes the failure, the alert or dialog stays up to
    // tell of it.
    if (failed === undefined || !applyApiFormErrors(form)(failed)) return
    // The fields carry the message now, so the alert and dialog would only repeat it.
    controller.clearAllErrors()
    form.setFocus('newPassword')
  }

  // The controller is also the code field's sender, so asking for a code and resetting the
  // password report to the same alert and dialog.
  return (
    <>
      <Form form={form} onSubmit={submit} className={authFormSpacing}>
        <AuthErrorAlert error={controller.alertError} onDismiss={controller.clearAlert} />
        <AuthField
          control={control}
          name="email"
          label="注册邮箱"
          render={(field) => <Input {...field} type="email" autoComplete="email" autoFocus />}
        />
        <CodeField
          control={control}
          name="verificationCode"
          email={email}
          isEmailInvalid={() => form.getFieldState('email').invalid}
          sender={controller}
        />
        <NewPasswordFields
          control={control}
          line={AuthField}
          password={{ name: 'newPassword', label: '新密码', value: newPassword }}
          confirmation={{ name: 'confirmPassword', label: '确认新密码', value: confirmPassword }}
        />
        <LoadingButton type="submit" size="lg" className="w-full" pending={controller.isLoading}>
          重置密码
        </LoadingButton>
        <Link to="/auth/login" className={`self-center ${otherScreenLinkClass}`}>
          返回登录
        </Link>
      </Form>
      <AuthErrorDialog error={controller.dialogError} onDismiss={controller.clearDialog} />
    </>
  )
}
