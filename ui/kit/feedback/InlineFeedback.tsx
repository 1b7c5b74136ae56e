/*
 * Draws a message in a wrapping row, followed by a button when `onAction` is given and by a
 * full-width detail when there is one. Without an `actionLabel` the button reads 重试, or 重试中… while
 * `actionPending` is set. The root has the role `alert` unless the caller passes another.
 */
import type { ReactNode, Ref } from 'react'
import { leaveFocusInPlace } from '@/ui/kit/surfaces/hold-focus'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { InlineFeedbackAction } from './InlineFeedbackAction'

export interface InlineFeedbackProps {
  readonly message: string
  /**
   * Without it no button is drawn, and the label, the pending flag and the ref have no effect.
   */
  readonly onAction?: (() => unknown) | undefined
  readonly actionLabel?: string | undefined
  /**
   * Disables the button without removing it; a given `actionLabel` stays as it is meanwhile.
   */
  readonly actionPending?: boolean
  readonly actionRef?: Ref<HTMLButtonElement>
  /** Stands on a line of its own. */
  readonly detail?: ReactNode
  readonly className?: string
  readonly role?: string
}

/** One line that says what failed, with the way to try it again. */
export function InlineFeedback({
  message,
  onAction,
  actionLabel,
  actionPending = false,
  actionRef,
  detail,
  className,
  role = 'alert',
}: InlineFeedbackProps) {
  return (
    <div
      ref={leaveFocusInPlace}
      data-slot="inline-feedback"
      role={role}
      className={mergeClassNames(
        'flex flex-wrap items-baseline gap-x-2 gap-y-1 py-1 text-body text-muted-foreground',
        className,
      )}
    >
      <span className="min-w-0 wrap-anywhere">{message}</span>
      {onAction && (
        <InlineFeedbackAction
          ref={actionRef}
          label={actionLabel ?? (actionPending ? '重试中…' : '重试')}
          disabled={actionPending}
          onClick={onAction}
          className="-my-1"
        />
      )}
      {detail && <div className="w-full text-caption">{detail}</div>}
    </div>
  )
}
