import { formatCount } from '@/ui/core/phrases/numbers'

/** Measures of bar charts of study time, in px. */
export const durationChartLayouts = {
  durationVertical: { axisBreadth: 64, maxBarBreadth: 72, barRadius: 4 },
  durationVerticalMini: { axisBreadth: 40, maxBarBreadth: 24, barRadius: 2 },
} as const

/** The last study stands out from all before it. */
export const studyTimeColors = { latest: 'var(--chart-3)', prior: 'var(--chart-series-neutral)' } as const

/** Only the top tick of an axis names the unit. */
export function minutesTickText(value: number, index: number, tickCount: number): string {
  return index === tickCount - 1 ? `${formatCount(value)} 分钟` : formatCount(value)
}
