import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

/** The level of sentences that say nothing of theirs. */
const DEFAULT_BAND = 'gaokao1700_extra'

/** Of each kind the one sentence that fits the level of the book. */
export interface ChosenSentences {
  readonly activeBand: string
  readonly examples: readonly WordSentence[]
  readonly exams: readonly WordSentence[]
  readonly longs: readonly WordSentence[]
}

export function selectExamplesByBand(word: WordDetailRecord): ChosenSentences {
  const activeBand =
    word.requested_difficulty_band ||
    word.book_difficulty_band ||
    word.available_difficulty_bands?.[0] ||
    DEFAULT_BAND
  const firstOf = (sentences: readonly WordSentence[] = []) => {
    const fitting = sentences.find(({ difficulty_band: band }) => !band || band === activeBand)
    return fitting ? [fitting] : []
  }
  return {
    activeBand,
    examples: firstOf(word.examples),
    exams: firstOf(word.exam_level_examples ?? word.exam_examples),
    longs: firstOf(word.long_sentences),
  }
}

/** The trimmed form in which the word stands in the sentence. */
export function matchedSurfaceOf({ matched_surface: surface }: WordSentence): string | null {
  return surface?.trim() || null
}

const unavailableStatuses = ['loading', 'error', 'context_missing']

export function isSentenceZoneUnavailable(status: string | undefined): boolean {
  return status !== undefined && unavailableStatuses.includes(status)
}
