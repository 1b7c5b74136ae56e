/*
 * Turns what became of a session's wrap-up into a fault report and toasts for the learner. Both
 * toasts have fixed ids, which let a repeated queued notice find the one on screen and let the
 * unsaved one be taken back later.
 */
import { toast } from 'sonner'
import { reportFaultAndBlock } from '@/ui/core/connectivity/blocked-surface'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { isToastOnScreen, showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { WrapupNotices } from './failure-report'

const QUEUED_TOAST = 'session-wrapup-queued'
const UNSAVED_TOAST = 'session-wrapup-unsaved'

export const wrapupNotices: WrapupNotices = {
  record(error, { stage, queued }) {
    const text = error instanceof Error ? `${error.name}: ${error.message}` : String(error)
    console.warn(`[session-wrapup] 会话收尾失败（${stage}）`, text)
    reportFault(normalizeError(error), { error, extra: { scope: 'session-wrapup', stage, queued } })
  },
  showQueued() {
    if (isToastOnScreen(QUEUED_TOAST)) return
    toast('网络不通，这一场的时长与进度联网后会自动补上', { id: QUEUED_TOAST })
  },
  showUnsaved(error) {
    // Once reportFaultAndBlock has claimed the error no toast is added, and false tells the caller
    // that none was shown.
    if (reportFaultAndBlock(error)) return false
    showPersistentErrorToast(UNSAVED_TOAST, '这一场的时长与进度没能保存')
    return true
  },
  takeBackUnsaved: () => toast.dismiss(UNSAVED_TOAST),
}
