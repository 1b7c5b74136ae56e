/*
 * Turns arranged days into what the heatmap says about them: a colour level and a label for each
 * day, and one summary sentence. readHeatmap first takes the value of every day in the chosen
 * mode, then finds the largest, and only then grades each value against it with heatmapLevel.
 * Levels can therefore be compared within one mode but not between modes.
 */
import { fullDateText } from '@/ui/core/dates/date-texts'
import { formatCount } from '@/ui/core/phrases/numbers'
import { countText } from '@/ui/core/phrases/progress'
import type { HeatmapCell, HeatmapDays } from './heatmap-days'
import type { HeatmapLevel } from './heatmap-levels'

/** What the colour of a day stands for: its own words, those of its week, or all up to it. */
export const HEATMAP_MODES = [
  { mode: 'day', label: '每日', measure: '单日' },
  { mode: 'week', label: '每周', measure: '单周' },
  { mode: 'cumulative', label: '累计', measure: '累计' },
] as const
export type HeatmapMode = (typeof HEATMAP_MODES)[number]['mode']

/** What a day shows in one mode. */
export interface HeatmapReading {
  readonly level: HeatmapLevel
  readonly label: string
}

/**
 * Level 0 is kept for no words, so even one word of 1,000 gets level 1. A value on a boundary
 * takes the higher level: of 100, 24 is level 1, 25 is 2, 50 is 3 and 75 is 4.
 */
export function heatmapLevel(value: number, largest: number): HeatmapLevel {
  if (value <= 0 || largest <= 0) return 0
  const ratio = value / largest
  if (ratio < 0.25) return 1
  if (ratio < 0.5) return 2
  return ratio < 0.75 ? 3 : 4
}

/** One reading for each day, in the same order. */
export function readHeatmap(
  { cells, weeks }: HeatmapDays,
  mode: HeatmapMode,
  now: number = Date.now(),
): readonly HeatmapReading[] {
  const dateText = (date: string) => fullDateText(date, now)
  const weekTexts = weeks.map(({ rangeStart, rangeEnd }) => `${dateText(rangeStart)}—${dateText(rangeEnd)}`)
  const read = (cell: HeatmapCell): readonly [value: number, span: string] => {
    if (mode === 'day') return [cell.words, dateText(cell.date)]
    if (mode === 'cumulative') return [cell.cumulativeWords, `近 365 天累计至 ${dateText(cell.date)}`]
    // All days of a week share its total and text. weekIndex is used as a position in weeks, so
    // cells and weeks must come from the same arrangement.
    return [weeks[cell.weekIndex]?.totalWords ?? 0, weekTexts[cell.weekIndex] ?? '']
  }
  const readings = cells.map(read)
  // The leading 0 covers an empty list, for which Math.max would give -Infinity.
  const largest = Math.max(0, ...readings.map(([value]) => value))
  return readings.map(([value, span], index) => ({
    level: heatmapLevel(value, largest),
    label: `${span}：${countText(value, 'word')}${cells[index]?.leave ? ' · 请假' : ''}`,
  }))
}

export function heatmapSummary(cells: readonly HeatmapCell[]): string {
  const studied = cells.filter((cell) => cell.words > 0)
  const most = Math.max(0, ...studied.map((cell) => cell.words))
  const studiedText = `共 ${formatCount(studied.length)} 天有学习记录`
  return `过去 ${formatCount(cells.length)} 天，${studiedText}，单日最多 ${countText(most, 'word')}`
}
