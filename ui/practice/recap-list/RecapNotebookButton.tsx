/*
 * Connects the notebook button of one row to the vocabulary toggle, naming the word by its id,
 * spelling and book, and passing on the entries already known to the rows.
 */
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { AddToVocabularyButton } from '@/ui/word/actions/AddToVocabularyButton'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import type { RecapRows } from './recap-rows'

interface RecapNotebookButtonProps {
  readonly rows: Pick<RecapRows, 'fallbackBookId' | 'knownEntries' | 'isDisabled'>
  readonly word: RecapWord
}

export function RecapNotebookButton({ rows, word }: RecapNotebookButtonProps) {
  // The fallback book steps in for an empty book id as well as a missing one, because the choice
  // is made with || and not with ??.
  const { isFavorite, isPending, toggle } = useVocabularyToggle(
    {
      targetType: 'word',
      contentId: word.word_id,
      vocabularyId: word.vocabulary_id,
      label: word.spelling,
      sourceBookId: word.book_id || rows.fallbackBookId,
    },
    rows.knownEntries,
  )
  return (
    <AddToVocabularyButton
      size="icon-sm"
      added={isFavorite}
      pending={isPending}
      disabled={rows.isDisabled}
      addLabel={`将${word.spelling}加入生词本`}
      addedLabel={`将${word.spelling}从生词本移除`}
      onToggle={toggle}
    />
  )
}
