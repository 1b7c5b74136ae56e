import { toast } from 'sonner'
import { formatCount } from '@/ui/core/phrases/numbers'
import { isToastOnScreen, showErrorToast } from '@/ui/kit/toasts/error-toasts'

export const unconfirmedReasons = { network: '网络中断', server: '服务器出错' } as const
/** Why the server has not confirmed a judgment. */
export type UnconfirmedReason = keyof typeof unconfirmedReasons

/** One notice at a time speaks of unconfirmed judgments. */
const id = 'judgment-list-unconfirmed'

export function tellUnconfirmed(count: number, reason: UnconfirmedReason): void {
  const title = `${formatCount(count)} 个判断还没确认保存（${unconfirmedReasons[reason]}），点页头「判断待确认」里的「重试」`
  showErrorToast(title, { id })
}

export function tellUnconfirmedElsewhere(count: number): void {
  showErrorToast(`${formatCount(count)} 个判断还没确认保存，回到原来那一份列表可以重试`, { id })
}

/** The list that the notice speaks of is no longer on screen, but the notice is. */
export function turnNoticeElsewhere(count: number): void {
  if (count > 0 && isToastOnScreen(id)) tellUnconfirmedElsewhere(count)
}

export function tellHeldBack(): void {
  toast.info('有词的判断还在等确认，点页头「判断待确认」里的「重试」', { id, duration: 5000 })
}

export function dismissUnconfirmedNotice(): void {
  if (isToastOnScreen(id)) toast.dismiss(id)
}
