/*
 * Draws how study time is spread over parts of the day, one labelled bar for each bucket.
 * timeOfDay does the reckoning: it turns the snapshot's buckets into rows, the top bucket, a
 * summary and a note, and this component only lays them out. When it gives nothing back, the
 * insight keeps its title and asks the learner to study a few more days.
 */
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { Progress } from '@/ui/kit/feedback/Progress'
import { Insight } from './Insight'
import { insightTitles } from './insight-titles'
import { timeBucketLabel } from './time-buckets'
import { timeOfDay } from './time-of-day'

interface TimeOfDayInsightProps {
  readonly buckets: DataCenterSnapshot['efficiency']['time_buckets']
}

export function TimeOfDayInsight({ buckets }: TimeOfDayInsightProps) {
  const times = timeOfDay(buckets)
  // This return has to come before the markup, which reads rows, top and note from the result
  // unconditionally.
  if (!times) {
    return <Insight title={insightTitles.timeOfDay} summary="再学几天，这里会显示你的学习时段分布。" />
  }
  return (
    <Insight title={insightTitles.timeOfDay} summary={times.summary}>
      <div className="flex flex-col gap-3 px-3 py-2.5 text-body">
        <ul className="grid grid-cols-[auto_1fr_auto] items-center gap-x-3 gap-y-1.5">
          {times.rows.map(({ bucket, seconds, percent }) => (
            <li key={bucket} className="contents">
              <span>{timeBucketLabel(bucket)}</span>
              <Progress
                aria-hidden="true"
                value={percent}
                tone={bucket === times.top ? 'default' : 'subdued'}
              />
              <span className="text-end text-muted-foreground tabular-nums">
                {formatMinutesDuration(seconds)}
              </span>
            </li>
          ))}
        </ul>
        <p className="text-caption text-balance text-muted-foreground">{times.note}</p>
      </div>
    </Insight>
  )
}
