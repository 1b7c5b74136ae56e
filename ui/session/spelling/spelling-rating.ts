/*
 * Turns a finished typing into the error counts and the two judgments that its record holds. The
 * target goes through `spellingTarget` first, so that error positions and the submitted answer are
 * compared on the same letters. The shared scoring says whether a typo is exempted at all; the
 * search here then picks the one mistake it applies to. The derived judgment comes from the
 * reduced count, the final one from the learner's choice alone.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { SpellingError } from '@/shared/contracts/learning/spelling-attempt'
import {
  DEFAULT_SPELLING_THRESHOLDS,
  deriveSpellingJudgment,
  isNeighbourKeyTypo,
  scoreSpellingAttempt,
} from '@/shared/contracts/learning/spelling-rating'
import { judgmentOfRating, type SpellingMistake, type SpellingRating } from './spelling-word'
import { spellingTarget } from './typed-letters'

interface FinishedAttempt {
  readonly errors: readonly SpellingMistake[]
  readonly gaveUp: boolean
  readonly userJudgment: SpellingRating | null
  readonly target: string
  readonly submittedAnswer: string
}

interface RatedAttempt {
  readonly rawErrorCount: number
  readonly ratedErrorCount: number
  readonly errorDetails: readonly SpellingError[]
  /** What the typing has earned; it is recorded, never sent as a judgment. */
  readonly derivedJudgment: Judgment
  readonly finalJudgment: Judgment
}

/**
 * A missing or surplus letter has null on one side and can't be a neighbour-key slip.
 */
function isNeighbourKey({ expected, actual }: SpellingMistake): boolean {
  return expected !== null && actual !== null && isNeighbourKeyTypo(expected, actual)
}

/** One slip onto a neighbouring key is forgiven, when the key first pressed there was a neighbour too. */
export function rateSpellingAttempt(attempt: FinishedAttempt): RatedAttempt {
  const { errors, gaveUp, userJudgment, submittedAnswer } = attempt
  const target = spellingTarget(attempt.target)
  const rawErrorCount = errors.length
  const conditions = {
    letterHintCount: 0,
    abandoned: gaveUp,
    timedOut: false,
    thresholds: DEFAULT_SPELLING_THRESHOLDS,
  }
  const { typoExempted } = scoreSpellingAttempt({ ...conditions, target, submittedAnswer, rawErrorCount })
  // Cat typed as "cst" has one mistake, a/s at 1; s still stands there, so the raw count of 1 is
  // rated as 0. After "cqt<<at" the answer holds the right a again, nothing matches, and the count
  // stays 1.
  const forgiven = errors.find(
    (error) =>
      typoExempted &&
      target.charAt(error.position) !== submittedAnswer.charAt(error.position) &&
      isNeighbourKey(error),
  )
  const ratedErrorCount = forgiven ? rawErrorCount - 1 : rawErrorCount
  // Without a choice by the learner, as after a skip, the final judgment is fuzzy.
  return {
    rawErrorCount,
    ratedErrorCount,
    errorDetails: errors.map((error) => ({
      position: error.position,
      expected_char: error.expected,
      actual_char: error.actual,
      typo_exempted: error === forgiven,
    })),
    derivedJudgment: deriveSpellingJudgment({ ...conditions, ratedErrorCount }),
    finalJudgment: judgmentOfRating[userJudgment ?? 'fuzzy'],
  }
}
