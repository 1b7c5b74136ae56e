import {
  assembleWordDetail,
  sentenceZoneUiStatus,
  type WordParts,
} from '@/ui/word/content/assemble-word-detail'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { outlineWord } from '@/ui/word/content/word-outline'

/** A word as its session lists it, to which what was loaded is added. */
type ListedWord = Pick<WordDetailRecord, 'id' | 'spelling'> & Partial<WordDetailRecord>

/** Until its detail has come, a word is what the session knows of it. */
export function withBasicDetail<Word extends ListedWord>(
  word: Word,
  basic: WordDetailRecord | undefined,
): Word & WordDetailRecord {
  return { ...word, ...(basic ?? outlineWord(word)) }
}

/** Without anything loaded the word stays as it is. */
export function withFullWordDetail(word: ListedWord, parts: WordParts | null): WordDetailRecord {
  if (!parts) return withBasicDetail(word, undefined)
  const contentSource = parts.contentSource ?? word.content_source
  const zoneStatus = parts.sentenceZoneUiStatus ?? sentenceZoneUiStatus(parts.sentenceZone, 'ready')
  return { ...word, ...assembleWordDetail({ ...parts, contentSource, sentenceZoneUiStatus: zoneStatus }) }
}
