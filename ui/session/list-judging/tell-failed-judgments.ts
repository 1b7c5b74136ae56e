import { formatCount } from '@/ui/core/phrases/numbers'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

/** Judgments that the server answered, but could not save. */
export function tellFailedJudgments(count: number): void {
  if (count > 0) showErrorToast(`${formatCount(count)} 个判断没有保存成功，可以再判一次`)
}
