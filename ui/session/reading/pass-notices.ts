import { toast } from 'sonner'
import { isToastOnScreen, showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'

const PASS_FAILED = 'browse-pass-failed'
const NOT_SETTLED = 'browse-not-settled'

export const passNotices = {
  tellFailed(): void {
    showPersistentErrorToast(PASS_FAILED, '这个词没能保存，已回到这个词。点下一个可以再试。')
  },
  /** What is said of a word that was not saved is over with the next one that is. */
  clear(): void {
    for (const id of [PASS_FAILED, NOT_SETTLED]) if (isToastOnScreen(id)) toast.dismiss(id)
  },
}

export const tellNotSettled = () => showPersistentErrorToast(NOT_SETTLED, '这一遍没能结算')
