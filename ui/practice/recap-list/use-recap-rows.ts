/*
 * Gathers what the rows of the recap list share, such as columns, labels and callbacks, in one
 * memoized object. The words give the exempt labels first, then the facts by id, and those feed
 * the info columns. The result's identity matters: it changes only when one of its dependencies
 * does, so the callback that a caller may rebuild at each render is kept out of them.
 */
import { useMemo, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useLatest } from '@/ui/session/screen/use-latest'
import { createKnownEntries } from '@/ui/word/actions/use-vocabulary-toggle'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import type { RecapRows } from './recap-rows'
import { recapWordFacts } from './recap-word-facts'
import { recapWordListView } from './recap-word-list-view'
import { useExemptLabels } from './use-exempt-labels'
import type { RecapSelection } from './use-recap-selection'

interface RecapRowsInput extends Pick<RecapRows, 'isDisabled' | 'searchQuery' | 'fallbackBookId'> {
  readonly words: readonly RecapWord[]
  readonly mode: Side
  readonly visibleColumns: readonly ListColumnId[]
  readonly selection: RecapSelection
  readonly onChoose: (word: RecapWord) => void
}

/** The same object until something changes in every row. */
export function useRecapRows({
  words,
  mode,
  visibleColumns,
  selection,
  onChoose,
  isDisabled,
  searchQuery,
  fallbackBookId,
}: RecapRowsInput): RecapRows {
  const [isConcealed] = recapWordListView.useConceal()
  // Made once per mount, so the rows keep sharing the same entries through later renders.
  const [knownEntries] = useState(createKnownEntries)
  // onChoose may be a new function at each render. Fetching the latest one at the moment of the
  // call keeps that from renewing the rows.
  const latestChoose = useLatest(onChoose)
  const { isAvailable, isSelecting, tick } = selection

  const exemptLabelOf = useExemptLabels(words, fallbackBookId)
  // Keyed by word_id: a repeated id appears once, in its first place, with the facts of its last
  // word. ids and factsOf come from the same memo, so they always describe the same list.
  const { ids, factsOf } = useMemo(() => {
    const wordOf = new Map(words.map((word) => [word.word_id, word]))
    return {
      ids: [...wordOf.keys()],
      factsOf(id: string) {
        // An id that isn't among the words gives undefined.
        const word = wordOf.get(id)
        return word && recapWordFacts(word, mode, exemptLabelOf(word))
      },
    }
  }, [words, mode, exemptLabelOf])
  const info = useInfoColumns({ visible: visibleColumns, ids, factsOf, layout: 'narrow' })

  return useMemo(
    () => ({
      info,
      exemptLabelOf,
      isConcealed,
      isDisabled,
      isSelecting,
      searchQuery,
      fallbackBookId,
      knownEntries,
      canSelect: isAvailable,
      onChoose: (word) => latestChoose()(word),
      onTick: tick,
    }),
    [
      info,
      exemptLabelOf,
      isConcealed,
      isDisabled,
      isSelecting,
      searchQuery,
      fallbackBookId,
      knownEntries,
      isAvailable,
      latestChoose,
      tick,
    ],
  )
}
