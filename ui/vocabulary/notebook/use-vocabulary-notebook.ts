import { useMutation } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useMemo, useState } from 'react'
import { useBooks } from '@/ui/core/books/books-query'
import { serverFilterExecution } from '@/ui/kit/lists/server-filters'
import { useListViewState } from '@/ui/kit/lists/use-list-view-state'
import { parseListColumns } from '@/ui/word/columns/list-columns'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import {
  useVocabularyFilterCounts,
  useVocabularyInfiniteList,
  useVocabularyStats,
} from '@/ui/word/notebook/list-queries'
import { vocabularyFilterDimensions, vocabularyHitCount } from './filter-dimensions'
import { useVocabularyListPreferences, VOCABULARY_LIST_SCOPE, vocabularyColumnPage } from './list-preferences'
import { reviewAvailability } from './review-availability'
import { parseVocabularyFilters } from './vocabulary-search'
import { sortParams, type VocabularySort } from './vocabulary-sort'

export type VocabularyNotebook = ReturnType<typeof useVocabularyNotebook>

/** The notebook as the learner has it filtered and ordered. */
export function useVocabularyNotebook() {
  const { setSort, ...preferences } = useVocabularyListPreferences()
  const columns = useColumnPreferences(vocabularyColumnPage)
  const [filtersMenuOpen, setFiltersMenuOpen] = useState(false)

  const { data: books } = useBooks()
  const [counts, setCounts] = useState<ReturnType<typeof useVocabularyFilterCounts>['data']>()
  const filterView = useListViewState({
    scope: VOCABULARY_LIST_SCOPE,
    dimensions: useMemo(() => vocabularyFilterDimensions(books), [books]),
    execution: serverFilterExecution({
      searchParam: 'q',
      hitCountOf: (key, value) => vocabularyHitCount(counts, key, value),
    }),
    onRevealColumns: (revealed) => columns.reveal(parseListColumns(revealed) ?? []),
  })
  const searched = useMemo(() => parseVocabularyFilters(filterView.result), [filterView.result])
  const { q: _, ...filters } = searched
  const listParams = { ...searched, ...sortParams(preferences.sort) }

  const stats = useVocabularyStats()
  const list = useVocabularyInfiniteList(listParams)
  const { data: latestCounts } = useVocabularyFilterCounts(
    searched,
    filtersMenuOpen || reviewAvailability(filters, undefined).canStartBatchStudy,
  )
  if (latestCounts !== counts) setCounts(latestCounts)
  const availability = reviewAvailability(filters, latestCounts)

  const navigate = useNavigate()
  const start = useMutation({
    mutationFn: (entryIds: readonly string[]) =>
      navigate({
        to: '/vocabulary/batch-study',
        search: { ...listParams, vocabulary_ids: entryIds.join() || undefined },
      }),
  })

  return {
    ...preferences,
    ...availability,
    stats: stats.data,
    statsLoading: stats.isLoading,
    statsError: stats.error,
    handleRetryStats: () => void stats.refetch(),
    vocabularyList: list.data,
    listLoading: list.isLoading,
    /** A further page is on its way. */
    listFetching: list.isFetchingNextPage,
    listRefetching: list.isFetching,
    /** The entries are still those of the filters and the order before. */
    isListOutdated: list.isPlaceholderData,
    listError: list.error,
    /** When the last read failed: two failures in a row are one error to the query. */
    listErrorAt: list.errorUpdatedAt,
    refetchList: () => void list.refetch(),
    canLoadMore: list.hasNextPage,
    handleLoadMore: () => void list.fetchNextPage(),
    listParams,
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
    handleResetFilters(): void {
      filterView.clearFilters()
      filterView.setSearchQuery('')
    },
    startBatchStudy(entryIds: readonly string[] = []): void {
      if (availability.canStartBatchStudy) start.mutate(entryIds)
    },
    isStartingBatchStudy: start.isPending,
  }
}
