import { toast } from 'sonner'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { failureDescription } from '@/ui/kit/feedback/failure-description'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

/** A further failure takes the place of the one before. */
const toastIdOf = (action: string) => `settings:${action}`

export function showSettingsFailure(title: '加载失败' | '保存失败', error: unknown, action: string): void {
  const failure = normalizeError(error, { action })
  const description = failureDescription(failure, failure.userMessage)
  showErrorToast(title, { id: toastIdOf(action), description })
}

/** Beside "已保存" the failure of an earlier attempt would contradict it. */
export function clearSettingsFailure(action: string): void {
  toast.dismiss(toastIdOf(action))
}
