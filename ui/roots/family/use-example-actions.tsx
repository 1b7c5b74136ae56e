/*
 * Builds the button cell of an example row, and a function that toggles a row's favourite by row
 * id. Both share one Map: it goes to each WordExampleActions together with the id of its row, and
 * toggleFavorite looks the same id up in it. An example without a word id gets disabled buttons
 * instead.
 */
import { useCallback, useMemo, useState } from 'react'
import type { useAnalysisSeenMarks } from '@/ui/word/marks/use-analysis-seen-marks'
import { useEntriesOfOpenedWords } from '@/ui/word/notebook/remembered-entries'
import type { WordTableActions } from '@/ui/word/table/word-table'
import type { ExampleTableRow } from './example-rows'
import { type RowFavorites, WordExampleActions, WordExampleActionsDisabled } from './WordExampleActions'

/** The buttons of each example, and the way to press the notebook's by key. */
export function useExampleActions(
  marks: ReturnType<typeof useAnalysisSeenMarks>,
  currentBookId: string | null | undefined,
) {
  useEntriesOfOpenedWords()
  // Kept in state without a setter, so that one Map lasts through all renders. A new one would
  // lose the entries of the rows and change both memoized values below.
  const [rowFavorites] = useState<RowFavorites>(() => new Map())

  const actions = useMemo<WordTableActions<ExampleTableRow>>(
    () => ({
      slots: 2,
      render({ id, example }) {
        const { wordId, spelling } = example
        if (!wordId) return <WordExampleActionsDisabled spelling={spelling} />
        return (
          <WordExampleActions
            item={example}
            wordId={wordId}
            currentBookId={currentBookId}
            seen={marks.isSeen(wordId) === true}
            seenPending={marks.isPending(wordId)}
            seenReady={marks.ready}
            seenError={marks.isError}
            onRetrySeen={marks.retry}
            onToggleSeen={() => marks.toggle(wordId)}
            rowId={id}
            rowFavorites={rowFavorites}
          />
        )
      },
    }),
    [marks, currentBookId, rowFavorites],
  )

  const toggleFavorite = useCallback(
    (rowId: string) => {
      const favorite = rowFavorites.get(rowId)
      // A row without an entry ignores the press, and so does one whose last change is still
      // pending.
      if (favorite && !favorite.isPending) favorite.toggle()
    },
    [rowFavorites],
  )
  return { actions, toggleFavorite }
}
