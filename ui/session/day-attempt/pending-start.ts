import type { DayAttemptStrategy } from '@/shared/contracts/learning/days'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { takeResumeDriftAnswer } from '@/ui/session/drift/answer-memo'

type Intent = DayAttemptStrategy | undefined

/** What the next start still has to say. */
export interface PendingStart {
  readonly intent: Intent
  readonly decision: ResumeDriftDecision | null
  /** The learner has already chosen to go on as before. */
  readonly keep: boolean
}

export const plainStart: PendingStart = { intent: undefined, decision: null, keep: false }

/** With the answer that the learner gave on the page before; an attempt begun anew has no use for it. */
function firstStart(intent: Intent, answerKey: string): PendingStart {
  const answered = takeResumeDriftAnswer(answerKey)
  if (intent && intent !== 'continue') return { ...plainStart, intent: 'restart_with_new_settings' }
  if (answered?.kind === 'decide') return { intent, decision: answered.decision, keep: false }
  return { intent, decision: null, keep: answered !== null }
}

/** Another intent has a first start of its own. */
export function createPendingStarts(answerKey: string, intentOf: () => Intent) {
  let held: { readonly intent: Intent; readonly pending: PendingStart } | null = null
  const leave = (pending: PendingStart) => {
    held = { intent: intentOf(), pending }
  }
  return {
    next(): PendingStart {
      if (held?.intent !== intentOf()) held = null
      held ??= { intent: intentOf(), pending: firstStart(intentOf(), answerKey) }
      return held.pending
    },
    leave,
  }
}
