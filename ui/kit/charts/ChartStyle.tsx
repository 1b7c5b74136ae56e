/*
 * Writes a chart's colour rules into a style element, or draws nothing when the config yields no
 * rules.
 */
import { chartColorRules } from './chart-colors'
import type { ChartConfig } from './chart-config'

interface ChartStyleProps {
  readonly chartKey: string
  readonly config: ChartConfig
}

export function ChartStyle({ chartKey, config }: ChartStyleProps) {
  const rules = chartColorRules(chartKey, config)
  return rules ? <style data-slot="chart-style">{rules}</style> : null
}
