/*
 * Frames the heatmap with its title, legend and mode tabs, and decides what stands below them. The
 * days are arranged first, and the result leads to one of three views: a skeleton while there is
 * none, an invitation to study when no day has words or leave, or the heatmap itself. The mode and
 * the state of the entrance belong to the parent and are only passed through; the announcement for
 * screen readers is kept here.
 */
import { Link } from '@tanstack/react-router'
import { useMemo, useState } from 'react'
import type { HeatmapDay } from '@/shared/contracts/books/data-center'
import { buttonVariantClasses } from '@/ui/kit/buttons/button-variants'
import { CalendarIcon } from '@/ui/kit/icons/icons'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/kit/tabs/tabs'
import { EmptyMainChart } from './EmptyMainChart'
import { Heatmap } from './Heatmap'
import { arrangeHeatmapDays } from './heatmap-days'
import { heatmapLevelClasses } from './heatmap-levels'
import { HEATMAP_MODES, type HeatmapMode } from './heatmap-modes'
import { MainChartPlace } from './MainChartPlace'

interface HeatmapSectionProps {
  /** Missing as long as they are being read. */
  readonly days: readonly HeatmapDay[] | undefined
  /**
   * The tabs are controlled, so a choice shows only once the parent hands the new mode back.
   */
  readonly mode: HeatmapMode
  readonly onModeChange: (mode: HeatmapMode) => void
  readonly hasEntered: boolean
  readonly onEntered: () => void
}

export function HeatmapSection({ days, mode, onModeChange, hasEntered, onEntered }: HeatmapSectionProps) {
  // Missing days stay undefined, which keeps loading apart from empty. The memo also keeps the
  // same object when only the mode changes, so the heatmap needn't work out its wave again.
  const arranged = useMemo(() => days && arrangeHeatmapDays(days), [days])
  const hasWords = arranged?.cells.some((cell) => cell.words > 0) ?? false
  // Leave alone is enough to draw the heatmap: no words and one day of leave give a grid, but no
  // legend, as that needs words.
  const isEmpty = arranged !== undefined && !hasWords && !arranged.cells.some((cell) => cell.leave)
  // Empty until the first switch, so the status region is already in the page when its text
  // changes and has nothing to say before.
  const [news, setNews] = useState('')
  const changeMode = (chosen: HeatmapMode) => {
    onModeChange(chosen)
    setNews(`已切换为${HEATMAP_MODES.find((known) => known.mode === chosen)?.label}统计`)
  }
  return (
    <section aria-labelledby="heatmap-title">
      <Tabs value={mode} onValueChange={changeMode} className="gap-4">
        <div className="flex items-center gap-4">
          <SectionTitle id="heatmap-title" className="me-auto">
            学习热力图
          </SectionTitle>
          {hasWords && <Legend mode={mode} />}
          <TabsList aria-label="热力图统计维度" size="sm">
            {HEATMAP_MODES.map((known) => (
              <TabsTrigger key={known.mode} value={known.mode}>
                {known.label}
              </TabsTrigger>
            ))}
          </TabsList>
        </div>
        <TabsContent value={mode} tabIndex={-1}>
          {!arranged && (
            <MainChartPlace>
              <Skeleton className="h-full" />
            </MainChartPlace>
          )}
          {isEmpty && <NothingStudied />}
          {arranged && !isEmpty && (
            <Heatmap days={arranged} mode={mode} hasEntered={hasEntered} onEntered={onEntered} />
          )}
        </TabsContent>
      </Tabs>
      <p role="status" className="sr-only">
        {news}
      </p>
    </section>
  )
}

function Legend({ mode }: { readonly mode: HeatmapMode }) {
  // The colours alone say nothing to a screen reader, so the row is one image whose name includes
  // this measure.
  const measure = HEATMAP_MODES.find((known) => known.mode === mode)?.measure
  return (
    <div role="img" aria-label={`色块从左到右代表${measure}单词量由少到多`} className="flex gap-1">
      {heatmapLevelClasses.map((colour) => (
        <span key={colour} className={`size-2.5 rounded-[2px] ${colour}`} />
      ))}
    </div>
  )
}

function NothingStudied() {
  return (
    <EmptyMainChart
      icon={CalendarIcon}
      title="还没有学习记录"
      action={
        <Link to="/dashboard" className={buttonVariantClasses({ variant: 'outline' })}>
          去学第一批词
        </Link>
      }
    />
  )
}
