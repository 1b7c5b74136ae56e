import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { ReviewPath } from './review-paths'
import type { R5Seconds } from './use-r5-time-limit'

interface ReviewRoundPathOptions {
  readonly enabled: boolean
  readonly round: ReviewRound | null | undefined
  readonly exampleSentence: string | undefined
  readonly currentWordId: string | undefined
  readonly revealDetails: (wordId: string) => unknown
}

interface ReviewRoundPath {
  readonly path: ReviewPath | null
  readonly r5Seconds: R5Seconds
  readonly settingsReady: boolean
  readonly acknowledging: boolean
  readonly introOpen: boolean
  readonly introRound: ReviewRound | null
  readonly setIntroOpen: (open: boolean) => void
  readonly confirmIntro: (suppress: boolean) => unknown
}

/** How the word in front is passed, and whether its round is introduced first. */
export function useReviewRoundPath(_: ReviewRoundPathOptions): ReviewRoundPath {
  throw new Error('NOT BUILT')
}
