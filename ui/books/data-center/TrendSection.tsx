import { useState } from 'react'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { Late } from '@/ui/kit/surfaces/late-view'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { Tabs } from '@/ui/kit/tabs/Tabs'
import { TabsContent } from '@/ui/kit/tabs/TabsContent'
import { TabsList } from '@/ui/kit/tabs/TabsList'
import { TabsTrigger } from '@/ui/kit/tabs/TabsTrigger'
import { ChartPlaceholder } from './ChartPlaceholder'
import { lateTrendsChart } from './late-charts'
import { TREND_WINDOWS, type TrendWindow, trendWindowSeries } from './trends-model'

interface TrendSectionProps {
  /** Missing while the snapshot is read. */
  readonly trends?: DataCenterSnapshot['trends'] | undefined
}

const placeholder = <ChartPlaceholder label="学习时长趋势加载中" className="h-full" />

/** How much time the learner has studied lately, day by day. */
export function TrendSection({ trends }: TrendSectionProps) {
  const [days, setDays] = useState<TrendWindow>('7')
  return (
    <Tabs
      value={days}
      onValueChange={(value) => setDays(TREND_WINDOWS.find((window) => window === value) ?? '7')}
      render={<section />}
      className="gap-4"
    >
      <header className="flex items-center justify-between gap-4">
        <SectionTitle>学习时长趋势</SectionTitle>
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
          <Late view={lateTrendsChart} props={{ days, trends }} fallback={placeholder} />
        ) : (
          placeholder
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
