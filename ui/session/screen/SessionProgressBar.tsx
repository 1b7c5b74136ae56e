/*
 * Draws progress as a bar with a text beside it, both from one pair of `done` and `total`. The
 * text is hidden from screen readers because the bar itself carries the same words as its value
 * text.
 */
import { formatCount, progressPercent } from '@/ui/core/phrases/numbers'
import { progressParts } from '@/ui/core/phrases/progress'
import { Progress, type ProgressProps } from '@/ui/kit/feedback/Progress'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'

export const SessionProgressTrack = (props: ProgressProps) => (
  <Progress {...props} tone="neutral" track="contrast" />
)

interface SessionProgressBarProps {
  readonly progress: SessionProgress
  /** What the session is called. */
  readonly label: string
  readonly placeholder?: boolean
}

export function SessionProgressBar({ progress, label, placeholder = false }: SessionProgressBarProps) {
  // A placeholder ignores the real progress and shows 0 of 100: an empty bar, and a covered text
  // with the width of a three-digit total.
  const done = placeholder ? 0 : progress.kind === 'position' ? progress.at : progress.passed
  const total = placeholder ? 100 : progress.total
  const { prefix, suffix } = progressParts(progress.kind, done, total)
  // Both spans share one grid cell, so the wider one sets the width. At 7 of 120 the invisible one
  // already holds 120 in place of 7, with the suffix made for 120 as well.
  const text = (
    <span aria-hidden="true" className="grid justify-items-end whitespace-nowrap tabular-nums">
      {/* As wide as it can become, so that the bar keeps its length. */}
      <span className="invisible col-start-1 row-start-1">
        {prefix + formatCount(total) + progressParts(progress.kind, total, total).suffix}
      </span>
      <span className="col-start-1 row-start-1">
        {prefix}
        <AnimatedNumber value={done} animateOnMount={false} />
        {suffix}
      </span>
    </span>
  )
  return (
    <div className="flex min-w-0 flex-1 items-center gap-3 text-control-sm text-muted-foreground">
      <SessionProgressTrack
        value={progressPercent(done, total)}
        aria-label={`${label}进度`}
        getAriaValueText={() => prefix + formatCount(done) + suffix}
        className="min-w-0 flex-1"
      />
      {placeholder ? <SkeletonCover>{text}</SkeletonCover> : text}
    </div>
  )
}
