import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { type SessionProgress, toSessionProgress } from '@/ui/session/wrapup/session-progress'
import type { DayWalk } from './day-walk'
import { claimedPosition } from './place-claim'

/** The rating that the learner has chosen for the word on screen, also while it is on its way. */
export function shownJudgment({ visit, passed, index }: DayWalk): Judgment | null {
  return visit.kind === 'judging' ? visit.judgment : (passed.get(index)?.judgment ?? null)
}

/** What was passed here counts before the server has said so. */
export function dayProgress({ attempt, claim }: DayWalk, total: number): SessionProgress {
  return toSessionProgress({
    kind: 'attempt',
    completed: attempt?.position ?? 0,
    claimed: claimedPosition(claim, attempt?.id),
    total,
  })
}
