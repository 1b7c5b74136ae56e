/*
 * Draws the day's amounts as a ring chart with a number in the middle. Two pies of the same
 * geometry lie on each other: a full, still track and, above it, the coloured segments, which
 * animate unless reduced motion is preferred. Chart and number are hidden from assistive
 * technology, which gets the label instead.
 */
import { Pie, PieChart } from 'recharts'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { type DayAmounts, studiedSegments } from './day-amounts'
import { daySummaryRingParams } from './day-summary-ring-params'
import { RingCenterNumber } from './RingCenterNumber'

const {
  diameter,
  thickness,
  segmentGap,
  smallestSegment,
  animationDelayMs,
  chartMargin: margin,
} = daySummaryRingParams

/** A full turn, clockwise from the top. */
const ring = {
  cx: diameter / 2,
  cy: diameter / 2,
  outerRadius: diameter / 2,
  innerRadius: diameter / 2 - thickness,
  startAngle: 90,
  endAngle: -270,
  stroke: 'none',
  dataKey: 'amount',
  // The chart is hidden from the keyboard, too.
  rootTabIndex: -1,
}

/**
 * A single entry takes the whole turn, whatever its positive amount.
 */
const track = [{ amount: 1, fill: 'var(--accent-surface)' }]

export interface DaySummaryRingProps {
  readonly amounts: DayAmounts
  /** The number of words in the middle. */
  readonly center: number
  /**
   * Must say everything that matters in the ring, since its contents are not read out.
   */
  readonly label: string
}

/** What the words of a day were studied for, as parts of a ring; a bare ring when nothing was. */
export function DaySummaryRing({ amounts, center, label }: DaySummaryRingProps) {
  const reducedMotion = usePrefersReducedMotion()
  // The chart takes each part's colour from `fill` and its size from `amount`, the `dataKey`
  // above.
  const segments = studiedSegments(amounts).map(({ amount, color }) => ({ amount, fill: color }))
  // A lone segment has to close into a full ring, so it gets no gap. With several, 1 word of 500
  // would span just 0.72 degrees, hence the smallest angle.
  const hasGaps = segments.length > 1
  return (
    <div role="img" aria-label={label} className="relative" style={{ width: diameter, height: diameter }}>
      <div aria-hidden="true" data-slot="chart">
        <PieChart width={diameter} height={diameter} margin={margin} accessibilityLayer={false}>
          <Pie {...ring} data={track} isAnimationActive={false} />
          <Pie
            {...ring}
            data={segments}
            paddingAngle={hasGaps ? segmentGap : 0}
            minAngle={hasGaps ? smallestSegment : 0}
            isAnimationActive={!reducedMotion}
            animationBegin={animationDelayMs}
            animationDuration={motionDurationMs('base')}
            animationEasing="ease-out"
          />
        </PieChart>
      </div>
      <div
        aria-hidden="true"
        className="pointer-events-none absolute inset-0 flex flex-col items-center justify-center"
      >
        <RingCenterNumber value={center} />
        <span className="text-fine text-muted-foreground">词</span>
      </div>
    </div>
  )
}
