/*
 * Decides whether a learner's skip settings leave a word out, and keeps the record of words that
 * were. skipReason looks at the present judgments and marks, while a segment holds the reasons
 * found when it was made. stillSkipped reads the segments back without the restored words.
 */
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { Account } from '../data/account'
import { marksOf, wordInBook } from '../data/facts'
import type { SkipSegment, Skips } from '../data/study-log'

export const NO_SKIPS: Skips = {
  exclude_known: false,
  exclude_judged: false,
  exclude_fuzzy: false,
  exclude_unknown: false,
  exclude_analysis_marked: false,
  exclude_mnemonic_marked: false,
}

/** The skip settings among others. */
export function skipsOf(settings: Skips): Skips {
  // Naming the fields one by one drops whatever else a wider settings object carries.
  const { exclude_known, exclude_judged, exclude_fuzzy, exclude_unknown } = settings
  const { exclude_analysis_marked, exclude_mnemonic_marked } = settings
  return {
    exclude_known,
    exclude_judged,
    exclude_fuzzy,
    exclude_unknown,
    exclude_analysis_marked,
    exclude_mnemonic_marked,
  }
}

/** Why these settings leave a word out, if they do: the first reason that holds. */
export function skipReason(
  account: Account,
  bookId: string,
  wordId: string,
  skips: Skips,
): ExclusionReason | null {
  const { judgments } = wordInBook(account, bookId, wordId)
  // Only the latest judgment counts. A word never judged gives undefined here and can be left out
  // only for its marks.
  const last = judgments.at(-1)?.judgment
  const marks = marksOf(account, wordId)
  // The order of the tests settles which reason is reported: with exclude_judged and exclude_known
  // both set, a recognized word is 'judged', not 'known'.
  if (skips.exclude_judged && last) return 'judged'
  if (skips.exclude_known && last === 'recognized') return 'known'
  if (skips.exclude_fuzzy && last === 'fuzzy') return 'fuzzy'
  if (skips.exclude_unknown && last === 'unknown') return 'unknown'
  if (skips.exclude_analysis_marked && marks.analysis.size > 0) return 'analysis_mark'
  if (skips.exclude_mnemonic_marked && marks.mnemonic) return 'mnemonic_mark'
  return null
}

export interface SkippedWord {
  readonly word_id: string
  readonly reason: ExclusionReason
}

export const OPENING = 'opening'

export function openingSegment(at: number, words: readonly SkippedWord[]): SkipSegment {
  // The Map keeps one entry for each word_id. A repeated word stays at its first position but
  // takes the reason given last.
  return { id: OPENING, at, words: [...new Map(words.map((word) => [word.word_id, word])).values()] }
}

/** The words that are still left out, by the last segment that did it. */
export function stillSkipped(segments: readonly SkipSegment[]): readonly SkippedWord[] {
  return segments.flatMap((segment) => segment.words.filter((word) => word.restored_at === undefined))
}
