// NOT BUILT
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

/** Of each kind the one sentence that fits the level of the book. */
export interface ChosenSentences {
  readonly activeBand: string
  readonly examples: readonly WordSentence[]
  readonly exams: readonly WordSentence[]
  readonly longs: readonly WordSentence[]
}

export function selectExamplesByBand(_word: WordDetailRecord): ChosenSentences {
  return { activeBand: '', examples: [], exams: [], longs: [] }
}

/** The trimmed form in which the word stands in the sentence. */
export function matchedSurfaceOf(_sentence: WordSentence): string | null {
  return null
}

export function isSentenceZoneUnavailable(_status: string | undefined): boolean {
  return false
}
