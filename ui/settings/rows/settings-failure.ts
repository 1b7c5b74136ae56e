import { normalizeError } from '@/ui/core/failures/normalize-error'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

/** A failure that is met again takes the place of the last. */
export function showSettingsFailure(title: '加载失败' | '保存失败', error: unknown, action: string): void {
  showErrorToast(title, {
    id: `settings:${action}`,
    description: normalizeError(error, { action }).userMessage,
  })
}
