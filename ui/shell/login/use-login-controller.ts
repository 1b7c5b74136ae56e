/*
 * Holds the state of the login screen and carries a learner from the form, or from the form and a
 * code sent by mail, to the page they wanted. A login may set a lock, which blocks further logins
 * until it runs out, or a challenge, which then takes a code, a resend or a cancel. Both ways of
 * signing in run through the same `attempt` and end in `enter`. Resending has its own guard, and
 * the other steps stop it first so that a late answer can't disturb them.
 */
import { useRouter } from '@tanstack/react-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import { toast } from 'sonner'
import type { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import type { SignedInUser } from '@/ui/core/auth/auth-store'
import { resolvePostLoginRedirect } from '@/ui/shell/sign-in/post-login-redirect'
import { attemptSignIn } from '@/ui/shell/sign-in/sign-in-attempt'
import { useAuthErrorHandler } from '@/ui/shell/sign-in/use-auth-error-handler'
import { useSignInAttempts } from '@/ui/shell/sign-in/use-sign-in-attempts'
import { formatLockoutTime } from './lockout'
import { resendOverseasChallengeCode, verifyOverseasChallenge } from './login-requests'
import { submitLogin } from './submit-login'
import { useLockoutCountdown } from './use-lockout-countdown'

const CONTEXT = { action: 'login' } as const

export type LoginController = ReturnType<typeof useLoginController>

/** Everything that the login screen does. */
export function useLoginController() {
  const router = useRouter()
  const { handleError, clearAlert, ...errors } = useAuthErrorHandler()
  const { setLockout, clearLockout, ...lockout } = useLockoutCountdown()
  const { attempt, runningStep } = useSignInAttempts<'login' | 'challenge'>()
  const [challenge, setChallenge] = useState<OverseasLoginChallenge | null>(null)
  const resend = useResend()

  // The wanted page is read from the router's latest location at this moment, not from the last
  // render. Replacing the history entry keeps the Back button from returning to the login screen.
  function enter({ role }: SignedInUser, description: string): void {
    clearLockout()
    toast('登录成功', { description })
    const wanted = new URLSearchParams(router.latestLocation.searchStr).get('redirect')
    void router.navigate({ href: resolvePostLoginRedirect(wanted, role), replace: true })
  }

  /** Gives the failure when the form may have more to say about it. */
  async function handleLogin(email: string, password: string): Promise<unknown> {
    // While the lock runs no request is sent. The toast names the time left, after the lock's own
    // message if there is one, and the form gets undefined because it has nothing to add.
    if (lockout.isLocked) {
      const time = formatLockoutTime(lockout.lockoutTime)
      const { lockoutMessage } = lockout
      toast.error('账号已锁定', {
        description: lockoutMessage ? `${lockoutMessage}（剩余${time}）` : `请${time}后重试`,
      })
      return undefined
    }
    // A resend still on its way could otherwise set a challenge, or show its failure, in the
    // middle of the new login.
    resend.stop()
    clearAlert()
    return attempt('login', (owner) =>
      submitLogin(
        owner,
        { email, password },
        {
          handleError: (error) => handleError(error, CONTEXT),
          clearAlert,
          setLockout,
          openOverseasChallenge: setChallenge,
          onSignedIn: (user) => enter(user, '欢迎回来'),
        },
      ),
    )
  }

  async function handleOverseasChallengeSubmit(code: string): Promise<void> {
    if (!challenge) return
    // The id is taken before the attempt begins, so the code goes out with the challenge that was
    // on the screen when it was submitted.
    const answer = { challenge_id: challenge.challenge_id, verification_code: code }
    resend.stop()
    clearAlert()
    await attempt('challenge', (owner) =>
      attemptSignIn(owner, {
        send: () => verifyOverseasChallenge(answer, owner),
        onSignedIn(user) {
          setChallenge(null)
          enter(user, '验证已通过')
        },
        // The challenge is left in place, so the learner can try another code or ask for a new
        // one.
        onFailure: (error) => handleError(error, CONTEXT),
      }),
    )
  }

  async function handleOverseasChallengeResend(): Promise<void> {
    if (!challenge) return
    clearAlert()
    await resend.run(
      () => resendOverseasChallengeCode({ challenge_id: challenge.challenge_id }),
      (renewed) => {
        // The renewed challenge takes the old one's place whole, so the next submit and the next
        // resend use its id.
        setChallenge(renewed)
        toast('验证码已发送', { description: '请查看登录邮箱' })
      },
      (error) => handleError(error, CONTEXT),
    )
  }

  function handleOverseasChallengeCancel(): void {
    // Must come with the clearing below: a resend that answered later would set a challenge again
    // after the learner had cancelled.
    resend.stop()
    setChallenge(null)
    clearAlert()
    toast('登录已取消', { description: '可以稍后重新登录' })
  }

  return {
    ...errors,
    ...lockout,
    clearAlert,
    isLoading: runningStep === 'login',
    overseasChallenge: challenge,
    isChallengeSubmitting: runningStep === 'challenge',
    isChallengeResending: resend.isRunning,
    handleLogin,
    handleOverseasChallengeSubmit,
    handleOverseasChallengeResend,
    handleOverseasChallengeCancel,
  }
}

/** One call at a time whose outcome counts only until it is stopped, or the screen is left. */
function useResend() {
  // The object that stands for the running call, or null. A ref is needed because `run` reads it
  // after its await, where a state value would still be the one from its own render.
  const current = useRef<object | null>(null)
  const [isRunning, setIsRunning] = useState(false)

  const stop = useCallback(() => {
    current.current = null
    setIsRunning(false)
  }, [])
  // Hands `stop` to React as the cleanup, so leaving the screen disowns a call that is still out.
  useEffect(() => stop, [stop])

  async function run<Answer>(
    send: () => Promise<Answer>,
    onAnswer: (answer: Answer) => void,
    onFailure: (error: unknown) => void,
  ): Promise<void> {
    const call = {}
    current.current = call
    setIsRunning(true)
    // Turns a rejection into a plain outcome, so that success and failure both pass the check
    // below before they are reported.
    const [outcome] = await Promise.allSettled([send()])
    // Objects are compared by identity: after a stop this holds null, and after a newer run it
    // holds another object. Returning before `stop` matters, since an outdated call would
    // otherwise end the newer one.
    if (current.current !== call) return
    stop()
    if (outcome.status === 'fulfilled') onAnswer(outcome.value)
    else onFailure(outcome.reason)
  }

  return { isRunning, run, stop }
}
