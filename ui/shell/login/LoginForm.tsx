/*
 * Runs the sign-in screen from the address filled in at the start to the failure shown at the end.
 * The controller sends the login and holds what came of it: a lock, an alert, a dialog or a
 * challenge. This component keeps the fields and decides which failures belong to one of them.
 * What it puts at a field is no longer left in the alert above the form.
 */
import { Link } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useForm } from 'react-hook-form'
import type { z } from '@/shared/contracts/content/schema'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { applyApiFormErrors } from '@/ui/core/failures/form-errors'
import { hasErrorCode } from '@/ui/core/failures/normalize-error'
import { Form, FormField } from '@/ui/kit/account-fields/form'
import { loginFormSchema } from '@/ui/kit/account-fields/form-schemas'
import { LegalConsentNotice } from '@/ui/kit/account-fields/LegalConsentNotice'
import { PasswordInput } from '@/ui/kit/account-fields/PasswordInput'
import { schemaResolver } from '@/ui/kit/account-fields/schema-resolver'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { Input } from '@/ui/kit/fields/Input'
import { OptionLabel } from '@/ui/kit/fields/OptionLabel'
import { AuthErrorDialog } from '@/ui/shell/sign-in/AuthErrorDialog'
import { AuthField } from '@/ui/shell/sign-in/AuthField'
import { AuthFormFailure } from '@/ui/shell/sign-in/AuthFormFailure'
import { authFormSpacing, authLinkClass, otherScreenLinkClass } from '@/ui/shell/sign-in/form-looks'
import { normalizeAuthError } from '@/ui/shell/sign-in/normalize-auth-error'
import { takePasswordResetEmail } from '@/ui/shell/sign-in/password-reset-email'
import { LockoutNotice } from './LockoutNotice'
import { readLockSeconds } from './lockout'
import { readMergedSurvivor } from './merged-account'
import { OverseasChallengeStep } from './OverseasChallengeStep'
import { getRememberedEmail, rememberEmail } from './remembered-email'
import { useLoginController } from './use-login-controller'

export function LoginForm() {
  const controller = useLoginController()
  // Empty strings rather than undefined keep the inputs controlled from the first render.
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(loginFormSchema),
    defaultValues: { email: '', password: '', rememberPassword: true },
  })
  const { getValues, setValue, setFocus } = form

  useEffect(() => {
    // An address from a password reset comes first, then one already in the field, then the
    // remembered one. The inner `||` matters: the field starts as '', which `??` would take for an
    // answer. Looking into the field also keeps an address in place if the effect runs again.
    const email = takePasswordResetEmail() ?? (getValues('email') || getRememberedEmail())
    if (!email) return
    setValue('email', email)
    // Waits a frame, so that the address is in the input before its text is selected. The cleanup
    // cancels it if the form goes away first.
    const frame = requestAnimationFrame(() => setFocus('email', { shouldSelect: true }))
    return () => cancelAnimationFrame(frame)
  }, [getValues, setValue, setFocus])

  async function submit({ email, password, rememberPassword }: z.output<typeof loginFormSchema>) {
    // Done before the attempt, so the address is kept even when the login fails. Despite the name
    // of the checkbox's field, only the email is handed over; with the box unticked, null is
    // passed instead.
    rememberEmail(rememberPassword ? email : null)
    const failed = await controller.handleLogin(email, password)
    // Failures are handled from the most exact to the most general. Undefined leaves nothing to
    // show here, and errors that the helper could place at their own fields end the matter too.
    // The rest is normalized to see whether it is about the credentials.
    if (failed === undefined || applyApiFormErrors(form)(failed)) return
    const failure = normalizeAuthError(failed, { action: 'login' })
    // Other failures stay with the controller, whose alert or dialog shows them.
    if (!hasErrorCode(failure, ERROR_CODES.INVALID_CREDENTIALS, ERROR_CODES.UNAUTHORIZED)) return
    // The message names email and password together, so it doesn't tell which of them was wrong.
    // It stands at the password, which also gets the focus.
    form.setError('password', { message: '邮箱或密码错误' }, { shouldFocus: true })
    // The field says it now; an alert above the form would say it twice.
    controller.clearAlert()
  }

  /** The learner has read that the account lives on under another address, which is the one to sign in with. */
  function closeDialog() {
    const survivor = readMergedSurvivor(controller.dialogError?.rawDetail)
    // A dialog about something else yields no survivor and leaves the field alone. Setting a value
    // from code doesn't validate by itself, so without `shouldValidate` an earlier complaint about
    // the old address could remain.
    if (survivor) setValue('email', survivor, { shouldValidate: true })
    controller.clearDialog()
  }

  // A challenge takes the place of the whole form, while the form object above outlasts it. During
  // a lock the countdown replaces the failure message and the button is off, but the fields can
  // still be edited. The dialog stands outside the choice and can open over either.
  return (
    <>
      {controller.overseasChallenge ? (
        <OverseasChallengeStep challenge={controller.overseasChallenge} controller={controller} />
      ) : (
        <Form form={form} onSubmit={submit} className={authFormSpacing}>
          {controller.isLocked ? (
            <LockoutNotice lockoutTime={controller.lockoutTime} message={controller.lockoutMessage} />
          ) : (
            <AuthFormFailure
              error={controller.alertError}
              onDismiss={controller.clearAlert}
              lockSecondsRemaining={readLockSeconds(controller.alertError?.rawDetail)}
            />
          )}
          <AuthField
            control={form.control}
            name="email"
            label="邮箱"
            render={(field) => (
              <Input
                {...field}
                type="email"
                autoComplete="username"
                autoFocus
                onFocus={(event) => event.currentTarget.select()}
              />
            )}
          />
          <AuthField
            control={form.control}
            name="password"
            label="密码"
            render={(field) => <PasswordInput {...field} autoComplete="current-password" />}
          />
          <div className="flex items-center justify-between">
            <FormField
              control={form.control}
              name="rememberPassword"
              render={({ field: { value, onChange, ...field } }) => (
                <OptionLabel>
                  <Checkbox {...field} checked={value} onCheckedChange={onChange} />
                  记住账号
                </OptionLabel>
              )}
            />
            <Link to="/auth/reset-password" className={authLinkClass}>
              忘记密码？
            </Link>
          </div>
          <LoadingButton
            type="submit"
            size="lg"
            className="w-full"
            pending={controller.isLoading}
            disabled={controller.isLocked}
          >
            登录
          </LoadingButton>
          <LegalConsentNotice action="登录" />
          <p className="text-center text-control text-muted-foreground">
            还没有账号？
            <Link to="/auth/register" className={otherScreenLinkClass}>
              立即注册
            </Link>
          </p>
        </Form>
      )}
      <AuthErrorDialog error={controller.dialogError} onDismiss={closeDialog} />
    </>
  )
}
