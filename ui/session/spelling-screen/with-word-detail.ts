import {
  assembleWordDetail,
  mergeBasicDetail,
  mergeSentenceZone,
  sentenceZoneUiStatus,
  type WordParts,
} from '@/ui/word/content/assemble-word-detail'
import { findQuotaDeferral } from '@/ui/word/content/quota-aware-query-fn'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { outlineWord } from '@/ui/word/content/word-outline'

/** A word as its session lists it, to which what was loaded is added. */
type ListedWord = Pick<WordDetailRecord, 'id' | 'spelling'> & Partial<WordDetailRecord>

const zoneStatusOf = ({ sentenceZone, sentenceZoneUiStatus: status }: WordParts) =>
  status ?? sentenceZoneUiStatus(sentenceZone, 'ready')

/** Until its detail has come, a word is what the session knows of it. */
export function withBasicDetail<Word extends ListedWord>(
  word: Word,
  basic: WordDetailRecord | undefined,
): Word & WordDetailRecord {
  return { ...word, ...(basic ?? outlineWord(word)) }
}

export function withSentenceZone<Word extends ListedWord>(
  word: Word,
  parts: WordParts,
): Word & WordDetailRecord {
  const { sentenceZone: zone, sentenceZoneError: error } = parts
  const basic = mergeBasicDetail(word, parts.basic)
  const status = zoneStatusOf(parts)
  return {
    ...(zone ? mergeSentenceZone(basic, zone, status) : { ...basic, sentence_zone_status: status }),
    ...(zone && { sentence_zone_deferral: findQuotaDeferral(zone.quota_deferrals, 'sentence_analysis') }),
    ...(error ? { sentence_zone_error: error } : {}),
  }
}

/** Without anything loaded the word stays as it is. */
export function withFullWordDetail(word: ListedWord, parts: WordParts | null): WordDetailRecord {
  if (!parts) return withBasicDetail(word, undefined)
  const contentSource = parts.contentSource ?? word.content_source
  return {
    ...word,
    ...assembleWordDetail({ ...parts, contentSource, sentenceZoneUiStatus: zoneStatusOf(parts) }),
  }
}
