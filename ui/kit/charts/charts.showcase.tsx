/*
 * Draws a sample bar chart with two series over seven days. The keys `words` and `reviews` tie
 * together the config, the rows of data and the `--color-…` fills, so a new name has to change in
 * all three.
 */
import { Bar, BarChart, CartesianGrid, Tooltip, XAxis, YAxis } from 'recharts'
import { Chart } from './Chart'
import { ChartTooltipContent } from './ChartTooltipContent'
import type { ChartConfig } from './chart-config'

export const title = '图表'

const config: ChartConfig = {
  words: { label: '新词', color: 'var(--chart-1)' },
  reviews: { label: '复习', theme: { light: 'var(--chart-3)', dark: 'var(--chart-2)' } },
}

/**
 * The row at index 3 is `3/6` with 40 words and 40 * 2 + 3 = 83 reviews; `defaultIndex={3}` opens
 * the tooltip on it without a pointer.
 */
const days = [24, 32, 18, 40, 12, 36, 28].map((words, index) => ({
  day: `3/${index + 3}`,
  words,
  reviews: words * 2 + index,
}))

export default function ChartsShowcase() {
  return (
    <div className="workspace-panel p-4">
      <Chart config={config} className="aspect-auto h-56">
        <BarChart data={days}>
          <CartesianGrid vertical={false} />
          <XAxis dataKey="day" tickLine={false} axisLine={false} />
          <YAxis width={36} tickLine={false} axisLine={false} />
          <Tooltip defaultIndex={3} isAnimationActive={false} content={<ChartTooltipContent />} />
          <Bar dataKey="words" fill="var(--color-words)" radius={4} isAnimationActive={false} />
          <Bar dataKey="reviews" fill="var(--color-reviews)" radius={4} isAnimationActive={false} />
        </BarChart>
      </Chart>
    </div>
  )
}
