/*
 * Shows and clears the two lasting notices of a Day's step; fixed ids let the clearing find what
 * the telling put up.
 */
import { toast } from 'sonner'
import { isToastOnScreen, showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'

const NO_NEXT_WORD = 'planned-day-no-next-word'
const NOT_SETTLED = 'planned-day-not-settled'

export const tellNoNextWord = () => showPersistentErrorToast(NO_NEXT_WORD, '没能取到下一个词，检查网络后重试')

export const tellNotSettled = () => showPersistentErrorToast(NOT_SETTLED, '这一遍没能结算')

/** What kept the learner on a word is over. */
export function clearStepNotices(): void {
  // Ids that aren't on screen are skipped.
  for (const id of [NO_NEXT_WORD, NOT_SETTLED]) if (isToastOnScreen(id)) toast.dismiss(id)
}
