import type { Judgment, ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { JudgmentCounts } from '@/ui/session/settlement/outcome-view'
import type { RoundProgressMap } from './round-progress'

/** Counts a judgment; the one that it corrects counts no more. */
export function withJudgmentCounted(
  counts: JudgmentCounts,
  judgment: Judgment,
  corrected: Judgment | null | undefined,
): JudgmentCounts {
  const others = corrected ? { ...counts, [corrected]: Math.max(counts[corrected] - 1, 0) } : counts
  return { ...others, [judgment]: others[judgment] + 1 }
}

/** Counts one more word of the round as done. */
export function withWordDone(rounds: RoundProgressMap, round: ReviewRound | undefined): RoundProgressMap {
  const progress = round && rounds[round]
  if (!progress) return rounds
  return { ...rounds, [round]: { ...progress, completed: Math.min(progress.completed + 1, progress.total) } }
}
