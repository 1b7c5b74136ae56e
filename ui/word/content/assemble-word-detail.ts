import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { WordCollocations, WordDetail, WordFrequencies } from '@/shared/contracts/content/word-detail'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { findQuotaDeferral } from './quota-aware-query-fn'
import type { WordDetailRecord, ZoneSentences } from './word-detail-record'

/** What has arrived of a word, and what became of the rest. */
export interface WordParts {
  readonly basic: WordDetail
  readonly contentSource?: MarkupSource | null | undefined
  readonly sentenceZone?: SentenceZone | undefined
  readonly sentenceZoneUiStatus?: string | undefined
  readonly sentenceZoneError?: unknown
  readonly frequencies?: WordFrequencies | undefined
  readonly frequenciesError?: boolean | undefined
  readonly collocations?: WordCollocations | undefined
  readonly collocationsError?: unknown
}

/** What the server says of the sentences, or the fallback while it has said nothing. */
export function sentenceZoneUiStatus(zone: SentenceZone | null | undefined, fallback: string): string {
  return zone?.status ?? fallback
}

/** Adds the sentences and their status. Instead of sentences the server may say why there are none. */
export function mergeSentenceZone<Word extends object>(
  word: Word,
  zone: SentenceZone,
  status: string | undefined,
): Word & Partial<ZoneSentences> & Pick<WordDetailRecord, 'book_id' | 'sentence_zone_status'> {
  if (zone.status !== 'ready') return { ...word, sentence_zone_status: status }
  const { status: _status, quota_deferrals: _deferrals, ...sentences } = zone
  return { ...word, ...sentences, sentence_zone_status: status }
}

export function assembleWordDetail(parts: WordParts): WordDetailRecord {
  const { basic, sentenceZone: zone, sentenceZoneUiStatus: status } = parts
  const word = { content_source: parts.contentSource ?? null, ...basic }
  return {
    ...(zone ? mergeSentenceZone(word, zone, status) : { ...word, sentence_zone_status: status }),
    sentence_zone_error: parts.sentenceZoneError ?? undefined,
    sentence_zone_deferral: zone && findQuotaDeferral(zone.quota_deferrals, 'sentence_analysis'),
    content_deferral: findQuotaDeferral(basic.quota_deferrals, 'full_word'),
    frequencies: parts.frequencies,
    frequencies_error: parts.frequenciesError || undefined,
    collocations: parts.collocations,
    collocations_error: parts.collocationsError || undefined,
  }
}

/**
 * What keeps the word from the learner: that nothing of it came, or that its texts are withheld. What has once arrived
 * stays on the screen when reading it again fails.
 */
export function wordDetailError(word: WordDetailRecord | undefined, basicFailure: unknown): unknown {
  if (!word) return basicFailure ?? null
  return word.content_deferral ? contentQuotaError(word.content_deferral) : null
}
