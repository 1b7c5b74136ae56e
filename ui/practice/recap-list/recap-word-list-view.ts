/*
 * Holds the columns, the sort orders and the stored view settings of the recap word list.
 * Everything hangs on one scope, so all recaps share what the learner set.
 */
import { booleanParser, oneOfParser, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import type { ListColumnPage } from '@/ui/word/columns/list-columns'

export const RECAP_LIST_SCOPE = 'recap-word-list'

/**
 * `sourceDay` and `frequency` can be shown but are hidden by default.
 */
export const recapColumns: ListColumnPage = {
  scope: RECAP_LIST_SCOPE,
  available: ['definition', 'sourceDay', 'frequency', 'status'],
  defaults: ['definition', 'status'],
  narrow: true,
}

/**
 * `as const` keeps the values literal, so `RecapSort` and the parser both follow from this list
 * and a new order is added in one place.
 */
export const recapSortOptions = [
  { value: 'alphabet_asc', label: '字母 A-Z' },
  { value: 'alphabet_desc', label: '字母 Z-A' },
  { value: 'frequency_desc', label: '词频 高→低' },
  { value: 'frequency_asc', label: '词频 低→高' },
  { value: 'source_day_asc', label: '来源 Day 旧→新' },
  { value: 'source_day_desc', label: '来源 Day 新→旧' },
  { value: 'random', label: '随机' },
] as const

export type RecapSort = (typeof recapSortOptions)[number]['value']

export const DEFAULT_RECAP_SORT = 'alphabet_asc' satisfies RecapSort
export const parseRecapSort = oneOfParser<RecapSort>(recapSortOptions.map(({ value }) => value))

/** How the learner left the list of any recap. */
export const recapWordListView = {
  // These are hooks, to be called while a component renders.
  useConceal: () => useListViewStateValue(RECAP_LIST_SCOPE, 'conceal', false, booleanParser),
  useSort: () =>
    useListViewStateValue<RecapSort>(RECAP_LIST_SCOPE, 'sort', DEFAULT_RECAP_SORT, parseRecapSort),
}
