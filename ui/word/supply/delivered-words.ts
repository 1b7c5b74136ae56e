/*
 * Spreads a word from a batch answer over the cache entries that its single reads would fill, and
 * notes quota deferrals and refusals in the registry under the same keys. Both functions take
 * these keys from `partQueries`, so a later read finds what it would have left itself.
 */
import type { QueryClient } from '@tanstack/react-query'
import type { SuppliedWord } from '@/shared/contracts/content/supply'
import type { Accent } from '@/shared/contracts/content/voices'
import { contentQuotaDetailOf, isContentQuotaError } from '@/ui/core/failures/content-quota'
import { quotaRegistryOf } from '@/ui/word/content/quota-registry'
import type { ContentDemand } from './content-demand'
import { fulfilled, partQueries, type SuppliedContent } from './word-parts'

interface Delivery {
  readonly demand: ContentDemand
  readonly accent: Accent
  /** The word's detail in the cache is no newer than this one. */
  readonly isDetailCurrent: boolean
}

/** Puts a word that came among others where its own reads would have put it. */
export function keepDelivered(
  client: QueryClient,
  item: Extract<SuppliedWord, { status: 'ok' }>,
  { demand, accent, isDetailCurrent }: Delivery,
): SuppliedContent {
  const { detail, frequencies, collocations, quota_deferrals } = item
  const ofSentences = quota_deferrals.filter(({ category }) => category === 'sentence_analysis')
  const sentenceZone = { ...item.sentence_zone, quota_deferrals: ofSentences }
  // The book named by the detail goes before the demanded one. With neither there are no keys for
  // sentences and frequencies, and they are only returned, not cached.
  const queries = partQueries(demand, accent, detail.content_book_id ?? demand.bookId)
  // A detail that changed during the call stays in the cache, though the caller still gets the
  // delivered one.
  if (isDetailCurrent) client.setQueryData(queries.detail.queryKey, detail)
  client.setQueryData(queries.collocations.queryKey, collocations)
  if (queries.ofBook) {
    client.setQueryData(queries.ofBook.sentenceZone.queryKey, sentenceZone)
    client.setQueryData(queries.ofBook.frequencies.queryKey, frequencies)
  }
  for (const deferral of quota_deferrals) {
    // A sentence deferral belongs to the sentence zone; without a book there is no such key, so it
    // falls to the detail like the other categories.
    const query = (ofSentences.includes(deferral) && queries.ofBook?.sentenceZone) || queries.detail
    quotaRegistryOf(client).record(query.queryKey, { kind: 'partial', deferral })
  }
  return {
    detail: fulfilled(detail),
    sentenceZone: fulfilled(sentenceZone),
    frequencies: fulfilled(frequencies),
    collocations: fulfilled(collocations),
  }
}

/** Remembers a refusal that came for a word among others, as if the word had been asked for alone. */
export function recordRefusal(
  client: QueryClient,
  demand: ContentDemand,
  accent: Accent,
  error: unknown,
): void {
  // Other failures leave no trace in the registry, so nothing there holds back a new attempt.
  if (!isContentQuotaError(error)) return
  const { detail, ofBook } = partQueries(demand, accent, demand.bookId)
  const isOfSentences = contentQuotaDetailOf(error)?.category === 'sentence_analysis'
  const { queryKey } = isOfSentences && ofBook ? ofBook.sentenceZone : detail
  quotaRegistryOf(client).record(queryKey, { kind: 'rejected', error })
}
