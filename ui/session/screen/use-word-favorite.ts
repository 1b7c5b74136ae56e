import { useCallback, useMemo } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import type { CardActions } from '@/ui/word/card/word-card-context'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { useLatest } from './use-latest'

/** The Day from which the word comes, where it isn't the session's own. */
export interface WordOrigin {
  readonly bookId: string
  readonly dayNumber?: number | undefined
}

interface WordFavorite {
  readonly cardActions: CardActions
  /** Does nothing while the last change is on its way. */
  readonly toggle: () => void
}

/** The notebook entry and the note of the word, each with where the learner met it. */
export function useWordFavorite(word: WordDetailRecord, source: WordOrigin, side: Side): WordFavorite {
  const sourceBookId = isUuid(source.bookId) ? source.bookId : null
  const sourceDayNumber = source.dayNumber
  const entry = useVocabularyToggle({
    targetType: 'word',
    contentId: word.id,
    vocabularyId: word.vocabulary_id,
    label: word.spelling,
    sourceBookId,
    sourceDayNumber,
    sourceSide: side,
  })
  const latest = useLatest(entry)
  const toggle = useCallback(() => {
    if (!latest().isPending) latest().toggle()
  }, [latest])

  const { isFavorite: hasAdded, isPending: isLoading } = entry
  const cardActions = useMemo<CardActions>(
    () => ({
      noteMorph: { sourceBookId, ...(sourceDayNumber !== undefined && { sourceDayNumber }) },
      vocabularyAction: { hasAdded, isLoading, onClick: toggle },
    }),
    [sourceBookId, sourceDayNumber, hasAdded, isLoading, toggle],
  )
  return { cardActions, toggle }
}
