/*
 * Draws one window of daily study time as bars, in minutes. The window's series becomes points,
 * the last point with study is given its own colour, and the dates for the x axis are thinned
 * before everything goes to recharts. The y axis draws its labels through MinutesTick, which puts
 * the unit on the top one only.
 */
import {
  Bar,
  BarChart,
  CartesianGrid,
  Text,
  Tooltip,
  XAxis,
  YAxis,
  type YAxisTickContentProps,
} from 'recharts'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { shortDateText } from '@/ui/core/dates/date-texts'
import { Chart } from '@/ui/kit/charts/Chart'
import type { ChartConfig } from '@/ui/kit/charts/chart-config'
import { durationChartLayouts, minutesTickText, studyTimeColors } from './duration-charts'
import { StudyTimeTooltip } from './StudyTimeTooltip'
import {
  lastActiveTrendIndex,
  type TrendWindow,
  thinTrendTicks,
  toTrendPoints,
  trendWindowSeries,
} from './trends-model'

/**
 * The keys latest and prior share their names with the --color-latest and --color-prior variables
 * that fill the bars, so rename them together.
 */
const config = {
  minutes: { label: '学习' },
  latest: { color: studyTimeColors.latest },
  prior: { color: studyTimeColors.prior },
} as const satisfies ChartConfig

const layout = durationChartLayouts.durationVertical

interface TrendsChartProps {
  readonly days: TrendWindow
  readonly trends: DataCenterSnapshot['trends']
}

export function TrendsChart({ days, trends }: TrendsChartProps) {
  const points = toTrendPoints(trendWindowSeries(trends, days))
  // A position in points, so it may only be compared with indexes of that same array. For days of
  // 600, 1200 and 0 seconds it is 1: the day without study is passed over and the second bar
  // stands out.
  const latest = lastActiveTrendIndex(points)
  // Recharts takes the fill of a bar from its data entry, so the colour travels with each point.
  const bars = points.map((point, index) => ({
    ...point,
    fill: index === latest ? 'var(--color-latest)' : 'var(--color-prior)',
  }))
  // The thinning has to happen here, because interval={0} on the axis makes recharts show every
  // tick it is given.
  const ticks = thinTrendTicks(
    points.map(({ date }) => date),
    days,
  )
  return (
    <Chart config={config} className="aspect-auto h-full">
      <BarChart aria-label="学习时长趋势" data={bars} margin={{ top: 8, right: 0, bottom: 0, left: 0 }}>
        <CartesianGrid vertical={false} />
        <XAxis
          dataKey="date"
          ticks={ticks}
          interval={0}
          tickFormatter={(date: string) => shortDateText(date) ?? date}
          tickLine={false}
          axisLine={false}
          tickMargin={8}
        />
        <YAxis
          allowDecimals
          width={layout.axisBreadth}
          tickCount={3}
          tick={MinutesTick}
          tickLine={false}
          axisLine={false}
        />
        <Tooltip isAnimationActive={false} content={<StudyTimeTooltip name={config.minutes.label} />} />
        <Bar
          // Every window grows bars of its own. Those of the last one would slide over one another.
          key={days}
          dataKey="minutes"
          maxBarSize={layout.maxBarBreadth}
          radius={layout.barRadius}
        />
      </BarChart>
    </Chart>
  )
}

/**
 * Recharts passes in the position of the tick and the number of visible ticks, from which
 * minutesTickText knows the top one. With three ticks, index 2 reads "20 分钟" and the lower ones
 * are bare numbers.
 */
function MinutesTick({ index, visibleTicksCount, payload, x, y, textAnchor }: YAxisTickContentProps) {
  return (
    <Text
      className="recharts-cartesian-axis-tick-value"
      x={x}
      y={y}
      textAnchor={textAnchor}
      verticalAnchor="middle"
    >
      {minutesTickText(Number(payload.value), index, visibleTicksCount)}
    </Text>
  )
}
