/*
 * Tells how study time has changed: in the line itself against the last time, and once opened also
 * with a chart, a daily average and the change against last week. The changes and points are
 * worked out by the study-rhythm functions and only laid out here. Each change goes through
 * ChangeText, so arrow and colour follow the same rule in the summary and in the details.
 */
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatRoundedMinutes } from '@/ui/core/phrases/durations'
import { TrendDownIcon, TrendUpIcon } from '@/ui/kit/icons/icons'
import { Lazy } from '@/ui/kit/surfaces/lazy-view'
import { ChartPlaceholder } from './ChartPlaceholder'
import { Insight } from './Insight'
import { insightTitles } from './insight-titles'
import { lazyRhythmChart } from './lazy-charts'
import {
  averageSeconds,
  changeSinceLastTime,
  changeSinceLastWeek,
  rhythmPoints,
  type StudyTimeChange,
} from './study-rhythm'

type StudyTimeChangeInsightProps = Pick<DataCenterSnapshot, 'study_time' | 'trends'>

export function StudyTimeChangeInsight({ study_time, trends }: StudyTimeChangeInsightProps) {
  const sinceLastTime = changeSinceLastTime(study_time.recent_study_days)
  // With nothing to compare there are no children either, so this line can't be opened.
  if (!sinceLastTime) {
    return <Insight title={insightTitles.change} summary="再学一天，这里会显示你的时长变化。" />
  }
  // The chart and the average share these points and so speak of the same days.
  const points = rhythmPoints(study_time.recent_study_days)
  // The prefix needs a direction to go with it; without one the text stands alone.
  return (
    <Insight
      title={insightTitles.change}
      summary={
        <ChangeText change={sinceLastTime} prefix={sinceLastTime.direction ? '比上一次 ' : undefined} />
      }
    >
      <div className="flex flex-col gap-2 px-3 py-2.5 text-body">
        <Lazy
          view={lazyRhythmChart}
          props={{ points }}
          fallback={<ChartPlaceholder label="时长节奏图加载中" className="h-25" />}
        />
        <p>日均 {formatRoundedMinutes(averageSeconds(points))}</p>
        <dl className="grid grid-cols-2 gap-x-4">
          <Comparison label="比上一次" change={sinceLastTime} />
          <Comparison label="比上周" change={changeSinceLastWeek(trends.week_comparison)} />
        </dl>
      </div>
    </Insight>
  )
}

interface ChangeTextProps {
  readonly change: StudyTimeChange
  readonly prefix?: string | undefined
}

const directionIcons = { more: TrendUpIcon, less: TrendDownIcon } as const

function ChangeText({ change: { direction, text }, prefix }: ChangeTextProps) {
  // Without a direction there is neither icon nor colour. A decrease gets its icon but keeps the
  // colour around it.
  const Icon = direction && directionIcons[direction]
  return (
    <span className={direction === 'more' ? 'text-(--readable-success)' : undefined}>
      {Icon && <Icon className="me-1 inline size-icon-md align-[-0.2em]" />}
      {prefix}
      {text}
    </span>
  )
}

/**
 * Passes no prefix, because its label already names what is compared.
 */
function Comparison({ label, change }: { readonly label: string; readonly change: StudyTimeChange }) {
  return (
    <div>
      <dt className="text-caption text-muted-foreground">{label}</dt>
      <dd>
        <ChangeText change={change} />
      </dd>
    </div>
  )
}
