/*
 * Holds the key figures for both sides of the data center, words and time, in a fixed order. An
 * entry is a label with functions that read a snapshot, so nothing is worked out until a caller
 * passes one in. Averages go through one helper that gives null when there is nothing to divide,
 * and each figure settles for itself what to show then.
 */
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatDurationParts, formatMinutesDuration } from '@/ui/core/phrases/durations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { countText } from '@/ui/core/phrases/progress'
import type { DataCenterDimension } from './data-center-search'

export interface KeyFigure {
  readonly label: string
  readonly value: (snapshot: DataCenterSnapshot) => string
  readonly note?: (snapshot: DataCenterSnapshot) => string
  /**
   * Set on the current and the longest run of days; the other figures leave it out.
   */
  readonly isStreak?: true
}

/**
 * Rounds to whole words, since averages come through here as well: 3.75 reads as 4, and 0.3 as 0.
 */
const words = (count: number): string => countText(Math.round(count), 'word')
const days = (count: number): string => `${formatCount(Math.round(count))} 天`

/** Null as long as one of the two is still 0. */
const average = (total: number, parts: number): number | null =>
  total > 0 && parts > 0 ? total / parts : null

export const keyFigures: Readonly<Record<DataCenterDimension, readonly KeyFigure[]>> = {
  words: [
    {
      label: '累计已学',
      value: ({ study_time }) => words(study_time.total_words_learned),
      note: ({ study_time }) => `其中没判断过的词 ${formatCount(study_time.unscheduled_words)} 个`,
    },
    {
      label: '平均每日',
      // No average yet counts as 0 words.
      value: ({ study_time }) => words(average(study_time.total_words_learned, study_time.active_days) ?? 0),
    },
    { label: '单日最多', value: ({ overview }) => words(overview.best_day_words) },
    { label: '当前连续', value: ({ overview }) => days(overview.current_streak_days), isStreak: true },
    { label: '最长连续', value: ({ overview }) => days(overview.longest_streak_days), isStreak: true },
  ],
  time: [
    { label: '累计时长', value: ({ study_time }) => formatMinutesDuration(study_time.total_focus_seconds) },
    {
      label: '日均时长',
      // Passes the null on; the formatter gives 0 分钟 for it.
      value: ({ study_time }) =>
        formatMinutesDuration(average(study_time.total_focus_seconds, study_time.active_days)),
    },
    {
      label: '平均每词',
      value({ study_time }) {
        const seconds = average(study_time.total_focus_seconds, study_time.total_words_learned)
        // Without an average a dash is shown, as 0 would claim that words take no time. 80 seconds
        // read 1 分 20 秒.
        return seconds === null ? '—' : formatDurationParts(seconds)
      },
    },
    { label: '单次最长', value: ({ overview }) => formatMinutesDuration(overview.longest_session_seconds) },
    { label: '活跃天数', value: ({ study_time }) => days(study_time.active_days) },
  ],
}
