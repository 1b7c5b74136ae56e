import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { Late } from '@/ui/kit/surfaces/late-view'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { Tabs } from '@/ui/kit/tabs/Tabs'
import { TabsContent } from '@/ui/kit/tabs/TabsContent'
import { TabsList } from '@/ui/kit/tabs/TabsList'
import { TabsTrigger } from '@/ui/kit/tabs/TabsTrigger'
import { ChartPlaceholder } from './ChartPlaceholder'
import { lateTrendsChart } from './late-charts'
import { TREND_WINDOWS, type TrendWindow, trendWindowSeries } from './trends-model'

interface TrendSectionProps {
  /** Missing while the snapshot is read. */
  readonly trends: DataCenterSnapshot['trends'] | undefined
  readonly days: TrendWindow
  readonly onDaysChange: (days: TrendWindow) => void
}

/** How much time the learner has studied lately, day by day. */
export function TrendSection({ trends, days, onDaysChange }: TrendSectionProps) {
  return (
    <Tabs
      value={days}
      onValueChange={onDaysChange}
      render={<section aria-labelledby="trend-title" />}
      className="gap-4"
    >
      <header className="flex items-center justify-between gap-4">
        <SectionTitle id="trend-title">学习时长趋势</SectionTitle>
        <TabsList size="sm" aria-label="趋势时间窗口">
          {TREND_WINDOWS.map((window) => (
            <TabsTrigger key={window} value={window}>
              {window}天
            </TabsTrigger>
          ))}
        </TabsList>
      </header>
      <TabsContent value={days} tabIndex={-1} className="h-64 flex-none">
        {trends ? (
          <Late
            view={lateTrendsChart}
            props={{ days, trends }}
            fallback={<ChartPlaceholder label="学习时长趋势加载中" className="h-full" />}
          />
        ) : (
          <Skeleton className="h-full" />
        )}
      </TabsContent>
      <p role="status" className="sr-only">
        {trends && spokenTotal(trends, days)}
      </p>
    </Tabs>
  )
}

function spokenTotal(trends: DataCenterSnapshot['trends'], days: TrendWindow): string {
  const seconds = trendWindowSeries(trends, days).reduce((sum, day) => sum + day.focus_time_seconds, 0)
  return `最近${days}天，共学习${formatMinutesDuration(seconds)}`
}
