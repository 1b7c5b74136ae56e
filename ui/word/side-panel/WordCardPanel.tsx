import type { WordDetail } from '@/shared/contracts/content/word-detail'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import { WordCard } from '@/ui/word/card/WordCard'
import { WordCardBody } from '@/ui/word/card/WordCardBody'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { useWordContent } from '@/ui/word/content/use-word-content'
import type { NotebookSource } from '@/ui/word/notebook/notebook-target'
import { WordSectionsToc } from './WordSectionsToc'
import { WordSidePanel, type WordSidePanelProps } from './WordSidePanel'

interface WordCardPanelProps
  extends Pick<WordSidePanelProps, 'close' | 'contentTestId'>,
    Pick<WordCardContext, 'autoPlayScene' | 'density' | 'audioControllerRef'> {
  /** The word as far as the screen knows it. */
  readonly outline: WordDetail
  /** The outline can be read in place of details that fail. */
  readonly outlineServes?: boolean
  readonly failureMessage: string
  /** Where the learner met the word, and the book to read it in. */
  readonly origin: NotebookSource
  /** The word's notebook entry, where the screen knows it before the word has come. */
  readonly entryId?: string
}

/** Everything about one word, to read beside the list in which it was picked. */
export function WordCardPanel({
  outline,
  outlineServes = false,
  failureMessage,
  origin,
  entryId,
  close,
  contentTestId,
  ...cardProps
}: WordCardPanelProps) {
  const { contentSource, sourceBookId, sourceDayNumber } = origin
  const content = useWordContent(outline.id, {
    bookId: sourceBookId,
    source: contentSource,
    sentenceProjection: 'full',
  })
  const word = content.word ?? outline
  const isAwaited = !content.word && content.isLoading
  const bookmark = useVocabularyToggle({
    ...origin,
    targetType: 'word',
    contentId: word.id,
    vocabularyId: entryId ?? word.vocabulary_id,
    label: word.spelling,
  })
  const showLearnedRootHint = useLocalPreferencesStore((state) => state.learning.show_learned_root_hint)
  const card: WordCardContext = {
    ...cardProps,
    word,
    hasJudged: true,
    detailsRevealed: true,
    mode: 'study',
    detailScene: 'static-main',
    // An outline doesn't tell whether the word has a sound.
    audioResolved: Boolean(word.audio_url) || content.isSuccess,
    onRetryFrequencies: content.retryFrequencies,
    onRetryCollocations: content.retryCollocations,
    isRetryingFrequencies: content.isRetryingFrequencies,
    isRetryingCollocations: content.isRetryingCollocations,
    renderSentenceZoneBlocked: renderBlockedStateFallback,
  }
  return (
    <WordSidePanel
      // A word asked for by its spelling stays the same when its id is known.
      entityId={outline.id}
      insetRole="panel"
      title={word.spelling}
      ariaLabel={word.spelling}
      contentTestId={contentTestId}
      close={close}
      leading={
        isAwaited ? (
          <WordCardSkeleton />
        ) : (
          <WordCard value={card}>
            <WordCardHeader showTopic={false} />
          </WordCard>
        )
      }
      scrollOverlay={<WordSectionsToc word={word} />}
      bookmark={{
        isFavorite: bookmark.isFavorite,
        isPending: bookmark.isPending || content.isLoading,
        onToggle: bookmark.toggle,
      }}
      favoriteKey={entryId !== undefined || content.word !== undefined}
      contentSource={contentSource}
      note={{
        kind: 'word',
        entityId: word.id,
        entityLabel: word.spelling,
        sourceBookId,
        sourceDayNumber,
      }}
    >
      {isAwaited ? (
        <WordCardBodySkeleton />
      ) : (
        <>
          {Boolean(content.error) &&
            renderBlockedStateFallback(
              content.error,
              <InlineFeedback
                message={failureMessage}
                onAction={content.refetch}
                actionPending={content.isFetching}
              />,
            )}
          {(content.word || outlineServes) && (
            // The word that leaves keeps its card until it is gone.
            <WordCard value={card}>
              <WordCardBody showEtymology showLearnedRootHint={showLearnedRootHint} />
            </WordCard>
          )}
        </>
      )}
    </WordSidePanel>
  )
}
