import { normalizeError } from '@/ui/core/failures/normalize-error'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

export function showSettingsFailure(title: '加载失败' | '保存失败', error: unknown, action: string): void {
  showErrorToast(title, { description: normalizeError(error, { action }).userMessage })
}
