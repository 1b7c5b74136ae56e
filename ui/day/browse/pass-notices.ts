import { toast } from 'sonner'
import { isToastOnScreen, showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'

const PASS_FAILED = 'browse-pass-failed'

export const passNotices = {
  tellFailed(): void {
    showPersistentErrorToast(PASS_FAILED, '这个词没能保存，已回到这个词。点下一个可以再试。')
  },
  /** What is said of a word that was not saved is over with the next one that is. */
  clear(): void {
    if (isToastOnScreen(PASS_FAILED)) toast.dismiss(PASS_FAILED)
  },
}
