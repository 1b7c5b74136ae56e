/*
 * Turns the time buckets of a snapshot into a short summary, a note and one row for each part of
 * the day. The seconds are first put in the order of `TIME_BUCKETS`; the total, the fullest part
 * and the percentages all follow from that list. Recall only adds to the wording and never changes
 * the rows.
 */
import { type DataCenterSnapshot, TIME_BUCKETS, type TimeBucket } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { formatCount, formatZhPercent, progressPercent } from '@/ui/core/phrases/numbers'
import { timeBucketLabel } from './time-buckets'

type TimeBuckets = DataCenterSnapshot['efficiency']['time_buckets']

interface TimeOfDayRow {
  readonly bucket: TimeBucket
  readonly seconds: number
  /** Of the part of the day with the most study. */
  readonly percent: number
}

export interface TimeOfDay {
  readonly summary: string
  readonly rows: readonly TimeOfDayRow[]
  readonly top: TimeBucket
  readonly note: string
}

/** When the learner studies, and when they remember best; null before any study. */
export function timeOfDay({ distribution, best_recall_time_bucket: recall }: TimeBuckets): TimeOfDay | null {
  // A bucket without an entry counts as 0 seconds, and an entry outside `TIME_BUCKETS` is left out
  // of the total too. `sample_count` is read as seconds here, but as a number of judgements in
  // `recall`.
  const times = TIME_BUCKETS.map((bucket) => ({
    bucket,
    seconds: distribution.find((entry) => entry.bucket === bucket)?.sample_count ?? 0,
  }))
  const total = times.reduce((sum, { seconds }) => sum + seconds, 0)
  if (total === 0) return null

  // The strict comparison keeps the earlier of two equals.
  const top = times.reduce((most, time) => (time.seconds > most.seconds ? time : most))
  const rows = times.map((time) => ({ ...time, percent: progressPercent(time.seconds, top.seconds) }))
  const place = { rows, top: top.bucket }
  const usual = `常在${timeBucketLabel(top.bucket)}学`
  const studied = `累计专注 ${formatMinutesDuration(total)}`
  if (!recall.available || !recall.bucket || recall.recall_rate === null) {
    return { ...place, summary: `${usual}习`, note: studied }
  }
  return {
    ...place,
    summary:
      recall.bucket === top.bucket ? `${usual}习` : `${usual} · ${timeBucketLabel(recall.bucket)}回忆率最高`,
    note: `${studied}，回忆率 ${formatZhPercent(recall.recall_rate)}，基于 ${formatCount(recall.sample_count)} 次判断。`,
  }
}
