import './undo-toast.css'
import { type ReactNode, useEffect, useRef } from 'react'
import { toast } from 'sonner'
import { registerSignOutCleanup } from '@/ui/core/auth/local-logout'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { startUndoCountdown } from './undo-countdown'

/** What an undo fails with to have its own words shown. */
export class UndoFailedError extends Error {
  override readonly name = 'UndoFailedError'
}

export interface UndoToast {
  readonly title: string
  readonly description?: string | undefined
  /** Resolves to "cancelled" when the learner thought better of it. */
  readonly onUndo: () => Promise<unknown>
  readonly undoneTitle?: string
  readonly undoFailedDescription?: string
  readonly cancelledTitle?: string
}

let shownCount = 0

interface UndoToastCountdownProps {
  readonly toastId: string
  readonly children: ReactNode
}

/** Closes the toast whose title it holds when the time to undo is over, or the learner who could undo it leaves. */
function UndoToastCountdown({ toastId, children }: UndoToastCountdownProps) {
  const ref = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    const element = ref.current?.closest<HTMLElement>('[data-sonner-toast]')
    if (!element) return
    return startUndoCountdown(element, motionDurationMs('toast-undo'), () => toast.dismiss(toastId))
  }, [toastId])
  useEffect(() => registerSignOutCleanup(() => toast.dismiss(toastId)), [toastId])
  return <span ref={ref}>{children}</span>
}

async function undo({
  onUndo,
  undoneTitle = '已撤销',
  undoFailedDescription,
  cancelledTitle = '已取消',
}: UndoToast): Promise<void> {
  try {
    if ((await onUndo()) === 'cancelled') toast(cancelledTitle)
    else toast.success(undoneTitle)
  } catch (error) {
    const description =
      error instanceof UndoFailedError
        ? error.message
        : (undoFailedDescription ?? normalizeError(error).userMessage)
    toast.error('撤销失败', { description })
  }
}

/** Tells what was done, and takes it back when the learner says so in time. */
export function showUndoToast(given: UndoToast): void {
  shownCount += 1
  const id = `undo-toast-${shownCount}`
  let isUndone = false
  toast(<UndoToastCountdown toastId={id}>{given.title}</UndoToastCountdown>, {
    id,
    className: 'toast-undo',
    classNames: { closeButton: 'relative' },
    description: given.description,
    duration: Number.POSITIVE_INFINITY,
    action: {
      label: '撤销',
      onClick() {
        if (isUndone) return
        isUndone = true
        void undo(given)
      },
    },
  })
}
