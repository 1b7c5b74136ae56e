/*
 * Frames a single chart: it shares the config through context, writes the colour rules for the
 * series and lets the chart fill a responsive container. The tooltip reads the same config from
 * that context.
 */
import { type ComponentPropsWithRef, type ReactNode, useId } from 'react'
import { ResponsiveContainer } from 'recharts'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ChartStyle } from './ChartStyle'
import { type ChartConfig, ChartConfigContext } from './chart-config'

interface Dimension {
  readonly width: number
  readonly height: number
}

/** The size that a chart assumes until it has been measured. */
export const defaultChartDimension: Dimension = { width: 320, height: 180 }

export interface ChartProps extends ComponentPropsWithRef<'div'> {
  readonly config: ChartConfig
  /** One chart of the charting library. Its series find their colours in `var(--color-…)`. */
  readonly children: ReactNode
  readonly initialDimension?: Dimension
}

export function Chart({
  config,
  children,
  className,
  initialDimension = defaultChartDimension,
  ...rest
}: ChartProps) {
  // Only word characters and hyphens stay, so an id like `:r1:` gives `chart-r1`. The same key
  // goes to the style rules and to `data-chart`, which is set after the spread so a caller can't
  // part the two.
  const chartKey = `chart-${useId().replace(/[^\w-]/g, '')}`
  return (
    <ChartConfigContext value={config}>
      <div
        data-slot="chart"
        {...rest}
        data-chart={chartKey}
        className={mergeClassNames('flex aspect-video justify-center text-caption', className)}
      >
        <ChartStyle chartKey={chartKey} config={config} />
        <ResponsiveContainer initialDimension={initialDimension}>{children}</ResponsiveContainer>
      </div>
    </ChartConfigContext>
  )
}
