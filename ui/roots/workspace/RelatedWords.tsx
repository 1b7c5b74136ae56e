import type { Ref } from 'react'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { blockedStateOrForbidden } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { BooksIcon, CursorClickIcon } from '@/ui/kit/icons/icons'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { WordCardDetails } from '@/ui/word/canvas/WordCardDetails'
import { WordCard } from '@/ui/word/card/WordCard'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { useWordContent } from '@/ui/word/content/use-word-content'
import { outlineWord } from '@/ui/word/content/word-outline'
import { WordSectionsToc } from '@/ui/word/side-panel/WordSectionsToc'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import type { InspectorWord } from './inspector-word'

export interface RelatedWordsProps {
  readonly externalSelectedWord: InspectorWord | null
  readonly onClose: () => void
  readonly currentBookId: string | null | undefined
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

/** Everything about the word that the learner picked in a root's family. */
export function RelatedWords({ externalSelectedWord, currentBookId, ...rest }: RelatedWordsProps) {
  if (!externalSelectedWord) return <Empty fill icon={CursorClickIcon} title="从中栏选择一个关联词" />
  if (!currentBookId) return <BookRequired />
  return <PickedWord picked={externalSelectedWord} bookId={currentBookId} {...rest} />
}

function BookRequired() {
  const state = blockedStateOrForbidden('CONTENT_BOOK_REQUIRED')
  const selectBook = () => useBookSelectionStore.getState().setStageOpen(true)
  return (
    <Empty
      fill
      icon={BooksIcon}
      title={state.title}
      action={
        <>
          <p className="text-muted-foreground">{state.description}</p>
          <Button variant="outline" onClick={selectBook}>
            {bookSelectionCopy.select}
          </Button>
        </>
      }
    />
  )
}

interface PickedWordProps extends Pick<RelatedWordsProps, 'onClose' | 'audioControllerRef'> {
  readonly picked: InspectorWord
  readonly bookId: string
}

function PickedWord({ picked, bookId, onClose, audioControllerRef }: PickedWordProps) {
  const { contentSource, ...summary } = picked
  const content = useWordContent(picked.id, { bookId, source: contentSource, sentenceProjection: 'full' })
  const word = content.word ?? outlineWord({ ...summary, markup_links: [...summary.markup_links] })
  const isAwaited = !content.word && content.isLoading
  const bookmark = useVocabularyToggle({
    targetType: 'word',
    contentId: word.id,
    vocabularyId: word.vocabulary_id,
    label: word.spelling,
    sourceBookId: bookId,
    contentSource,
  })
  const card: WordCardContext = {
    word,
    hasJudged: true,
    detailsRevealed: true,
    autoPlayScene: 'root-detail',
    mode: 'study',
    density: 'compact',
    detailScene: 'static-main',
    audioResolved: Boolean(word.audio_url) || !content.isLoading,
    audioControllerRef,
    onRetryFrequencies: content.retryFrequencies,
    onRetryCollocations: content.retryCollocations,
    isRetryingFrequencies: content.isRetryingFrequencies,
    isRetryingCollocations: content.isRetryingCollocations,
    renderSentenceZoneBlocked: renderBlockedStateFallback,
  }
  return (
    <div data-shortcut-scope="native" className="h-full">
      <WordSidePanel
        // A word asked for by its spelling stays the same when its id is known.
        entityId={picked.id}
        insetRole="panel"
        title={word.spelling}
        ariaLabel={word.spelling}
        contentTestId="word-inspector-content"
        close={{ label: '关闭关联词详情', onClose }}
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
        favoriteKey={content.word !== undefined}
        contentSource={contentSource}
        note={{ kind: 'word', entityId: word.id, entityLabel: word.spelling, sourceBookId: bookId }}
      >
        {isAwaited ? (
          <WordCardBodySkeleton />
        ) : (
          <>
            {Boolean(content.error) &&
              renderBlockedStateFallback(
                content.error,
                <InlineFeedback
                  message="单词详情加载失败，已显示当前摘要。"
                  onAction={content.refetch}
                  actionPending={content.isFetching}
                />,
              )}
            {/* The word that leaves keeps its card until it is gone. */}
            <WordCard value={card}>
              <WordCardDetails />
            </WordCard>
          </>
        )}
      </WordSidePanel>
    </div>
  )
}
