import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'

interface SessionFormRowProps {
  readonly label: string
  readonly htmlFor?: string
  /** A list of texts gives a line to each. */
  readonly tooltip?: string | readonly string[] | undefined
  readonly inlineMessage?: string | undefined
  readonly inlineMessageId?: string
  /** Whether the message is read out when it changes. */
  readonly inlineMessageLive?: boolean
  readonly disabled?: boolean
  readonly control: ReactNode
}

/** One choice of the start dialog. */
export function SessionFormRow({
  label,
  htmlFor,
  tooltip,
  inlineMessage,
  inlineMessageId,
  inlineMessageLive = false,
  disabled = false,
  control,
}: SessionFormRowProps) {
  const Name = htmlFor === undefined ? 'span' : 'label'
  return (
    <div data-slot="session-form-row" className="flex items-start justify-between gap-4">
      <div className="min-w-0">
        {/* The control stays beside its name when a message appears: it may be under the pointer. */}
        <div className="flex min-h-9 items-center gap-0.5">
          <Name
            htmlFor={htmlFor}
            className={mergeClassNames('text-body', disabled && 'text-muted-foreground')}
          >
            {label}
          </Name>
          {tooltip && <InfoTip label={`${label}说明`}>{tooltip}</InfoTip>}
        </div>
        {inlineMessage !== undefined && (
          <div
            id={inlineMessageId}
            role={inlineMessageLive ? 'status' : undefined}
            className="-mt-1.5 pb-1.5 text-caption text-muted-foreground"
          >
            {inlineMessage}
          </div>
        )}
      </div>
      <div className="flex min-h-9 min-w-0 shrink-0 items-center gap-1">{control}</div>
    </div>
  )
}
