import { memo, type ReactNode, useState } from 'react'
import { pageContentWidthVar } from '@/ui/kit/page/content-width'
import { PageContentViewport } from '@/ui/kit/page/PageContentViewport'
import { useWidthFitChannel } from '@/ui/kit/page/use-width-fit-channel'
import { WidthFitProvider } from '@/ui/kit/page/WidthFitProvider'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { VocabularyStatsHeader } from './VocabularyStatsHeader'
import { VocabularyToolbar, type VocabularyToolbarProps } from './VocabularyToolbar'

// They stay as they are while the arrow keys go through the list.
const StatsHeader = memo(VocabularyStatsHeader)
const Toolbar = memo(VocabularyToolbar)

interface VocabularyMainColumnProps extends Pick<VocabularyToolbarProps, 'onDisplayModeChange'> {
  readonly notebook: VocabularyNotebook
  readonly list: ReactNode
}

/** The figures of the notebook, its tools and its list, as wide as the list needs. */
export function VocabularyMainColumn({ notebook, list, onDisplayModeChange }: VocabularyMainColumnProps) {
  const [comfortWidth, setComfortWidth] = useState(0)
  const fit = useWidthFitChannel(comfortWidth, pageContentWidthVar('medium'))
  return (
    <PageContentViewport width="wide" gutter="overlay" contentClassName="h-full pb-0">
      <WidthFitProvider fit={fit}>
        <div className="mx-auto flex h-full flex-col gap-4" style={fit.style}>
          <Reveal className="px-4">
            <section aria-label="生词本概览">
              <h1 className="sr-only">生词本</h1>
              <StatsHeader
                stats={notebook.stats}
                loading={notebook.statsLoading}
                error={notebook.statsError}
                onRetry={notebook.handleRetryStats}
              />
            </section>
          </Reveal>
          <Reveal delayStep={1} className="px-4">
            <Toolbar
              notebook={notebook}
              onDisplayModeChange={onDisplayModeChange}
              onComfortWidthChange={setComfortWidth}
            />
          </Reveal>
          <Reveal delayStep={2} className="min-h-0 flex-1">
            {list}
          </Reveal>
        </div>
      </WidthFitProvider>
    </PageContentViewport>
  )
}
