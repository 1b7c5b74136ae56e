/*
 * Draws the learning insights as two columns, words on one side and time on the other. The loaded
 * view maps the snapshot to rows, and the skeleton puts waiting rows under the same titles. Both
 * go through the same column layout, so heading, order and surfaces stay the same when the data
 * arrives.
 */
import type { ReactNode } from 'react'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatCount } from '@/ui/core/phrases/numbers'
import { listContainerSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { Insight } from './Insight'
import { InsightDefinitions } from './InsightDefinitions'
import { insightTitles } from './insight-titles'
import { LinkedInsight } from './LinkedInsight'
import { StudyTimeChangeInsight } from './StudyTimeChangeInsight'
import { TimeOfDayInsight } from './TimeOfDayInsight'

interface DataCenterInsightsProps {
  /**
   * Has to be a snapshot already read; while there is none, the caller draws the skeleton instead.
   */
  readonly snapshot: DataCenterSnapshot
}

/** What the figures say about the learner's words and time. */
export function DataCenterInsights({ snapshot }: DataCenterInsightsProps) {
  // The change in study time needs both `study_time` and `trends`; the other three insights come
  // from `efficiency` alone.
  const { study_time, trends, efficiency } = snapshot
  // Roots and stubborn words are brought into one entry shape for the same component. A root
  // carries its own `root_type`, while a stubborn word is always of type 'word'. A root with 3
  // remembered words reads '关联 3 个词'. The spoken name says what opening the entry does, which the
  // bare spelling would not tell a screen reader.
  return (
    <InsightColumns
      words={
        <>
          <LinkedInsight
            title={insightTitles.roots}
            entries={efficiency.root_leverage.map((root) => ({
              id: root.root_id,
              type: root.root_type,
              spelling: root.spelling,
              count: `关联 ${formatCount(root.remembered_word_count)} 个词`,
              spokenName: `查看词根 ${root.spelling} 详情`,
            }))}
            emptySummary="还没有认识满 3 个词的词根"
            emptyNote="同一词根下认识 3 个词后，它会出现在这里"
          />
          <LinkedInsight
            title={insightTitles.stubborn}
            entries={efficiency.stubborn_words.map((word) => ({
              id: word.content_id,
              type: 'word',
              spelling: word.spelling,
              count: `不认识 ${formatCount(word.unknown_count)} 次`,
              spokenName: `查看顽固词 ${word.spelling} 详情`,
            }))}
            emptySummary="还没有顽固词"
            emptyNote="被判为不认识 2 次以上的词会出现在这里"
          />
        </>
      }
      time={
        <>
          <StudyTimeChangeInsight study_time={study_time} trends={trends} />
          <TimeOfDayInsight buckets={efficiency.time_buckets} />
        </>
      }
    />
  )
}

/**
 * One element can stand in all four rows, since React elements are never changed once made.
 */
const waiting = <SkeletonInline sample="比上一次多 12 分钟" />

/** The same while the snapshot is read. */
export function DataCenterInsightsSkeleton() {
  // Titles and their order have to match the loaded view, or rows would change places when the
  // snapshot arrives.
  return (
    <InsightColumns
      words={
        <>
          <Insight title={insightTitles.roots} summary={waiting} />
          <Insight title={insightTitles.stubborn} summary={waiting} />
        </>
      }
      time={
        <>
          <Insight title={insightTitles.change} summary={waiting} />
          <Insight title={insightTitles.timeOfDay} summary={waiting} />
        </>
      }
    />
  )
}

interface InsightColumnsProps {
  /**
   * Rows are passed in a fragment, which adds no element of its own, so that they become direct
   * children of the column.
   */
  readonly words: ReactNode
  readonly time: ReactNode
}

function InsightColumns({ words, time }: InsightColumnsProps) {
  // `divide-y` draws its lines between direct children only; a wrapper around the rows would make
  // the lines disappear.
  const columnClass = `${listContainerSurfaceClass} divide-y`
  return (
    <section aria-labelledby="insights-title" className="flex flex-col gap-4">
      <header className="flex items-center gap-1">
        <SectionTitle id="insights-title">学习洞察</SectionTitle>
        <InsightDefinitions />
      </header>
      {/* Each column is as high as what stands open in it, so that one never moves the other. */}
      <div className="grid grid-cols-2 items-start gap-4">
        <div className={columnClass}>{words}</div>
        <div className={columnClass}>{time}</div>
      </div>
    </section>
  )
}
