/*
 * Lays out the data center's key figures, the heatmap or the trends, and the insights, one below
 * the other. The dimension picks between heatmap and trends, and also goes to the key figures. An
 * undefined snapshot is passed on to the sections, while the insights are swapped for their
 * skeleton.
 */
import { useRef, useState } from 'react'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { DataCenterInsights, DataCenterInsightsSkeleton } from './DataCenterInsights'
import type { DataCenterDimension } from './data-center-search'
import { HeatmapSection } from './HeatmapSection'
import type { HeatmapMode } from './heatmap-modes'
import { KeyFigures } from './KeyFigures'
import { useIdleCharts } from './lazy-charts'
import { TrendSection } from './TrendSection'
import type { TrendWindow } from './trends-model'

interface DataCenterBlocksProps {
  readonly dimension: DataCenterDimension
  /** Placeholders of the same shape stand for one that is still being read. */
  readonly snapshot: DataCenterSnapshot | undefined
}

export function DataCenterBlocks({ dimension, snapshot }: DataCenterBlocksProps) {
  // The choices for both charts are kept up here because only one of the sections is drawn at a
  // time: state inside a section would be lost when the dimension changes.
  const [heatmapMode, setHeatmapMode] = useState<HeatmapMode>('day')
  // Goes to true once and never back, so a heatmap drawn again after a look at the trends is told
  // that it has entered before.
  const [hasHeatmapEntered, setHeatmapEntered] = useState(false)
  const [trendDays, setTrendDays] = useState<TrendWindow>('7')
  const blocksRef = useRef<HTMLDivElement>(null)
  // The flag turns true only when there is a snapshot to draw.
  useIdleCharts(blocksRef, snapshot !== undefined)
  return (
    <div ref={blocksRef} className="flex flex-col gap-10">
      <Reveal delayStep={2}>
        <KeyFigures dimension={dimension} snapshot={snapshot} />
      </Reveal>
      <Reveal delayStep={3} className="relative">
        <FadePresence contentKey={dimension}>
          {dimension === 'words' ? (
            <HeatmapSection
              days={snapshot?.heatmap.days}
              mode={heatmapMode}
              onModeChange={setHeatmapMode}
              hasEntered={hasHeatmapEntered}
              onEntered={() => setHeatmapEntered(true)}
            />
          ) : (
            <TrendSection trends={snapshot?.trends} days={trendDays} onDaysChange={setTrendDays} />
          )}
        </FadePresence>
      </Reveal>
      <Reveal delayStep={4}>
        {snapshot ? <DataCenterInsights snapshot={snapshot} /> : <DataCenterInsightsSkeleton />}
      </Reveal>
    </div>
  )
}
