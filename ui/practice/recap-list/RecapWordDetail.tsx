/*
 * Shows the details of the selected word, or a prompt to pick one. The id is checked first, so the
 * component behind it can count on having one for its hooks. That component puts a header and a
 * body into the side panel, each in its own card context made by the same function. While the word
 * loads, skeletons stand in for both; a failure takes the place of the body only.
 */
import type { RefObject } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { CursorClickIcon } from '@/ui/kit/icons/icons'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { WordCard } from '@/ui/word/card/WordCard'
import { WordCardBody } from '@/ui/word/card/WordCardBody'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import type { WordCardDetail } from '@/ui/word/content/use-word-card-detail'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { WordSectionsToc } from '@/ui/word/side-panel/WordSectionsToc'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'

interface ShownWordProps {
  readonly audioControllerRef: RefObject<AudioButtonHandle | null>
  readonly wordId: string
  readonly wordContent: WordCardDetail
  /** As the list knows it. */
  readonly wordSpelling: string | undefined
  /**
   * Together with the day number this says where the word was met; both go to the bookmark and to
   * the note.
   */
  readonly sourceBookId: string | undefined
  readonly sourceDayNumber: number | undefined
  readonly rightVisible: boolean
  readonly onToggleRightColumn: () => void
  /**
   * Left out, the hint is shown, and contentInert counts as false.
   */
  readonly showLearnedRootHint?: boolean
  readonly contentInert?: boolean
}

/**
 * Only here may the id be missing; past the check it is a string.
 */
interface RecapWordDetailProps extends Omit<ShownWordProps, 'wordId'> {
  readonly wordId: string | undefined
}

/** Everything about the selected word. */
export function RecapWordDetail({ wordId, ...rest }: RecapWordDetailProps) {
  // An empty id is treated like a missing one. Returning here keeps the bookmark hook in ShownWord
  // from running without a word.
  if (!wordId) return <Empty fill icon={CursorClickIcon} title="从左侧选择一个词" />
  return <ShownWord {...rest} wordId={wordId} />
}

function ShownWord({
  audioControllerRef,
  wordId,
  wordContent,
  wordSpelling = '',
  sourceBookId,
  sourceDayNumber,
  rightVisible,
  onToggleRightColumn,
  showLearnedRootHint = true,
  contentInert = false,
}: ShownWordProps) {
  const { word, isLoading, error } = wordContent
  // The spelling from the list fills the title, the bookmark label and the note until the record
  // arrives. If the list doesn't know it either, it is an empty string.
  const spelling = word?.spelling ?? wordSpelling
  const origin = { sourceBookId, sourceDayNumber }
  // Runs on every render, also before the word is there, as hooks must. Until then the vocabulary
  // id is null, and the bookmark is reported as pending during loading.
  const bookmark = useVocabularyToggle({
    ...origin,
    targetType: 'word',
    contentId: wordId,
    vocabularyId: word?.vocabulary_id ?? null,
    label: spelling,
  })
  // Takes the word as an argument instead of using the one above, since the body may still be
  // drawing the previous word while the header has moved on. The fixed values show a word as
  // already judged, with its details open.
  const card = (word: WordDetailRecord): WordCardContext => ({
    ...sectionRetries(wordContent),
    word,
    audioControllerRef,
    hasJudged: true,
    detailsRevealed: true,
    autoPlayScene: 'recap',
    mode: 'study',
    detailScene: 'static-main',
    renderSentenceZoneBlocked: renderBlockedStateFallback,
  })
  // Once loading ends without a word, the bookmark is withdrawn and the leading slot stays empty,
  // leaving the body to show the failure or the empty text. The error message in the query state
  // can be blank because errorFallback draws the failure.
  return (
    <WordSidePanel
      entityId={wordId}
      title={spelling}
      mainRegionLabel="单词详情"
      aside={{ visible: rightVisible, onToggle: onToggleRightColumn, contentHint: '词根词缀与句子' }}
      contentInert={contentInert}
      favoriteKey
      // Already while the word is on its way: with its note gone and back, the whole panel would be built anew.
      bookmark={
        word || isLoading
          ? {
              isFavorite: bookmark.isFavorite,
              isPending: bookmark.isPending || isLoading,
              onToggle: bookmark.toggle,
            }
          : undefined
      }
      note={{ ...origin, kind: 'word', entityId: wordId, entityLabel: spelling }}
      scrollOverlay={word && <WordSectionsToc word={word} />}
      leading={
        word ? (
          <WordCard value={card(word)}>
            <WordCardHeader showTopic={false} />
          </WordCard>
        ) : (
          isLoading && <WordCardSkeleton />
        )
      }
    >
      <QueryBlock
        state={{ isLoading, isError: Boolean(error), errorMessage: '' }}
        data={word}
        loadingLabel="单词详情加载中"
        loadingFallback={<WordCardBodySkeleton />}
        errorFallback={<WordFailure {...wordContent} />}
        empty="暂时获取不到这个词的详情"
      >
        {(word) => (
          // The word that leaves keeps its card until it is gone.
          <WordCard value={card(word)}>
            <WordCardBody showEtymology showLearnedRootHint={showLearnedRootHint} />
          </WordCard>
        )}
      </QueryBlock>
    </WordSidePanel>
  )
}

/**
 * Gets the whole detail result spread into it, and uses only the error and what a retry needs.
 */
function WordFailure({
  error,
  refetch,
  isFetching,
}: Pick<WordCardDetail, 'error' | 'refetch' | 'isFetching'>) {
  // The inline message goes along as the second argument, next to the error itself. Its action
  // fetches the word again, and isFetching marks that action as pending meanwhile.
  return renderBlockedStateFallback(
    error,
    <InlineFeedback
      message="单词详情加载失败"
      detail={normalizeError(error).userMessage}
      onAction={refetch}
      actionPending={isFetching}
    />,
  )
}
