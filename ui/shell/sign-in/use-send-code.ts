/*
 * Asks the server for a code and turns the answer into a toast, a countdown or a handled error. A
 * press is first refused here for an empty or invalid address, then while seconds remain; send
 * runs only after both checks. An accepted request starts the countdown, and so does an error that
 * names a wait.
 */
import { toast } from 'sonner'
import type { ErrorMessageTable } from '@/shared/contracts/failures/error-messages'
import { retryAfterMs } from '@/shared/contracts/failures/retry-after'
import type { ApiResponse } from '@/ui/core/api/envelope'
import type { AuthErrorContext } from './normalize-auth-error'
import type { useAuthErrorHandler } from './use-auth-error-handler'
import { useSendCodeCountdown } from './use-send-code-countdown'

/** Pressing again renews the toast instead of adding one. */
const REFUSAL_TOAST = 'send-code-refused'

interface SendCodeOptions extends Pick<ReturnType<typeof useAuthErrorHandler>, 'handleError' | 'clearAlert'> {
  readonly send: (email: string) => Promise<ApiResponse>
  /** What the learner reads when the code is on its way. */
  readonly acceptedNotice: (answer: ApiResponse) => { readonly title: string; readonly description: string }
  readonly context: AuthErrorContext
  readonly messages?: ErrorMessageTable
}

/** Sends codes to an address, as often as the server allows. */
export function useSendCode({
  send,
  acceptedNotice,
  context,
  messages,
  handleError,
  clearAlert,
}: SendCodeOptions) {
  const { countdown, isSending, setIsSending, codeSentTo, startCountdown } = useSendCodeCountdown()

  async function handleSendCode(email: string, emailInvalid: boolean): Promise<void> {
    if (email === '' || emailInvalid) {
      toast.error('邮箱格式错误', { id: REFUSAL_TOAST, description: '请输入有效的邮箱地址' })
      return
    }
    if (countdown > 0) {
      toast.error('发送过于频繁', { id: REFUSAL_TOAST, description: `${countdown} 秒后可以再试。` })
      return
    }
    setIsSending(true)
    clearAlert()
    try {
      const { title, description } = acceptedNotice(await send(email))
      startCountdown(email)
      toast(title, { description })
    } catch (error) {
      const wait = retryAfterMs(error)
      // The wait comes in milliseconds and the countdown takes seconds: 30000 starts it at 30.
      // With null no countdown starts, and the learner may press again at once.
      if (wait !== null) startCountdown(email, wait / 1000)
      handleError(error, context, messages)
    }
    // The catch does not throw the error on, so this line is reached after a handled failure as
    // well as after a success.
    setIsSending(false)
  }

  return { countdown, isSendingCode: isSending, codeSentTo, handleSendCode }
}
