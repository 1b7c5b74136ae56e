/*
 * Reads the notebook from the server: its figures, single pages, filter counts and the place of an
 * entry. Each request passes the expected form of its answer to `apiData`, and parameters go
 * through `queryTextOf`. `fetchAllVocabulary` builds on the single page and follows cursors until
 * none is left.
 */
import { nextCursor } from '@/shared/contracts/content/paging'
import { VOCABULARY_LIST_PAGE_SIZE } from '@/shared/contracts/learning/limits'
import { ListedEntries, type ListedEntry } from '@/shared/contracts/notebook/entries'
import {
  VocabularyFilterCounts,
  VocabularyLocateResult,
  VocabularyStats,
} from '@/shared/contracts/notebook/figures'
import { apiData } from '@/ui/core/api/api-data'
import { VOCABULARY } from './entry-requests'
import {
  queryTextOf,
  type VocabularyFilterParams,
  type VocabularyListParams,
  type VocabularyLocateParams,
  type VocabularyViewParams,
} from './list-parameters'

export const fetchVocabularyStats = (): Promise<VocabularyStats> =>
  apiData(VocabularyStats, '获取生词本统计', `${VOCABULARY}/stats`)

export const fetchVocabularyPage = (parameters: VocabularyListParams): Promise<ListedEntries> =>
  apiData(ListedEntries, '获取生词本列表', `${VOCABULARY}?${queryTextOf(parameters)}`)

export function fetchVocabularyFilterCounts(
  parameters: VocabularyFilterParams = {},
): Promise<VocabularyFilterCounts> {
  const query = queryTextOf(parameters)
  // Without filters the question mark is dropped too: `{}` ends in `/filter-counts`, `{ q: 'a' }`
  // in `/filter-counts?q=a`.
  const path = `${VOCABULARY}/filter-counts${query && `?${query}`}`
  return apiData(VocabularyFilterCounts, '获取筛选命中数', path)
}

export const locateVocabularyEntry = (parameters: VocabularyLocateParams): Promise<VocabularyLocateResult> =>
  apiData(VocabularyLocateResult, '定位生词', `${VOCABULARY}/locate?${queryTextOf(parameters)}`)

/** Every entry that fits, page after page. */
export async function fetchAllVocabulary(parameters: VocabularyViewParams): Promise<ListedEntries> {
  const items: ListedEntry[] = []
  // Holds each cursor sent so far, starting with undefined for the first page; `nextCursor` gets
  // them along with the page.
  const asked: (string | undefined)[] = []
  let cursor: string | undefined
  let page: ListedEntries
  do {
    asked.push(cursor)
    // `parameters` comes last, so it must not carry a `cursor` or `limit` of its own, which would
    // replace those of the loop. A page that fails rejects the whole call, and the entries read
    // before it are lost.
    page = await fetchVocabularyPage({ cursor, limit: VOCABULARY_LIST_PAGE_SIZE, ...parameters })
    items.push(...(page.items ?? []))
    cursor = nextCursor(page, asked) ?? undefined
  } while (cursor !== undefined)
  // The total is the one the last page gave; the null cursor marks the list as complete.
  return { items, total: page.total, cursor: null, hasMore: false }
}
