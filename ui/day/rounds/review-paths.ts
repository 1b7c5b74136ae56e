import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { JudgmentLabels } from '@/ui/session/canvas/judgment-grades'

/** How a word is passed in one round. */
export interface ReviewPath {
  readonly kind: 'read-memory' | 'self-recall' | 'example-comprehension' | 'timed-recall'
  readonly detailsUpfront: boolean
  /** Going on says that the word was seen; it is not judged. */
  readonly submitSeenOnNext: boolean
  readonly showCountdownRing: boolean
  /** The word is shown in a sentence. */
  readonly showExamplePrompt: boolean
  readonly judgmentLabels?: JudgmentLabels
}

const reading: ReviewPath = {
  kind: 'read-memory',
  detailsUpfront: true,
  submitSeenOnNext: true,
  showCountdownRing: false,
  showExamplePrompt: false,
}
const recalling: ReviewPath = {
  kind: 'self-recall',
  detailsUpfront: false,
  submitSeenOnNext: false,
  showCountdownRing: false,
  showExamplePrompt: false,
}

const REVIEW_PATHS: Readonly<Record<ReviewRound, ReviewPath>> = {
  R1: reading,
  R2: reading,
  R3: recalling,
  R4: {
    ...recalling,
    kind: 'example-comprehension',
    showExamplePrompt: true,
    judgmentLabels: { recognized: '读懂了', fuzzy: '有点模糊', unknown: '没读懂' },
  },
  R5: { ...recalling, kind: 'timed-recall', showCountdownRing: true },
}

/** A word without a sentence can't be understood in one: it is recalled by itself. */
export function reviewPathOfRound(
  round: ReviewRound | null | undefined,
  { hasReviewExample }: { readonly hasReviewExample: boolean },
): ReviewPath | null {
  if (!round) return null
  const path = REVIEW_PATHS[round]
  return path.showExamplePrompt && !hasReviewExample ? recalling : path
}
