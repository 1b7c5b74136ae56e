/*
 * Shows study time over a chosen window of days, with tabs to switch the window. The parent holds
 * the choice: days comes in, and a picked tab goes out through onDaysChange. The window's total in
 * seconds decides what the panel holds: a skeleton while there are no trends, a message when the
 * total is 0, otherwise the lazily loaded chart. The same total feeds the status line for screen
 * readers.
 */
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { ChartBarIcon } from '@/ui/kit/icons/icons'
import { Lazy } from '@/ui/kit/surfaces/lazy-view'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/kit/tabs/tabs'
import { ChartPlaceholder } from './ChartPlaceholder'
import { studyTimeColors } from './duration-charts'
import { EmptyMainChart } from './EmptyMainChart'
import { lazyTrendsChart } from './lazy-charts'
import { MainChartPlace } from './MainChartPlace'
import { TREND_WINDOWS, type TrendWindow, trendWindowSeries } from './trends-model'

interface TrendSectionProps {
  /** Missing while the snapshot is read. */
  readonly trends: DataCenterSnapshot['trends'] | undefined
  readonly days: TrendWindow
  /**
   * Picking a tab only calls this; nothing changes on screen until the parent passes the new
   * window back in as days.
   */
  readonly onDaysChange: (days: TrendWindow) => void
}

/** How much time the learner has studied lately, day by day. */
export function TrendSection({ trends, days, onDaysChange }: TrendSectionProps) {
  // Undefined while trends are missing and 0 when the window holds no study. The two must stay
  // apart: 0 brings the empty message, undefined the skeleton and a silent status line.
  const seconds = trends && totalSeconds(trends, days)
  return (
    <Tabs
      value={days}
      onValueChange={onDaysChange}
      render={<section aria-labelledby="trend-title" />}
      className="gap-4"
    >
      <header className="flex items-center gap-4">
        <SectionTitle id="trend-title" className="me-auto">
          学习时长趋势
        </SectionTitle>
        {!!seconds && <Legend />}
        <TabsList size="sm" aria-label="趋势时间窗口">
          {TREND_WINDOWS.map((window) => (
            <TabsTrigger key={window} value={window}>
              {window}天
            </TabsTrigger>
          ))}
        </TabsList>
      </header>
      <TabsContent value={days} tabIndex={-1}>
        {seconds === 0 ? (
          <EmptyMainChart
            icon={ChartBarIcon}
            title="还没有足够的学习记录"
            description="学习几天后，这里会显示你的时长变化。"
          />
        ) : (
          <MainChartPlace>
            {trends ? (
              <Lazy
                view={lazyTrendsChart}
                props={{ days, trends }}
                fallback={<ChartPlaceholder label="学习时长趋势加载中" className="h-full" />}
              />
            ) : (
              <Skeleton className="h-full" />
            )}
          </MainChartPlace>
        )}
      </TabsContent>
      <p role="status" className="sr-only">
        {seconds !== undefined && `最近${days}天，共学习${formatMinutesDuration(seconds)}`}
      </p>
    </Tabs>
  )
}

/**
 * Adds up only the days that trendWindowSeries picks for the window. Days of 600, 1200 and 0
 * seconds give 1800; an empty series gives 0, the starting value.
 */
function totalSeconds(trends: DataCenterSnapshot['trends'], days: TrendWindow): number {
  return trendWindowSeries(trends, days).reduce((sum, day) => sum + day.focus_time_seconds, 0)
}

/**
 * Takes its colours from studyTimeColors, as the bars in TrendsChart do, so key and bars change
 * together. It is left out while the total is missing or 0, since there are no bars to explain
 * then.
 */
function Legend() {
  return (
    <ul className="flex gap-4 text-caption text-muted-foreground">
      {[
        { label: '最近一次学习', color: studyTimeColors.latest },
        { label: '更早', color: studyTimeColors.prior },
      ].map(({ label, color }) => (
        <li key={label} className="flex items-center gap-1.5">
          <span className="size-2.5 rounded-[2px]" style={{ backgroundColor: color }} />
          {label}
        </li>
      ))}
    </ul>
  )
}
