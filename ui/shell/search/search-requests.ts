/*
 * Asks the search endpoint for one page of words or roots and reshapes the hits for the rows. The
 * answer holds both sections; only the one asked for is kept, together with the intent, which
 * stands beside them. Each hit gets a category, by which the rest of the search tells words from
 * roots.
 */
import type { MorphemeKind } from '@/shared/contracts/content/morphemes'
import {
  type RootHit,
  type SearchIntent,
  SearchResults,
  type WordHit,
} from '@/shared/contracts/content/search'
import { apiData } from '@/ui/core/api/api-data'

export type SearchedType = 'word' | 'root_family'

/** What one row of the results shows. */
export type SearchResult = ReturnType<typeof wordResult> | ReturnType<typeof rootResult>

/**
 * The definition wins unless it is null or undefined. An empty one is kept, and the row then falls
 * back to the subtitle.
 */
function wordResult({ definition_text, match_text, ...hit }: WordHit) {
  return { ...hit, category: 'word' as const, matchText: definition_text ?? match_text }
}

/**
 * A root that comes without a type is shown as 'root', so a row can count on having one.
 */
function rootResult({ match_text, type, ...hit }: RootHit) {
  const shownType: MorphemeKind = type ?? 'root'
  return { ...hit, category: 'root' as const, matchText: match_text, type: shownType }
}

interface SearchPage {
  readonly intent: SearchIntent
  readonly items: readonly SearchResult[]
  readonly cursor: string | null
  readonly hasMore: boolean
}

interface SearchRequest {
  readonly type: SearchedType
  /** Without one it is the first page. */
  readonly cursor?: string
  readonly limit?: number
  readonly signal?: AbortSignal
}

/** One page of what the query finds among words, or among the families of roots. */
export async function fetchSearchResults(
  query: string,
  { type, cursor, limit, signal }: SearchRequest,
): Promise<SearchPage> {
  // Names the section and begins its parameters: for words, the cursor 10 goes out as
  // words_cursor=10.
  const section = type === 'word' ? 'words' : 'root_families'
  const parameters = new URLSearchParams({
    q: query,
    type_filter: type,
    ...(cursor && { [`${section}_cursor`]: cursor }),
    ...(limit !== undefined && { [`${section}_limit`]: String(limit) }),
  })
  const endpoint = `/api/v1/user/search?${parameters}`
  const { intent, sections } = await apiData(SearchResults, '获取搜索结果', endpoint, signal && { signal })
  const { words, root_families: roots } = sections
  return type === 'word'
    ? { ...words, intent, items: words.items.map(wordResult) }
    : { ...roots, intent, items: roots.items.map(rootResult) }
}
