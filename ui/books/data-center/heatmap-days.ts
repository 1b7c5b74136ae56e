import type { HeatmapDay } from '@/shared/contracts/books/data-center'
import { addDays, DAY_MS, daysBetween, mondayOf } from '@/shared/contracts/calendar/business-date'
import { businessDateParts } from '@/ui/core/dates/date-texts'

const SHOWN_DAYS = 365

/** A day of the heatmap in its place: weeks are columns and begin on Monday, weekdays are rows. */
export interface HeatmapCell {
  readonly date: string
  /** Whole days since 1970. */
  readonly dayIndex: number
  readonly words: number
  readonly leave: boolean
  /** All words up to this day. */
  readonly cumulativeWords: number
  readonly weekIndex: number
  /** From 0, Monday. */
  readonly weekday: number
}

export interface HeatmapWeek {
  readonly index: number
  readonly rangeStart: string
  readonly rangeEnd: string
  readonly totalWords: number
}

/** Where a month begins, and how many weeks it is until the next one does. */
export interface MonthMarker {
  readonly weekIndex: number
  readonly weekCount: number
  readonly label: string
}

export interface HeatmapDays {
  /** The oldest first. */
  readonly cells: readonly HeatmapCell[]
  readonly weeks: readonly HeatmapWeek[]
  readonly months: readonly MonthMarker[]
}

const dayIndexOf = (date: string): number => Date.parse(date) / DAY_MS

export function arrangeHeatmapDays(days: readonly HeatmapDay[]): HeatmapDays {
  const latest = days
    .map((day) => ({ ...day, dayIndex: dayIndexOf(day.date) }))
    .toSorted((a, b) => a.dayIndex - b.dayIndex)
    .slice(-SHOWN_DAYS)
  const [first] = latest
  if (!first) return { cells: [], weeks: [], months: [] }

  const firstMonday = mondayOf(first.date)
  let cumulativeWords = 0
  const cells = latest.map(({ date, dayIndex, words, leave = false }): HeatmapCell => {
    cumulativeWords += words
    const place = daysBetween(firstMonday, date)
    return {
      date,
      dayIndex,
      words,
      leave,
      cumulativeWords,
      weekIndex: Math.floor(place / 7),
      weekday: place % 7,
    }
  })
  const weeks = weeksOf(cells, firstMonday)
  return { cells, weeks, months: monthsOf(cells, weeks.length) }
}

function weeksOf(cells: readonly HeatmapCell[], firstMonday: string): readonly HeatmapWeek[] {
  const count = (cells.at(-1)?.weekIndex ?? -1) + 1
  return Array.from({ length: count }, (_, index) => {
    const days = cells.filter((cell) => cell.weekIndex === index)
    const monday = addDays(firstMonday, index * 7)
    return {
      index,
      rangeStart: days.at(0)?.date ?? monday,
      rangeEnd: days.at(-1)?.date ?? addDays(monday, 6),
      totalWords: days.reduce((sum, day) => sum + day.words, 0),
    }
  })
}

function monthsOf(cells: readonly HeatmapCell[], weekCount: number): readonly MonthMarker[] {
  const firsts = cells.filter(({ date }) => date.endsWith('-01'))
  return firsts.map(({ date, weekIndex }, index) => ({
    weekIndex,
    weekCount: Math.max(1, (firsts[index + 1]?.weekIndex ?? weekCount) - weekIndex),
    label: `${businessDateParts(date).month}月`,
  }))
}

const KEY_STEPS: Readonly<Record<string, number>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  ArrowLeft: -7,
  ArrowRight: 7,
}

/**
 * The place of the day that a key leads to from the day at `index`. Null: the key is none of the heatmap's. A day that
 * was left out is passed over.
 */
export function heatmapKeyTarget(cells: readonly HeatmapCell[], index: number, key: string): number | null {
  if (key === 'Home') return 0
  if (key === 'End') return cells.length - 1
  const step = KEY_STEPS[key]
  const from = cells[index]
  if (step === undefined || !from) return null
  const wanted = from.dayIndex + step
  const target =
    step > 0
      ? cells.findIndex(({ dayIndex }) => dayIndex >= wanted)
      : cells.findLastIndex(({ dayIndex }) => dayIndex <= wanted)
  return target === -1 ? index : target
}

/**
 * How far along the wave of the entrance each day stands, from 0 to 1: it runs over the diagonals, from the first day
 * to the latest.
 */
export function heatmapWave(cells: readonly HeatmapCell[]): readonly number[] {
  const diagonals = cells.map(({ weekIndex, weekday }) => weekIndex + weekday)
  const last = Math.max(1, ...diagonals)
  return diagonals.map((diagonal) => diagonal / last)
}
