/*
 * Draws how a session's judgments are split, as a bar of coloured parts with a legend of figures
 * below. The total is added up once and given to the legend, so the label of the bar and the
 * legend agree. As a placeholder the same legend is drawn under a cover and the bar is replaced by
 * a skeleton.
 */
import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import type { JudgmentCounts } from './outcome-view'

interface JudgmentBarProps {
  readonly counts: JudgmentCounts
  /**
   * The counts are needed even then, as the covered legend is drawn from them.
   */
  readonly isPlaceholder: boolean
}

/**
 * Shared by the skeleton and the real bar, so that both take up the same room and nothing moves
 * when the figures come.
 */
const barClass = 'h-2 w-full rounded-full'

/** Uncovers the bar from its start, with the figures that count up above it. */
const growClass = [
  '[clip-path:inset(0)]',
  'motion-safe:transition-[clip-path] motion-safe:delay-(--motion-delay-book-stage-card-step) motion-safe:duration-(--motion-duration-count-up) motion-safe:ease-(--motion-ease-out)',
  'motion-safe:starting:[clip-path:inset(0_100%_0_0)]',
].join(' ')

/** How the judgments of a session are split. */
export function JudgmentBar({ counts, isPlaceholder }: JudgmentBarProps) {
  // Added up from the three counts and not passed in, so it can't differ from what the parts show.
  const total = counts.recognized + counts.fuzzy + counts.unknown
  const legend = <JudgmentLegend counts={counts} total={total} isPlaceholder={isPlaceholder} />
  if (isPlaceholder) {
    return (
      <div className="flex w-full max-w-md flex-col items-center gap-3">
        <Skeleton className={barClass} />
        <SkeletonCover>{legend}</SkeletonCover>
      </div>
    )
  }
  // For the label of the bar. Judgments with a count of zero are named here as well, though they
  // get no part in the bar.
  const parts = JUDGMENTS.map(
    (judgment) => `${judgmentTones[judgment].label} ${formatCount(counts[judgment])}`,
  )
  // The parts start from no width and grow by their counts: 6, 3 and 1 fill about 60, 30 and 10
  // percent, less the gaps. A count of zero is filtered out because an empty part would still
  // bring a gap with it. The bar is one image to a screen reader, so its label has to carry the
  // figures.
  return (
    <div className="flex w-full max-w-md flex-col items-center gap-3">
      <div
        role="img"
        aria-label={`${parts.join('，')}，共 ${formatCount(total)} 个`}
        className={mergeClassNames(barClass, 'flex gap-0.5 overflow-hidden', growClass)}
      >
        {JUDGMENTS.filter((judgment) => counts[judgment] > 0).map((judgment) => (
          <span
            key={judgment}
            style={{ flexGrow: counts[judgment] }}
            className={mergeClassNames('basis-0 bg-current', judgmentTones[judgment].iconClass)}
          />
        ))}
      </div>
      {legend}
    </div>
  )
}

interface JudgmentLegendProps {
  readonly counts: JudgmentCounts
  /**
   * The sum of the counts. The legend shows it as given and doesn't check it.
   */
  readonly total: number
  readonly isPlaceholder: boolean
}

function JudgmentLegend({ counts, total, isPlaceholder }: JudgmentLegendProps) {
  // Shared by the figures of the judgments and the total. A placeholder's figures don't count up,
  // so the animation is left to the real ones.
  const figure = { animateOnMount: !isPlaceholder, className: 'font-medium text-foreground' }
  return (
    <span className="flex flex-wrap items-center justify-center gap-x-4 gap-y-1 text-body text-muted-foreground">
      {JUDGMENTS.map((judgment) => {
        // The same tones colour the parts of the bar, which ties an icon in the legend to its
        // part.
        const { icon: Icon, label, iconClass } = judgmentTones[judgment]
        return (
          <span
            key={judgment}
            data-testid={isPlaceholder ? undefined : `settlement-outcome-${judgment}`}
            className="inline-flex items-center gap-1.5"
          >
            <Icon className={mergeClassNames('size-icon-md', iconClass)} />
            {label}
            <AnimatedNumber value={counts[judgment]} {...figure} />
          </span>
        )
      })}
      <span className="-ms-2 inline-flex items-center gap-1.5">
        <span aria-hidden="true">·</span>共
        <AnimatedNumber value={total} {...figure} />个
      </span>
    </span>
  )
}
