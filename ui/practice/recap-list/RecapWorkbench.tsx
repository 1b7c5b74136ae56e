/*
 * Lays out a recap in columns: the list handed in, the word in the middle, and an inspector that
 * can be opened beside it. The content of the word is read once here and feeds both the middle and
 * the inspector, so the two show the same state of loading. One inspector state drives the visible
 * column, its toggle and its sections. While words are ticked, the reading columns fade and stop
 * reacting, but stay mounted.
 */
import { type ReactNode, type RefObject, useRef } from 'react'
import { useActiveBook } from '@/ui/core/books/books-query'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { AuxColumnMotion } from '@/ui/kit/columns/AuxColumnMotion'
import { WorkbenchColumnGroup } from '@/ui/kit/columns/WorkbenchColumnGroup'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { ChainContextBookProvider, ExampleScopeBookProvider } from '@/ui/word/links/reading-contexts'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { RecapInspector } from './RecapInspector'
import { RecapWordDetail } from './RecapWordDetail'
import { useRecapInspector } from './use-recap-inspector'

interface RecapWorkbenchProps {
  /** The sound of the shown word. */
  readonly audioControllerRef: RefObject<AudioButtonHandle | null>
  /** The list. */
  readonly sidebar: ReactNode
  /**
   * Without an id the reading key has no action and the inspector is keyed as `none`.
   */
  readonly wordId: string | undefined
  /**
   * Comes with the list, so the detail has a spelling before the content is there.
   */
  readonly wordSpelling: string | undefined
  /**
   * Wins over the active book, both for reading the content and for the links and examples below.
   */
  readonly sourceBookId: string | undefined
  readonly sourceDayNumber: number | undefined
  /** While words are ticked, there is nothing to read. */
  readonly selectionActive?: boolean
  /**
   * Turns off just the reading key; the detail gets its audio ref all the same.
   */
  readonly readEnabled?: boolean
}

/** The words to look back on, the selected one, and what helps to remember it. */
export function RecapWorkbench({
  audioControllerRef,
  sidebar,
  wordId,
  wordSpelling,
  sourceBookId,
  sourceDayNumber,
  selectionActive = false,
  readEnabled = true,
}: RecapWorkbenchProps) {
  const activeBook = useActiveBook()
  // Stays undefined while neither a source book nor the active one is known.
  const bookId = sourceBookId ?? activeBook.data?.id
  const content = useWordCardDetail(wordId, bookId, { level: 'complete', sentenceProjection: 'full' })
  const showLearnedRootHint = useLocalPreferencesStore((state) => state.learning.show_learned_root_hint)

  // Has to be the element around all columns, as both the inspector and the word keys work on it.
  const workspaceRef = useRef<HTMLDivElement>(null)
  const inspector = useRecapInspector(workspaceRef)
  const { owner } = usePlaybackOwner()
  // Each press issues an intent of its own. With no audio button mounted the ref is null and
  // nothing is played.
  const readAloud = () => void audioControllerRef.current?.play(issuePlaybackIntent(owner, 'manual'))
  useWordCapabilities(workspaceRef, { read: wordId && readEnabled ? readAloud : undefined })

  // Only the look of resting. What stops the input is `contentInert` for the detail and `inert`
  // for the aside.
  const restingClass = mergeClassNames(
    'h-full transition-opacity motion-fade',
    selectionActive && 'opacity-50',
  )
  const detail = (
    <Reveal delayStep={1} className="h-full">
      <div className={mergeClassNames('workspace-panel', restingClass)} data-shortcut-scope="native">
        <RecapWordDetail
          audioControllerRef={audioControllerRef}
          wordId={wordId}
          wordContent={content}
          wordSpelling={wordSpelling}
          sourceBookId={sourceBookId}
          sourceDayNumber={sourceDayNumber}
          rightVisible={inspector.isOpen}
          onToggleRightColumn={inspector.toggle}
          showLearnedRootHint={showLearnedRootHint}
          contentInert={selectionActive}
        />
      </div>
    </Reveal>
  )
  // Changes with what can be drawn, while `contentKey` changes with the chosen word alone. For a
  // word `w1` it goes from `loading:w1` to the id of the content once that is there; with no word
  // chosen and nothing loading it is `empty:none`.
  const surfaceKey = content.word?.id ?? `${content.isLoading ? 'loading' : 'empty'}:${wordId ?? 'none'}`
  const aux = (
    <AuxColumnMotion className="h-full min-w-48">
      <aside aria-label="复盘辅助栏" inert={selectionActive} className={restingClass}>
        <RecapInspector
          contentKey={wordId ?? 'none'}
          surfaceKey={surfaceKey}
          word={content.word}
          loading={content.isLoading}
          error={content.error}
          bookId={bookId}
          onRetry={content.refetch}
          onRetrySentenceZone={content.retrySentenceZone}
          isRetryingSentenceZone={content.isRetryingSentenceZone}
          renderSentenceZoneBlocked={renderBlockedStateFallback}
          {...inspector.sections}
        />
      </aside>
    </AuxColumnMotion>
  )
  // Both providers get the same `bookId` that the content was read with, so links and examples in
  // either column stay within that book.
  return (
    <ChainContextBookProvider bookId={bookId}>
      <ExampleScopeBookProvider bookId={bookId}>
        <WorkspacePanels ref={workspaceRef} data-testid="recap-workspace">
          <WorkbenchColumnGroup
            workbench="recap"
            auxVisible={inspector.isOpen}
            columns={[
              {
                id: 'recap-browser-panel',
                content: <Reveal className="h-full">{sidebar}</Reveal>,
                handleLabel: '调整词表栏宽度',
              },
              { id: 'recap-detail-panel', content: detail },
            ]}
            aux={{ id: 'recap-inspector-panel', content: aux, handleLabel: '调整辅助栏宽度' }}
          />
        </WorkspacePanels>
      </ExampleScopeBookProvider>
    </ChainContextBookProvider>
  )
}
