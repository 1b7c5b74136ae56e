import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { StageStatus } from './stage-status'

/** The one line that says what comes next. The stage reads it out, since this one goes with the view around it. */
export function StageStatusLine({ status }: { readonly status: StageStatus }) {
  return (
    <p
      aria-hidden="true"
      data-slot="spelling-status"
      className={mergeClassNames(
        'text-center text-balance',
        status.isWarning ? 'text-warning' : 'text-muted-foreground',
        status.isForReadersOnly && 'sr-only',
      )}
    >
      <span
        key={status.text}
        className={status.isBrief ? 'transition-opacity delay-150 starting:opacity-0' : undefined}
      >
        {status.text}
      </span>
    </p>
  )
}
