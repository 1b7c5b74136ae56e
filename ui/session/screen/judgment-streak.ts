import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentFeedback } from '@/ui/session/canvas/judgment-feedback'

/** The judgments given on one screen: the last one, and how many in a row were recognized. */
export interface GivenJudgments {
  readonly streak: number
  readonly feedback: JudgmentFeedback | null
  /** Whether the buttons still confirm the last one. */
  readonly confirmation: 'showing' | 'over' | 'none'
}

export const nothingGiven: GivenJudgments = { streak: 0, feedback: null, confirmation: 'none' }

export interface StreakWord {
  readonly wordId: string
  /** False for a change of mind about a word judged before. */
  readonly countsTowardCombo?: boolean
}

const milestones = [5, 10, 20] as const

export function giveJudgment(
  given: GivenJudgments,
  kind: Judgment,
  { wordId, countsTowardCombo = true }: StreakWord,
): GivenJudgments {
  const extended = kind === 'recognized' ? given.streak + 1 : 0
  const streak = countsTowardCombo ? extended : given.streak
  const milestone = countsTowardCombo ? milestones.find((length) => length === streak) : undefined
  const seq = (given.feedback?.seq ?? 0) + 1
  return { streak, feedback: { kind, seq, milestone: milestone ?? null, wordId }, confirmation: 'showing' }
}
