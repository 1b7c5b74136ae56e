/*
 * Joins the error handler, the code sender and the sign-in attempts into the one object that the
 * registration form works with. Registering also signs the learner in, so it runs as a sign-in
 * attempt whose callbacks either open the dashboard or report the error and keep it for the form.
 */
import { useNavigate } from '@tanstack/react-router'
import { toast } from 'sonner'
import { attemptSignIn } from '@/ui/shell/sign-in/sign-in-attempt'
import { useAuthErrorHandler } from '@/ui/shell/sign-in/use-auth-error-handler'
import { useSendCode } from '@/ui/shell/sign-in/use-send-code'
import { useSignInAttempts } from '@/ui/shell/sign-in/use-sign-in-attempts'
import { type Registration, requestRegistration, sendRegisterCode } from './registration-requests'

const codeOnItsWay = { title: '验证码已发送', description: '请查收邮件中的6位验证码' }

/** Everything that the registration screen does. */
export function useRegisterController() {
  const navigate = useNavigate()
  const { handleError, clearAlert, ...errors } = useAuthErrorHandler()
  const { attempt, runningStep } = useSignInAttempts<'register'>()
  const code = useSendCode({
    send: sendRegisterCode,
    acceptedNotice: () => codeOnItsWay,
    context: { action: 'send-verification-code' },
    handleError,
    clearAlert,
  })

  /** Gives the failure when the form may have more to say about it. */
  async function handleRegister(registration: Registration): Promise<unknown> {
    clearAlert()
    // The outcome arrives by callback, so `onFailure` leaves the error here; without a failure it
    // stays `undefined`.
    let failed: unknown
    await attempt('register', (owner) =>
      attemptSignIn(owner, {
        send: () => requestRegistration(registration, owner),
        onSignedIn() {
          toast('注册成功')
          // `replace` takes the form out of the history, so going back does not return to it.
          void navigate({ to: '/dashboard', replace: true })
        },
        onFailure(error) {
          handleError(error, { action: 'register' })
          failed = error
        },
      }),
    )
    return failed
  }

  // `clearAlert` was split off from `errors` above, so it has to be added again by name.
  return { ...errors, ...code, clearAlert, isLoading: runningStep !== null, handleRegister }
}
