import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { JudgmentLabels } from '@/ui/session/canvas/judgment-grades'

/** How a word is passed in one round. */
export interface ReviewPath {
  readonly kind: 'read-memory' | 'self-recall' | 'example-comprehension' | 'timed-recall'
  readonly detailsUpfront: boolean
  readonly submitSeenOnNext: boolean
  readonly showCountdownRing: boolean
  readonly showExamplePrompt: boolean
  readonly judgmentLabels?: JudgmentLabels
}

export function reviewPathOfRound(
  _round: ReviewRound | null | undefined,
  _word: { readonly hasReviewExample: boolean },
): ReviewPath | null {
  throw new Error('NOT BUILT')
}
