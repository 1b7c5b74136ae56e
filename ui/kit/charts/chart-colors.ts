import { type DesignTheme, designTokenTable } from '@/shared/contracts/tokens/table'
import type { ChartConfig, ChartSeries } from './chart-config'

const SERIES_KEY = /^[a-z][a-z0-9-]*$/
const CHART_KEY = /^[\w-]+$/
const TOKEN_REFERENCE = /^var\(--((?!qv-)[a-z][a-z0-9-]*)\)$/

const themes: readonly (readonly [theme: DesignTheme, selector: string])[] = [
  ['light', ''],
  ['dark', '.dark'],
]

/** Charts take no other colours than those of the design table. */
export function isChartColorToken(color: string | undefined): color is string {
  const name = TOKEN_REFERENCE.exec(color?.trim() ?? '')?.[1]
  return Object.entries(designTokenTable.light).some(
    ([token, { kind }]) => token === `--${name}` && kind === 'color',
  )
}

function colorLine(key: string, { theme, color }: ChartSeries, mode: DesignTheme): string | null {
  const value = theme ? theme[mode] : color
  return SERIES_KEY.test(key) && isChartColorToken(value) ? `  --color-${key}: ${value.trim()};` : null
}

/** The rules that give one chart the variables `--color-…` of its series; empty when there are none. */
export function chartColorRules(chartKey: string, config: ChartConfig): string {
  if (!CHART_KEY.test(chartKey)) return ''
  const rules = themes.flatMap(([mode, selector]) => {
    const lines = Object.entries(config).flatMap(([key, series]) => colorLine(key, series, mode) ?? [])
    return lines.length > 0 ? `\n${selector} [data-chart="${chartKey}"] {\n${lines.join('\n')}\n}\n` : []
  })
  return rules.join('\n')
}
