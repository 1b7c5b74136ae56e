/*
 * Asks for the addresses of sounds: of a word in a book, of a word met in a text, and of a
 * sentence. Only the first is a cached query; the other two are plain calls that ask the server
 * each time. Because an address can expire, the cached one takes its stale time from the address
 * itself and not from a fixed period.
 */
import { type Query, queryOptions } from '@tanstack/react-query'
import type { MarkupSource, SentenceKind } from '@/shared/contracts/content/markup-source'
import type { Accent, SentenceVoice } from '@/shared/contracts/content/voices'
import { SoundAnswer } from '@/shared/contracts/content/word-detail'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { CONTENT_VERSION_POLL_MS, queryKeys } from '@/ui/core/cache/query-keys'
import { audioUrlExpiresAt, audioUrlRefreshLeadMs } from './audio-address'
import { contentPath } from './content-path'

/** An address stays fresh for as long as it can be played. */
function freshFor({ state }: Pick<Query<SoundAnswer>, 'state'>): number {
  const expiresAt = state.data?.audio_url ? audioUrlExpiresAt(state.data.audio_url) : null
  // Without an address, or with one that names no expiry, the answer is treated like other
  // content.
  if (expiresAt === null) return CONTENT_VERSION_POLL_MS
  // Stale time counts from the moment the data arrived, so that moment is subtracted. Data that
  // came at 1,000,000 and expires at 1,600,000, with a lead of 60,000, stays fresh for 540,000 ms.
  // An address already inside the lead would give a negative number and is stale at once.
  return Math.max(0, expiresAt - audioUrlRefreshLeadMs - state.dataUpdatedAt)
}

/**
 * The book is part of the key, so the same word in two books has two entries, each with its own
 * expiry.
 */
export function wordAudioQuery(bookId: string, wordId: string, accent: Accent) {
  return queryOptions({
    queryKey: queryKeys.wordAudio(bookId, wordId, accent),
    queryFn: () =>
      apiData(
        SoundAnswer,
        '获取单词发音',
        contentPath(['word', wordId, 'audio'], { book_id: bookId, accent }),
      ),
    staleTime: freshFor,
    meta: contentQueryMeta,
  })
}

export interface AskedPhonetic {
  readonly wordId: string
  readonly source: MarkupSource | null
  readonly accent: Accent
}

/** The sound of a word met in a text, whatever book it belongs to. */
export function fetchWordPhoneticAudio({ wordId, source, accent }: AskedPhonetic): Promise<SoundAnswer> {
  // No book goes into this path; the source and the accent are all the server is told besides the
  // word.
  const path = contentPath(['word', wordId, 'phonetic-audio'], { source, accent })
  return apiData(SoundAnswer, '获取单词发音', path)
}

export interface AskedSentence {
  readonly bookId: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly accent: Accent
  readonly voice: SentenceVoice
  readonly source?: MarkupSource | null | undefined
}

/**
 * Not cached here: a caller that plays a sentence repeatedly has to keep the answer itself and
 * mind its expiry.
 */
export function fetchSentenceAudio(asked: AskedSentence): Promise<SoundAnswer> {
  const path = contentPath(['sentence-audio'], {
    source: asked.source,
    book_id: asked.bookId,
    sentence_kind: asked.sentenceKind,
    sentence_id: asked.sentenceId,
    accent: asked.accent,
    voice: asked.voice,
  })
  return apiData(SoundAnswer, '获取例句发音', path)
}
