/*
 * Builds the query options for a word, its parts and a root, so that key, path and schema of a
 * read are kept together. Reads whose answers list quota deferrals go through `quotaAwareQueryFn`,
 * and the others through `contentQueryFn`. They share one stale time and the same meta. Whether a
 * query runs is left to the caller, who adds `enabled`.
 */
import { queryOptions } from '@tanstack/react-query'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { MorphemeKind } from '@/shared/contracts/content/morphemes'
import { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { Accent } from '@/shared/contracts/content/voices'
import {
  RootRecord,
  WordCollocations,
  WordDetail,
  WordFrequencies,
} from '@/shared/contracts/content/word-detail'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { CONTENT_VERSION_POLL_MS, queryKeys } from '@/ui/core/cache/query-keys'
import { contentPath } from './content-path'
import { contentQueryFn } from './content-query-fn'
import { findQuotaDeferral, quotaAwareQueryFn } from './quota-aware-query-fn'

type Source = MarkupSource | null | undefined

/** `free`: asked for beside a text that the learner reads, outside any study. The server answers both alike. */
export type SentenceProjection = 'full' | 'free'

/** Content changes only with its version, which is asked for this often. */
const contentRead = { staleTime: CONTENT_VERSION_POLL_MS, meta: contentQueryMeta } as const

/**
 * Whatever changes the answer has to be in the key as well as in the path. An accent missing from
 * the key, for instance, would let one accent's sound stand in for the other's.
 */
export function wordDetailQuery(
  wordId: string,
  bookId: string | null | undefined,
  source: Source,
  accent: Accent,
) {
  // Screens without a book say so with an empty text.
  const path = contentPath(['word', wordId], { source, book_id: bookId || null, accent })
  // The key gets `bookId` as it was passed, while in the path an empty text has become `null`.
  return queryOptions({
    queryKey: queryKeys.wordDetail(wordId, bookId, source, accent),
    queryFn: quotaAwareQueryFn(() => apiData(WordDetail, '获取单词详情', path), {
      // A successful answer can still lack texts. The deferral found here tells the wrapper so,
      // and the query is read again once the quota allows it. The category must match the part
      // being read: here `full_word`, for sentences `sentence_analysis`.
      deferralOf: ({ quota_deferrals }) => findQuotaDeferral(quota_deferrals, 'full_word'),
    }),
    ...contentRead,
  })
}

/**
 * Needs a known book: an empty `contentBookId` would still give a key and a path, so callers must
 * keep the query disabled until there is one. The projection is part of the key, so `full` and
 * `free` are cached apart.
 */
export function sentenceZoneQuery(
  wordId: string,
  contentBookId: string,
  projection: SentenceProjection,
  source?: Source,
) {
  const path = contentPath(['word', wordId, 'sentence-zone'], { source, book_id: contentBookId, projection })
  return queryOptions({
    queryKey: queryKeys.sentenceZone(wordId, contentBookId, projection, source),
    queryFn: quotaAwareQueryFn(() => apiData(SentenceZone, '获取单词例句', path), {
      deferralOf: ({ quota_deferrals }) => findQuotaDeferral(quota_deferrals, 'sentence_analysis'),
    }),
    ...contentRead,
  })
}

/**
 * Needs a known book, like the sentences. No deferral is looked for in this answer, hence the
 * plainer `contentQueryFn`.
 */
export function wordFrequenciesQuery(wordId: string, contentBookId: string, source?: Source) {
  const path = contentPath(['word', wordId, 'frequencies'], { source, book_id: contentBookId })
  return queryOptions({
    queryKey: queryKeys.wordFrequencies(wordId, contentBookId, source),
    queryFn: contentQueryFn(() => apiData(WordFrequencies, '获取单词词频', path)),
    ...contentRead,
  })
}

/**
 * Takes no book, so it can be read for a word whose book is unknown.
 */
export function wordCollocationsQuery(wordId: string, source?: Source) {
  const path = contentPath(['word', wordId, 'collocations'], { source })
  return queryOptions({
    queryKey: queryKeys.wordCollocations(wordId, source),
    queryFn: contentQueryFn(() => apiData(WordCollocations, '获取单词搭配', path)),
    ...contentRead,
  })
}

/**
 * `rootType` and `rootId` together name the root, in the key and in the path. A withheld part is
 * found under `root_affix_section`.
 */
export function rootMarkupDetailQuery(rootType: MorphemeKind, rootId: string, accent?: Accent | null) {
  return queryOptions({
    queryKey: queryKeys.rootMarkupDetail(rootType, rootId, accent),
    queryFn: quotaAwareQueryFn(
      () => apiData(RootRecord, '获取词根详情', contentPath(['root', rootType, rootId], { accent })),
      { deferralOf: ({ quota_deferrals }) => findQuotaDeferral(quota_deferrals, 'root_affix_section') },
    ),
    ...contentRead,
  })
}
