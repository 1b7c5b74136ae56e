/*
 * Describes words that were left out, for settlements and for paged answers. skipHistory sums up
 * each segment, splitting its words into those still skipped and those restored. describeSkipped
 * adds the spelling and meaning to a single word, and skippedPage cuts one page out of a longer
 * list while counting the whole of it.
 */
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { SkipHistory } from '@/shared/contracts/learning/settlement'
import { isoTime } from '../data/clock'
import type { Learner } from '../data/learner'
import type { SkipSegment } from '../data/study-log'
import { wordLine } from '../words/presented'
import type { SkippedWord } from './skips'

/** How many words a "skipped" answer holds. */
const SKIPPED_PAGE = 50

function countReasons(words: readonly SkippedWord[]): Readonly<Record<string, number>> {
  const counts: Record<string, number> = {}
  for (const { reason } of words) counts[reason] = (counts[reason] ?? 0) + 1
  return counts
}

function describeSegment({ id, at, words }: SkipSegment): SkipHistory['segments'][number] {
  const still = words.filter((word) => word.restored_at === undefined)
  // Words without a restore time yield an empty array, which flatMap drops, so this holds times
  // only. It may be empty, and the span below is then null, because Math.min and Math.max of
  // nothing are infinite and are no times.
  const restored = words.flatMap((word) => word.restored_at ?? [])
  // The Set lists each reason once, in the order in which the words first show it.
  const reasons = [...new Set(still.map((word) => word.reason))]
  return {
    id,
    at: isoTime(at),
    original_count: words.length,
    still_count: still.length,
    restored_count: restored.length,
    still_by_reason: reasons.map((reason) => ({
      reason,
      count: still.filter((word) => word.reason === reason).length,
    })),
    restored_span:
      restored.length > 0
        ? { first_at: isoTime(Math.min(...restored)), last_at: isoTime(Math.max(...restored)) }
        : null,
  }
}

export function skipHistory(segments: readonly SkipSegment[]): SkipHistory {
  return { segments: segments.map(describeSegment) }
}

export function describeSkipped<T extends SkippedWord>(learner: Learner, word: T) {
  const { spelling, definition_cn } = wordLine(learner, word.word_id)
  return { word_id: word.word_id, spelling, definition_cn, reason: word.reason }
}

interface AskedSkipped {
  readonly skipped_reason?: ExclusionReason | undefined
  readonly skipped_offset: number
}

/** One page of the words left out, all of them counted by reason. */
export function skippedPage<T extends SkippedWord>(words: readonly T[], asked: AskedSkipped) {
  const { skipped_reason, skipped_offset } = asked
  // The reason narrows the page but not skipped_total or skipped_counts, which cover all words.
  // With 120 wanted words, offset 100 gives the last 20, and offset 120 gives an empty page.
  const wanted = words.filter(({ reason }) => skipped_reason === undefined || reason === skipped_reason)
  return {
    skipped: wanted.slice(skipped_offset, skipped_offset + SKIPPED_PAGE),
    skipped_total: words.length,
    skipped_counts: countReasons(words),
  }
}
