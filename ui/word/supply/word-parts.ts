import type { DataTag, QueryClient } from '@tanstack/react-query'
import type { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { Accent } from '@/shared/contracts/content/voices'
import type { WordCollocations, WordDetail, WordFrequencies } from '@/shared/contracts/content/word-detail'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import { quotaRegistryOf } from '@/ui/word/content/quota-registry'
import {
  sentenceZoneQuery,
  wordCollocationsQuery,
  wordDetailQuery,
  wordFrequenciesQuery,
} from '@/ui/word/content/word-queries'
import { projectionOf, type WantedContent } from './content-demand'

/** The parts of a word, each as it came or with the reason why it didn't. */
export interface SuppliedContent {
  readonly detail: PromiseSettledResult<WordDetail>
  readonly sentenceZone: PromiseSettledResult<SentenceZone>
  readonly frequencies: PromiseSettledResult<WordFrequencies>
  readonly collocations: PromiseSettledResult<WordCollocations>
}

export const fulfilled = <Value>(value: Value): PromiseFulfilledResult<Value> => ({
  status: 'fulfilled',
  value,
})
export const rejected = (reason: unknown): PromiseRejectedResult => ({ status: 'rejected', reason })

export function allRejected(reason: unknown): SuppliedContent {
  const part = rejected(reason)
  return { detail: part, sentenceZone: part, frequencies: part, collocations: part }
}

/** The reads by which screens ask for the word: what is fetched ahead stands under the very same keys. */
export function partQueries(wanted: WantedContent, accent: Accent, contentBookId: string | null) {
  const { wordId, bookId, source } = wanted
  return {
    detail: wordDetailQuery(wordId, bookId, source, accent),
    collocations: wordCollocationsQuery(wordId, source),
    ofBook: contentBookId
      ? {
          sentenceZone: sentenceZoneQuery(wordId, contentBookId, projectionOf(wanted), source),
          frequencies: wordFrequenciesQuery(wordId, contentBookId, source),
        }
      : null,
  }
}

/** The same, as far as the cache knows the book that the sentences belong to. */
function knownQueries(client: QueryClient, wanted: WantedContent, accent: Accent) {
  const { detail } = partQueries(wanted, accent, null)
  const contentBookId = client.getQueryData(detail.queryKey)?.content_book_id ?? wanted.bookId
  return partQueries(wanted, accent, contentBookId)
}

export function partKeys(client: QueryClient, wanted: WantedContent, accent: Accent): readonly CacheKey[] {
  const { detail, collocations, ofBook } = knownQueries(client, wanted, accent)
  const queries = [detail, collocations, ...(ofBook ? [ofBook.sentenceZone, ofBook.frequencies] : [])]
  return queries.map(({ queryKey }) => queryKey)
}

type Look = <Answer>(query: {
  readonly queryKey: DataTag<CacheKey, Answer, Error>
}) => PromiseSettledResult<Answer>

function lookAtParts(
  { detail, collocations, ofBook }: ReturnType<typeof partQueries>,
  withoutBook: unknown,
  look: Look,
): SuppliedContent {
  return {
    detail: look(detail),
    sentenceZone: ofBook ? look(ofBook.sentenceZone) : rejected(withoutBook),
    frequencies: ofBook ? look(ofBook.frequencies) : rejected(withoutBook),
    collocations: look(collocations),
  }
}

/** The word from the cache, if all of it is there and nothing has changed since. */
export function cachedContent(
  client: QueryClient,
  wanted: WantedContent,
  accent: Accent,
): SuppliedContent | null {
  const parts = lookAtParts(knownQueries(client, wanted, accent), null, ({ queryKey }) => {
    const state = client.getQueryState(queryKey)
    return state?.data === undefined || state.isInvalidated ? rejected(null) : fulfilled(state.data)
  })
  return isWhole(parts) ? parts : null
}

/** What the cache has of a word that the learner's quota refuses, however old. Null when nothing refuses it. */
export function blockedContent(
  client: QueryClient,
  wanted: WantedContent,
  accent: Accent,
): SuppliedContent | null {
  const registry = quotaRegistryOf(client)
  const queries = knownQueries(client, wanted, accent)
  const refusal = registry.blocking(queries.detail.queryKey)
  if (!refusal) return null
  return lookAtParts(queries, refusal.error, ({ queryKey }) => {
    const data = client.getQueryData(queryKey)
    return data === undefined
      ? rejected(registry.blocking(queryKey)?.error ?? refusal.error)
      : fulfilled(data)
  })
}

export function isWhole(parts: SuppliedContent): boolean {
  return Object.values(parts).every(({ status }) => status === 'fulfilled')
}
