import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'

const SEARCH_INTENTS = ['spelling', 'meaning', 'morpheme', 'inflection', 'typo'] as const
/** How the server has understood the query. */
export type SearchIntent = (typeof SEARCH_INTENTS)[number]

export type SearchedType = 'word' | 'root_family'

const TextRange = z.object({ start: z.number(), end: z.number() })

const Highlight = z.object({
  field_label: z.string(),
  matched_text_ranges: z.array(TextRange).nullable(),
  snippet_text: z.string(),
})

const Hit = z.object({
  id: z.string(),
  title: z.string(),
  subtitle: z.string().nullable(),
  match_text: z.string(),
  highlight: z.array(Highlight),
})

/** What one row of the results shows. */
export type SearchResult = Readonly<z.output<typeof WordHit> | z.output<typeof RootHit>>

const WordHit = Hit.extend({ definition_text: z.string().optional() }).transform(
  ({ definition_text, match_text, ...hit }) => ({
    ...hit,
    category: 'word' as const,
    matchText: definition_text ?? match_text,
  }),
)

const RootHit = Hit.extend({ type: z.enum(MORPHEME_KINDS).nullish() }).transform(
  ({ match_text, type, ...hit }) => ({
    ...hit,
    category: 'root' as const,
    matchText: match_text,
    type: type ?? ('root' as const),
  }),
)

const sectionOf = <Item extends z.ZodType>(item: Item) =>
  z
    .object({ items: z.array(item), cursor: z.string().nullable(), hasMore: z.boolean() })
    .transform(({ items, cursor, hasMore }) => ({ items, nextCursor: (hasMore && cursor) || null }))

const SearchAnswer = z.object({
  intent: z.enum(SEARCH_INTENTS).default('spelling'),
  sections: z.object({ words: sectionOf(WordHit), root_families: sectionOf(RootHit) }),
})

interface SearchPage {
  readonly intent: SearchIntent
  readonly items: readonly SearchResult[]
  /** Null after the last page. */
  readonly nextCursor: string | null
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
  const section = type === 'word' ? 'words' : 'root_families'
  const parameters = new URLSearchParams({
    q: query,
    type_filter: type,
    ...(cursor && { [`${section}_cursor`]: cursor }),
    ...(limit !== undefined && { [`${section}_limit`]: String(limit) }),
  })
  const answer = await apiRequest(`/api/v1/user/search?${parameters}`, signal && { signal })
  const { intent, sections } = SearchAnswer.parse(unwrapEnvelopeData(answer, '获取搜索结果'))
  return { intent, ...sections[section] }
}
