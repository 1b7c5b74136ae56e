/*
 * Draws study times as a small bar chart with the first and last date written below. Each bar is
 * drawn by a shape that reads the chart's tooltip state and dims itself when the tip speaks of
 * another one. No state of its own is kept here for that.
 */
import {
  Bar,
  BarChart,
  type BarShapeProps,
  Rectangle,
  Tooltip,
  useActiveTooltipLabel,
  useIsTooltipActive,
  XAxis,
} from 'recharts'
import { businessDayText } from '@/ui/core/dates/date-texts'
import { Chart } from '@/ui/kit/charts/Chart'
import type { ChartConfig } from '@/ui/kit/charts/chart-config'
import { durationChartLayouts, studyTimeColors } from './duration-charts'
import { StudyTimeTooltip } from './StudyTimeTooltip'
import type { RhythmPoint } from './study-rhythm'

/**
 * The label for minutes also names the row in the tooltip.
 */
const config = {
  minutes: { label: '时长' },
  latest: { label: '最近', color: studyTimeColors.latest },
  prior: { label: '更早', color: studyTimeColors.prior },
} as const satisfies ChartConfig

const layout = durationChartLayouts.durationVerticalMini
const DIMMED = 0.35

interface TimeDeltaRhythmChartProps {
  /** The oldest first. */
  readonly points: readonly RhythmPoint[]
}

/** The last days with study side by side, as they follow one another and not as the calendar counts them. */
export function TimeDeltaRhythmChart({ points }: TimeDeltaRhythmChartProps) {
  const [first, last] = [points.at(0), points.at(-1)]
  // With fewer than two points nothing is drawn. The checks on first and last also assure the type
  // checker that both dates below exist.
  if (!first || !last || points.length < 2) return null
  // The axis is hidden but needed: its data key makes the date the tooltip's label, and the bars
  // compare their own date with that label.
  return (
    <div className="flex flex-col gap-1">
      <Chart config={config} className="aspect-auto h-20">
        <BarChart data={points} aria-label="时长节奏图" margin={{ top: 0, right: 0, bottom: 0, left: 0 }}>
          <XAxis dataKey="date" hide />
          <Tooltip
            cursor={false}
            isAnimationActive={false}
            content={<StudyTimeTooltip name={config.minutes.label} />}
          />
          <Bar
            dataKey="minutes"
            maxBarSize={layout.maxBarBreadth}
            radius={layout.barRadius}
            shape={(bar: BarShapeProps) => <RhythmBar {...bar} />}
          />
        </BarChart>
      </Chart>
      <p className="flex justify-between text-caption text-muted-foreground">
        <span>{businessDayText(first.date)}</span>
        <span>{businessDayText(last.date)}</span>
      </p>
    </div>
  )
}

/** The bar that the tooltip speaks of stands out, whether the mouse or the arrow keys have led there. */
function RhythmBar(bar: BarShapeProps) {
  // Both hooks read the state of the surrounding chart, so this works only as a shape inside it.
  const isAnyTold = useIsTooltipActive()
  const toldDate = useActiveTooltipLabel()
  // With no tip open, all bars are opaque. With the tip on the third of five bars, the other four
  // drop to 0.35. The match goes by date, so two points with the same date would stand out
  // together.
  return <Rectangle {...bar} fillOpacity={isAnyTold && bar.payload?.date !== toldDate ? DIMMED : 1} />
}
