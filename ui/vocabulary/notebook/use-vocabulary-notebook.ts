/*
 * Joins the learner's stored choices, the server's list and its figures into the one object that
 * the notebook page works with. Filters and search text become parsed parameters, the order is
 * added to them, and the result drives both the list and the address of a batch study. The counts
 * follow the filters without the order, which can't change a number. Changes go back through the
 * handlers into the stored choices, and the next render derives new parameters from them.
 */
import { useMutation } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useMemo, useState } from 'react'
import type { VocabularyFilterCounts } from '@/shared/contracts/notebook/figures'
import { useBooks } from '@/ui/core/books/books-query'
import { useRememberedSelections } from '@/ui/core/preferences/list-selections'
import { serverFilterExecution } from '@/ui/kit/lists/server-filters'
import { useListViewState } from '@/ui/kit/lists/use-list-view-state'
import { parseListColumns } from '@/ui/word/columns/list-columns'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import {
  useVocabularyFilterCounts,
  useVocabularyInfiniteList,
  useVocabularyStats,
} from '@/ui/word/notebook/list-queries'
import { rememberedBook, vocabularyFilterDimensions, vocabularyHitCount } from './filter-dimensions'
import { useVocabularyListPreferences, VOCABULARY_LIST_SCOPE, vocabularyColumnPage } from './list-preferences'
import { reviewAvailability } from './review-availability'
import { parseVocabularyFilters } from './vocabulary-search'
import { sortParams, type VocabularySort } from './vocabulary-sort'

export type VocabularyNotebook = ReturnType<typeof useVocabularyNotebook>

function useFilterDimensions() {
  const { data: books, isLoading } = useBooks()
  // One book can be chosen, so the first remembered id is enough.
  const [chosenId] = useRememberedSelections(VOCABULARY_LIST_SCOPE).get('book') ?? []
  // Until the books are there, the remembered one is the only option, so the list can be asked for
  // with its filter at once. The real names then replace the label without changing the id.
  return useMemo(
    () => vocabularyFilterDimensions(books ?? (chosenId ? [rememberedBook(chosenId)] : []), isLoading),
    [books, chosenId, isLoading],
  )
}

/** The notebook as the learner has it filtered and ordered. */
export function useVocabularyNotebook() {
  const { setSort, ...preferences } = useVocabularyListPreferences()
  const columns = useColumnPreferences(vocabularyColumnPage)
  const [filtersMenuOpen, setFiltersMenuOpen] = useState(false)

  const dimensions = useFilterDimensions()
  const filterView = useListViewState({
    scope: VOCABULARY_LIST_SCOPE,
    dimensions,
    execution: serverFilterExecution({
      searchParam: 'q',
      // Asked when the menu is drawn, by when they are read below.
      hitCountOf: (key, value) => vocabularyHitCount(counts, key, value),
    }),
    onRevealColumns: (revealed) => columns.reveal(parseListColumns(revealed) ?? []),
  })
  // Parsed again only when the filter result changes.
  const searched = useMemo(() => parseVocabularyFilters(filterView.result), [filterView.result])
  const { q: _, ...filters } = searched
  const listParams = { ...searched, ...sortParams(preferences.sort) }

  const stats = useVocabularyStats()
  const list = useVocabularyInfiniteList(listParams)
  // Read while the menu is open, which shows them, or when words can be studied, whose number is
  // needed. Passing undefined avoids a circle: whether a study can start doesn't depend on the
  // counts.
  const { data } = useVocabularyFilterCounts(
    searched,
    filtersMenuOpen || reviewAvailability(filters, undefined).canStartBatchStudy,
  )
  const counts: VocabularyFilterCounts | undefined = data
  const availability = reviewAvailability(filters, counts)

  const navigate = useNavigate()
  // A mutation around the navigation, so that isPending tells how long the start takes.
  const start = useMutation({
    mutationFn: (entryIds: readonly string[]) =>
      navigate({
        to: '/vocabulary/batch-study',
        search: { ...listParams, vocabulary_ids: entryIds.join() || undefined },
      }),
  })

  // The statistics count as loading again while a failed read is repeated, which isLoading alone
  // may not tell.
  return {
    ...preferences,
    ...availability,
    stats: stats.data,
    statsLoading: stats.isLoading || (stats.isError && stats.isFetching),
    statsError: stats.error,
    handleRetryStats: () => void stats.refetch(),
    vocabularyList: list.data,
    listLoading: list.isLoading,
    listRefetching: list.isFetching,
    /** The entries are still those of the filters and the order before. */
    isListOutdated: list.isPlaceholderData,
    listError: list.error,
    /** When the last read failed: two failures in a row are one error to the query. */
    listErrorAt: list.errorUpdatedAt,
    refetchList: () => void list.refetch(),
    canLoadMore: list.hasNextPage,
    /** Tells whether the next page came. */
    async handleLoadMore(): Promise<boolean> {
      // A page asked for while the others are read anew would end that, and keep what it was to replace.
      if (list.isFetching && !list.isFetchingNextPage) await list.refetch({ cancelRefetch: false })
      // With cancelRefetch off, a second call joins a page that is already on its way instead of
      // ending it.
      const { isError } = await list.fetchNextPage({ cancelRefetch: false })
      return !isError
    },
    listParams,
    // Ordering by the unknown count also reveals its column, so the learner can see what the order
    // goes by.
    handleSortChange(sort: VocabularySort): void {
      setSort(sort)
      if (sort.basis === 'unknown_count') columns.reveal(['missCount'])
    },
    columns,
    filterView,
    filters,
    filtersMenuOpen,
    setFiltersMenuOpen,
    searchQuery: filterView.searchQuery,
    hasActiveFilters: filterView.hasActiveFilters,
    handleSearchQueryChange: filterView.setSearchQuery,
    // The search text is cleared apart from the filters. Both must go, since useVocabularyLocate
    // counts on getting the whole list.
    handleResetFilters(): void {
      filterView.clearFilters()
      filterView.setSearchQuery('')
    },
    // Does nothing while another type than words is chosen. Without ids the joined text is empty
    // and vocabulary_ids is left out, so the address carries just the filters, the search text and
    // the order.
    startBatchStudy(entryIds: readonly string[] = []): void {
      if (availability.canStartBatchStudy) start.mutate(entryIds)
    },
    isStartingBatchStudy: start.isPending,
  }
}
