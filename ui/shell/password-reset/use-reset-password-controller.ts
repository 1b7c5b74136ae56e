import { useNavigate } from '@tanstack/react-router'
import { useEffect, useRef, useState } from 'react'
import { toast } from 'sonner'
import type { ErrorMessageTable } from '@/shared/contracts/failures/error-messages'
import type { ApiResponse } from '@/ui/core/api/envelope'
import { clearPasswordResetEmail, putPasswordResetEmail } from '@/ui/shell/sign-in/password-reset-email'
import { useAuthErrorHandler } from '@/ui/shell/sign-in/use-auth-error-handler'
import { useSendCode } from '@/ui/shell/sign-in/use-send-code'
import { type PasswordReset, requestPasswordResetCode, submitPasswordReset } from './password-reset-requests'

/** Long enough to read that it worked. */
const MOVE_DELAY_MS = 1500

/** The service that fails here is the one that sends mail. */
const resetCodeMessageOverrides: ErrorMessageTable = {
  SERVICE_UNAVAILABLE: {
    userMessage: '验证码发送失败，稍后重试',
    suggestion: '邮件通道暂时不可用；反复出现，联系客服',
    severity: 'warning',
    displayStrategy: 'alert',
    retryable: true,
  },
}

/** "OK" stands for an answer without a message. */
function requestAccepted({ message }: ApiResponse) {
  const told = message !== '' && message !== 'OK'
  return { title: '请求已受理', description: told ? message : '如果该邮箱已注册，验证码将发送到邮箱' }
}

/** Everything that the password-reset screen does. */
export function useResetPasswordController() {
  const { handleError, clearAlert, ...errors } = useAuthErrorHandler()
  const [isLoading, setIsLoading] = useState(false)
  const moveToLogin = useMoveToLogin()
  const code = useSendCode({
    send: requestPasswordResetCode,
    acceptedNotice: requestAccepted,
    context: { action: 'request-password-reset' },
    messages: resetCodeMessageOverrides,
    handleError,
    clearAlert,
  })

  /**
   * Gives the failure when the form may have more to say about it. After a success the form stays at work until the
   * sign-in opens: its code is used up.
   */
  async function handleResetPassword(reset: PasswordReset): Promise<unknown> {
    setIsLoading(true)
    clearAlert()
    try {
      await submitPasswordReset(reset)
      toast('密码重置成功', { description: '请使用新密码登录' })
      moveToLogin(reset.email)
      return undefined
    } catch (error) {
      handleError(error, { action: 'reset-password' })
      setIsLoading(false)
      return error
    }
  }

  return { ...errors, ...code, clearAlert, isLoading, handleResetPassword }
}

/** Opens the sign-in with the address filled in; a learner who goes there first finds it as usual. */
function useMoveToLogin() {
  const navigate = useNavigate()
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)
  const isHere = useRef(false)

  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
      if (timer.current === undefined) return
      clearTimeout(timer.current)
      clearPasswordResetEmail()
    }
  }, [])

  return (email: string) => {
    if (!isHere.current) return
    putPasswordResetEmail(email)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      timer.current = undefined
      void navigate({ to: '/auth/login' })
    }, MOVE_DELAY_MS)
  }
}
