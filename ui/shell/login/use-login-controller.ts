import { useNavigate, useRouter } from '@tanstack/react-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import { toast } from 'sonner'
import {
  beginSessionReplacement,
  completeSessionReplacement,
  isReplacementOwnerCurrent,
  type ReplacementOwner,
} from '@/ui/core/api/session-generation'
import type { SignedInUser } from '@/ui/core/auth/auth-store'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { resolvePostLoginRedirect } from '@/ui/shell/sign-in/post-login-redirect'
import { attemptSignIn } from '@/ui/shell/sign-in/sign-in-attempt'
import { useAuthErrorHandler } from '@/ui/shell/sign-in/use-auth-error-handler'
import { formatLockoutTime } from './lockout'
import { loginObstacle } from './login-obstacle'
import { requestLogin, resendOverseasChallengeCode, verifyOverseasChallenge } from './login-requests'
import { type OverseasLoginChallenge, readOverseasChallenge } from './overseas-challenge'
import { useLockoutCountdown } from './use-lockout-countdown'

const CONTEXT = { action: 'login' } as const
const MISSING_USER = '登录响应数据为空'

/** Everything that the login screen does. */
export function useLoginController() {
  const router = useRouter()
  const navigate = useNavigate()
  const { handleError, clearAlert, ...errors } = useAuthErrorHandler()
  const lockout = useLockoutCountdown()
  const [challenge, setChallenge] = useState<OverseasLoginChallenge | null>(null)
  /** The attempt that the buttons wait for; a newer one takes its place. */
  const [running, setRunning] = useState<{ owner: ReplacementOwner; step: 'login' | 'challenge' } | null>(
    null,
  )
  const lastOwner = useRef<ReplacementOwner | null>(null)
  const resend = useRef<AbortController | null>(null)
  const [isChallengeResending, setIsChallengeResending] = useState(false)

  const stopResend = useCallback(() => {
    resend.current?.abort()
    resend.current = null
    setIsChallengeResending(false)
  }, [])

  useEffect(
    () => () => {
      resend.current?.abort()
      if (lastOwner.current) completeSessionReplacement(lastOwner.current)
    },
    [],
  )

  function beginAttempt(step: 'login' | 'challenge'): ReplacementOwner {
    stopResend()
    const owner = beginSessionReplacement()
    lastOwner.current = owner
    setRunning({ owner, step })
    clearAlert()
    return owner
  }

  const endAttempt = (owner: ReplacementOwner) =>
    setRunning((current) => (current?.owner === owner ? null : current))

  function enter({ role }: SignedInUser, description: string): void {
    lockout.clearLockout()
    toast('登录成功', { description })
    const wanted = new URLSearchParams(router.latestLocation.searchStr).get('redirect')
    void navigate({ href: resolvePostLoginRedirect(wanted, role), replace: true })
  }

  /** Gives the failure when there is one that the form can say more about. */
  async function handleLogin(
    email: string,
    password: string,
    turnstileToken: string | null,
  ): Promise<unknown> {
    if (lockout.isLocked) {
      const time = formatLockoutTime(lockout.lockoutTime)
      const { lockoutMessage } = lockout
      showErrorToast('账号已锁定', {
        description: lockoutMessage ? `${lockoutMessage}（剩余${time}）` : `请${time}后重试`,
      })
      return undefined
    }
    const owner = beginAttempt('login')
    const credentials = {
      email,
      password,
      ...(turnstileToken !== null && { turnstile_token: turnstileToken }),
    }
    let failed: unknown
    await attemptSignIn({
      owner,
      send: (claim) => requestLogin(credentials, claim),
      missingUserMessage: MISSING_USER,
      onSignedIn: (user) => enter(user, '欢迎回来'),
      onFailure(error) {
        const failure = handleError(error, CONTEXT)
        if (!isReplacementOwnerCurrent(owner)) return
        const obstacle = loginObstacle(failure)
        if (obstacle?.kind === 'challenge') {
          setChallenge(obstacle.challenge)
          clearAlert()
          return
        }
        if (obstacle?.kind === 'lock') {
          lockout.setLockout(obstacle.seconds, obstacle.message)
          // It names a wait that is over when it would show again.
          clearAlert()
        }
        failed = error
      },
    })
    endAttempt(owner)
    return failed
  }

  async function handleOverseasChallengeSubmit(code: string): Promise<void> {
    if (!challenge) return
    const owner = beginAttempt('challenge')
    await attemptSignIn({
      owner,
      send: (claim) =>
        verifyOverseasChallenge({ challenge_id: challenge.challenge_id, verification_code: code }, claim),
      missingUserMessage: MISSING_USER,
      onSignedIn(user) {
        setChallenge(null)
        enter(user, '验证已通过')
      },
      onFailure: (error) => handleError(error, CONTEXT),
    })
    endAttempt(owner)
  }

  async function handleOverseasChallengeResend(): Promise<void> {
    if (!challenge) return
    stopResend()
    const run = new AbortController()
    resend.current = run
    setIsChallengeResending(true)
    clearAlert()
    try {
      const { data } = await resendOverseasChallengeCode({ challenge_id: challenge.challenge_id })
      if (run.signal.aborted) return
      const renewed = readOverseasChallenge(data)
      if (renewed) {
        setChallenge(renewed)
        toast('验证码已发送', { description: '请查看登录邮箱' })
      }
    } catch (error) {
      if (!run.signal.aborted) handleError(error, CONTEXT)
    }
    if (!run.signal.aborted) stopResend()
  }

  function handleOverseasChallengeCancel(): void {
    stopResend()
    setChallenge(null)
    setRunning(null)
    toast('登录已取消', { description: '可以稍后重新登录' })
  }

  return {
    ...errors,
    clearAlert,
    isLoading: running?.step === 'login',
    isLocked: lockout.isLocked,
    lockoutTime: lockout.lockoutTime,
    lockoutMessage: lockout.lockoutMessage,
    overseasChallenge: challenge,
    isChallengeSubmitting: running?.step === 'challenge',
    isChallengeResending,
    handleLogin,
    handleOverseasChallengeSubmit,
    handleOverseasChallengeResend,
    handleOverseasChallengeCancel,
  }
}
