import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import { matchedSurfaceOf } from '@/ui/word/detail/select-examples'
import { findTargetWordMatches } from '@/ui/word/detail/target-word'

/** The two kinds of sentences that a zone can switch between. */
export type SentenceSlot = 'exam' | 'long'

interface SlotSentences {
  readonly word: { readonly spelling: string }
  readonly exams: readonly WordSentence[]
  readonly longs: readonly WordSentence[]
}

/** How often the word stands in the sentences of each slot. */
export function countSentenceSlotHits({
  word,
  exams,
  longs,
}: SlotSentences): Readonly<Record<SentenceSlot, number>> {
  const hitsIn = (sentences: readonly WordSentence[]) =>
    sentences.flatMap((sentence) =>
      findTargetWordMatches(sentence.sentence, word.spelling, { surface: matchedSurfaceOf(sentence) }),
    ).length
  return { exam: hitsIn(exams), long: hitsIn(longs) }
}

interface SlotChoice {
  readonly availableSlots: readonly SentenceSlot[]
  readonly counts: Readonly<Record<SentenceSlot, number>>
}

/** A sentence that shows the word goes before one that only has it in another form. */
export function pickInitialSentenceSlot({ availableSlots, counts }: SlotChoice): SentenceSlot {
  return availableSlots.find((slot) => counts[slot] > 0) ?? availableSlots[0] ?? 'exam'
}
