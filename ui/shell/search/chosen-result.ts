/*
 * Handles a choice in two ways: the title goes into the recent views, and an event reports the
 * type, rank and intent, with the query given only as a range of lengths.
 */
import type { SearchIntent } from '@/shared/contracts/content/search'
import { trackClientEvent } from '@/ui/core/events/client-events'
import { recordRecentSearchView } from './recent-views'
import type { SearchResult } from './search-requests'

interface SearchChoice {
  readonly result: SearchResult
  /** From 1, in its own column. */
  readonly rank: number
  readonly query: string
  readonly intent: SearchIntent
}

/**
 * Spreading counts code points, not UTF-16 units, after trimming: ' 放弃 ' has 2 and falls in '1-2',
 * abandon has 7 and falls in '6-10'.
 */
function lengthBucket(query: string) {
  const length = [...query.trim()].length
  if (length <= 2) return '1-2'
  if (length <= 5) return '3-5'
  return length <= 10 ? '6-10' : '11+'
}

/** Notes what the learner chose. */
export function noteChosenResult({ result, rank, query, intent }: SearchChoice): void {
  recordRecentSearchView(result.title)
  trackClientEvent('search_result_selected', {
    intent,
    query_length_bucket: lengthBucket(query),
    result_type: result.category === 'word' ? 'word' : 'root_family',
    rank,
    access_state: 'full',
  })
}
