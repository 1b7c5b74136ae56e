import type { ReactNode } from 'react'
import { AsidePanelStateBlock } from '@/ui/word/asides/aside-states'
import { ContentAside } from '@/ui/word/asides/ContentAside'
import { ContentAsideStack } from '@/ui/word/asides/ContentAsideStack'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import type { RenderBlocked } from '@/ui/word/detail/blocked-renderer'
import { RootAnalysisPanel } from '@/ui/word/sentences/RootAnalysisPanel'
import { SentenceZone } from '@/ui/word/sentences/SentenceZone'
import { RootCandidateTabsSkeleton, SentenceZoneTabsSkeleton } from '@/ui/word/sentences/title-skeletons'

interface InspectorSection {
  readonly expanded: boolean
  readonly onExpandedChange: (expanded: boolean) => void
}

interface RecapInspectorProps {
  /** The selected word. The sections keep the heights that the learner gave them as long as it stays. */
  readonly contentKey: string
  /** What is shown of it; the sections fade when that changes. */
  readonly surfaceKey: string
  readonly word: WordDetailRecord | undefined
  readonly loading: boolean
  readonly error?: unknown
  readonly bookId: string | undefined
  readonly onRetry?: () => unknown
  readonly onRetrySentenceZone?: () => void
  readonly isRetryingSentenceZone?: boolean
  readonly renderSentenceZoneBlocked?: RenderBlocked
  /** A section that isn't given isn't drawn. */
  readonly root?: InspectorSection | undefined
  readonly sentences?: InspectorSection | undefined
}

/** What a word is made of, and below it the sentences that it stands in. */
export function RecapInspector(props: RecapInspectorProps) {
  const { contentKey, word, bookId, root, sentences } = props
  return (
    <ContentAsideStack
      contentKey={contentKey}
      handleLabel="调整词根词缀分析与句子区高度"
      topCollapsed={root?.expanded === false}
      bottomCollapsed={sentences?.expanded === false}
      top={
        root && (
          <Section
            {...props}
            title="词根词缀分析"
            titleSkeleton={<RootCandidateTabsSkeleton />}
            section={root}
          >
            {word && <RootAnalysisPanel word={word} bookId={bookId} />}
          </Section>
        )
      }
      bottom={
        sentences && (
          <Section {...props} title="句子区" titleSkeleton={<SentenceZoneTabsSkeleton />} section={sentences}>
            {word && (
              <SentenceZone
                word={word}
                onRetrySentenceZone={props.onRetrySentenceZone}
                isRetryingSentenceZone={props.isRetryingSentenceZone ?? false}
                renderSentenceZoneBlocked={props.renderSentenceZoneBlocked}
              />
            )}
          </Section>
        )
      }
    />
  )
}

interface SectionProps extends Pick<RecapInspectorProps, 'surfaceKey' | 'loading' | 'error' | 'onRetry'> {
  readonly title: string
  readonly titleSkeleton: ReactNode
  readonly section: InspectorSection
  /** Nothing while there is no word. */
  readonly children: ReactNode
}

function Section({
  title,
  titleSkeleton,
  section,
  surfaceKey,
  loading,
  error,
  onRetry,
  children,
}: SectionProps) {
  return (
    <ContentAside
      title={title}
      titleContent={loading && !children && titleSkeleton}
      density="compact"
      surface={{ kind: 'workspace', contentKey: surfaceKey }}
      collapse={{ open: section.expanded, onOpenChange: section.onExpandedChange }}
    >
      {children ?? (
        <AsidePanelStateBlock
          title={title}
          emptyText="选中一个词后显示"
          isLoading={loading}
          error={error}
          // Without the word itself, its sentences alone would be of no use.
          onRetry={onRetry}
        />
      )}
    </ContentAside>
  )
}
