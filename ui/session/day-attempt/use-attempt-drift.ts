/*
 * Puts the question about changed words to the learner while the start is at `asking`, and hands
 * the decision to the attempt. The session held by that state supplies both the drift to ask about
 * and the count of words left.
 */
import { useEffect } from 'react'
import type { DaySession } from '@/shared/contracts/learning/days'
import { parseResumeDrift } from '@/ui/session/drift/resume-drift'
import { type ResumeDriftPromptState, useResumeDriftPrompt } from '@/ui/session/drift/use-resume-drift-prompt'
import type { AttemptStart } from './attempt-state'
import type { DayAttemptRun } from './day-attempt'
import { remainingWordsOf } from './session-words'

interface AttemptDrift {
  readonly prompt: ResumeDriftPromptState | null
  /** Null while nothing is asked. */
  readonly remainingWords: number | null
}

/** Asks about words that changed elsewhere before the learner goes on with the attempt. */
export function useAttemptDrift(
  answerKey: string,
  attempt: DayAttemptRun,
  start: AttemptStart,
): AttemptDrift {
  const asked = start.status === 'asking' ? start.session : null
  const { prompt, ask, reset } = useResumeDriftPrompt<DaySession>({
    host: 'attempt',
    identity: answerKey,
    send: attempt.sendDecision,
    appliedOf: ({ session_entry }) => session_entry.resume_drift_applied,
    onApplied: attempt.ready,
    // Goes on with the session already in hand, without reading it again.
    onKeep: () => asked && attempt.ready(asked),
    onReread: () => void attempt.reread(),
    // The screen itself leaves.
    onCancel: () => {},
    onFail: attempt.fail,
  })

  const { drift } = parseResumeDrift(asked?.session_entry)
  // Dependencies are compared by identity, so a new `drift` object asks again, and a missing one
  // clears the prompt.
  useEffect(() => {
    if (drift) ask(drift)
    else reset()
  }, [drift, ask, reset])

  // A word due in several rounds counts once here.
  return { prompt, remainingWords: asked && remainingWordsOf(asked) }
}
