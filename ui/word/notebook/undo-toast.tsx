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

interface UndoOffer {
  readonly show: typeof toast.error
  readonly title: string
  readonly description: string | undefined
  readonly label: string
}

async function undo(given: UndoToast): Promise<void> {
  const { onUndo, undoneTitle = '已撤销', undoFailedDescription, cancelledTitle = '已取消' } = given
  try {
    if ((await onUndo()) === 'cancelled') toast(cancelledTitle)
    else toast.success(undoneTitle)
  } catch (error) {
    const description =
      error instanceof UndoFailedError
        ? error.message
        : (undoFailedDescription ?? normalizeError(error).userMessage)
    // What was removed must not be lost because the network failed for a moment.
    offerUndo(given, { show: toast.error, title: '撤销失败', description, label: '重试' })
  }
}

function offerUndo(given: UndoToast, { show, title, description, label }: UndoOffer): void {
  shownCount += 1
  const id = `undo-toast-${shownCount}`
  let isUndone = false
  show(<UndoToastCountdown toastId={id}>{title}</UndoToastCountdown>, {
    id,
    className: 'toast-undo',
    classNames: { closeButton: 'relative' },
    description,
    duration: Number.POSITIVE_INFINITY,
    action: {
      label,
      onClick() {
        if (isUndone) return
        isUndone = true
        void undo(given)
      },
    },
  })
}

/** Tells what was done, and takes it back when the learner says so in time. */
export function showUndoToast(given: UndoToast): void {
  offerUndo(given, { show: toast, title: given.title, description: given.description, label: '撤销' })
}
