/*
 * Asks the server which word stands at a token of a sentence and wraps the request as a cached
 * query. The caller gives the sentence's kind and id and the token's index; the word's text isn't
 * sent.
 */
import { queryOptions } from '@tanstack/react-query'
import type { SentenceKind } from '@/shared/contracts/content/markup-source'
import { SentenceWordAnswer } from '@/shared/contracts/content/sentence-word'
import { apiData } from '@/ui/core/api/api-data'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'

export interface AskedToken {
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly tokenIndex: number
}

export function fetchSentenceWord({ sentenceKind, sentenceId, tokenIndex }: AskedToken) {
  const query = new URLSearchParams({
    sentence_kind: sentenceKind,
    sentence_id: sentenceId,
    token_index: String(tokenIndex),
  })
  return apiData(SentenceWordAnswer, '句中查词', `/api/v1/user/content/sentence-word?${query}`)
}

/** Which word of the library stands at a place in a sentence. Whoever asks shows the failure. */
export function sentenceWordQuery(asked: AskedToken) {
  // The key carries the same three values as the address, so two tokens of one sentence don't
  // share an answer.
  return queryOptions({
    queryKey: queryKeys.sentenceWord(asked.sentenceKind, asked.sentenceId, asked.tokenIndex),
    queryFn: () => fetchSentenceWord(asked),
    meta: silentQueryMeta,
  })
}
