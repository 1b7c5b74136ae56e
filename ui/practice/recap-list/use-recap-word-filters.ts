/*
 * Turns the words of a recap into the list to show. The chosen order is applied first, and the
 * ordered words are then the source that useListViewState searches and filters. A random order is
 * kept as a list of ids apart from the words, so that newer data for the same words lands in the
 * old places.
 */
import { useMemo } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { localFilterExecution } from '@/ui/kit/lists/local-filters'
import { useListViewState } from '@/ui/kit/lists/use-list-view-state'
import { shuffleWords } from '@/ui/vocabulary/sessions/word-shuffle'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { isCjkQuery, matchesWordQuery } from '@/ui/word/tiles/word-query'
import { recapFilters } from './recap-filters'
import { RECAP_LIST_SCOPE, type RecapSort, recapWordListView } from './recap-word-list-view'
import { sortRecapWords } from './sort-recap-words'

function searchMatch({ spelling, pronunciation, definition }: RecapWord, searchText: string): boolean {
  // The definition is searched only when isCjkQuery holds, and then as the text from meaningText;
  // for other queries null is passed in its place.
  const shownMeaning = isCjkQuery(searchText) ? meaningText(definition) : null
  return matchesWordQuery({ spelling, pronunciation, definition: shownMeaning }, searchText)
}

/** The words of a recap in the order that the learner chose, searched and filtered. */
export function useRecapWordFilters(
  words: readonly RecapWord[],
  mode: Side = 'study',
  onRevealColumns?: (columns: readonly string[]) => void,
) {
  const [sortBy, setSortBy] = recapWordListView.useSort()
  // Ordered before they are filtered, so that typing a search never waits for the sorting.
  const ordered = useOrderedWords(words, sortBy)
  // The memos keep the dimensions until the mode changes and the execution until the ordered words
  // do.
  const view = useListViewState({
    scope: RECAP_LIST_SCOPE,
    dimensions: useMemo(() => recapFilters(mode), [mode]),
    execution: useMemo(() => localFilterExecution(ordered, { searchMatch }), [ordered]),
    onRevealColumns,
  })
  const { searchQuery, deferredSearchQuery, setSearchQuery, hasActiveFilters, clearFilters } = view
  return {
    filteredWords: view.result,
    searchQuery,
    deferredSearchQuery,
    setSearchQuery,
    hasActiveFilters,
    clearFilters,
    view,
    sortBy,
    setSortBy,
  }
}

function useOrderedWords(words: readonly RecapWord[], sort: RecapSort): readonly RecapWord[] {
  // After a judgment the same words are read again: they keep their random places.
  const ids = useMemo(() => words.map(({ word_id }) => word_id).join(), [words])
  // ids is a string and so compared by value: a new array that still gives 'a,b,c' doesn't shuffle
  // again, while a word added, removed or moved does. Leaving the random order and coming back
  // shuffles anew.
  const shuffledIds = useMemo(() => (sort === 'random' ? shuffleWords(ids.split(',')) : []), [ids, sort])
  return useMemo(() => {
    if (sort !== 'random') return sortRecapWords(words, sort)
    // The kept ids are matched with the newest word objects here, so a changed judgment shows
    // without moving its word.
    const wordOf = new Map(words.map((word) => [word.word_id, word]))
    // An id that finds no word is dropped.
    return shuffledIds.flatMap((id) => wordOf.get(id) ?? [])
  }, [words, sort, shuffledIds])
}
