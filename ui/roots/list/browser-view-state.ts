/*
 * Defines what the root browser offers and keeps what the learner chose of it: type, order and
 * concealment. Each value has a name within one scope, a default and a parser. Components use the
 * hook, which gives the setters too, while readRootBrowserViewState reads type and order without a
 * hook. Names, defaults and parsers have to agree in both, or they would speak of different lists.
 */
import {
  booleanParser,
  oneOfParser,
  readListViewStateValue,
  useListViewStateValue,
} from '@/ui/core/preferences/list-view-state'
import type { ListColumnPage } from '@/ui/word/columns/list-columns'
import type { RootType } from '@/ui/word/labels/root-type'

/**
 * Shared by the columns and the view values. Under another scope, the values kept so far wouldn't
 * be found.
 */
const SCOPE = 'root-browser'

export const rootBrowserColumns: ListColumnPage = {
  scope: SCOPE,
  available: ['definition', 'wordCount'],
  defaults: ['definition'],
  narrow: true,
}

/** In the order in which they are offered. */
export const browsedRootTypes: readonly RootType[] = ['root', 'prefix', 'suffix', 'base']

/** By the names that the server knows. */
export const rootSortOptions = [
  { value: 'default', label: '默认' },
  { value: 'alphabet_asc', label: '字母 A-Z' },
  { value: 'alphabet_desc', label: '字母 Z-A' },
  { value: 'word_count_desc', label: '词数 多→少' },
  { value: 'word_count_asc', label: '词数 少→多' },
  { value: 'random', label: '随机' },
] as const

/**
 * Derived from the options, so an order added there reaches the type, the menu and the parser
 * together.
 */
export type RootSort = (typeof rootSortOptions)[number]['value']

export const parseRootSort = oneOfParser<RootSort>(rootSortOptions.map(({ value }) => value))
const parseRootType = oneOfParser(browsedRootTypes)

export function useRootBrowserViewState() {
  const [activeType, setActiveType] = useListViewStateValue(SCOPE, 'active_type', 'root', parseRootType)
  const [isConcealed, setConcealed] = useListViewStateValue(SCOPE, 'conceal', false, booleanParser)
  const [sort, setSort] = useListViewStateValue(SCOPE, 'sort', 'default', parseRootSort)
  return { activeType, setActiveType, isConcealed, setConcealed, sort, setSort }
}

/** Which list the browser will show first. */
export function readRootBrowserViewState() {
  return {
    activeType: readListViewStateValue(SCOPE, 'active_type', 'root', parseRootType),
    sort: readListViewStateValue(SCOPE, 'sort', 'default', parseRootSort),
  }
}
