/*
 * Brings a session to its end, either when the returned function is called or by itself once the
 * learner is past the last word. The phase of the run guards it: walking turns to settling before
 * anything is awaited, so a second call finds another phase and does nothing. A session with an
 * entry source and a host then leaves through the wrap-up; the others wait for an outcome and
 * become settled with it.
 */
import { useEffect, useEffectEvent } from 'react'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import type { PathPlace } from './batch-path'
import { passRecordRest } from './pass-record-rest'
import type { VocabularyWrapup } from './use-vocabulary-wrapup'
import type { VocabularySessionInput } from './vocabulary-judgment-session'
import type { VocabularyRun } from './vocabulary-run'
import type { VocabularyWalk } from './vocabulary-walk'

interface VocabularyEndOptions {
  readonly run: VocabularyRun
  readonly walk: VocabularyWalk
  readonly clock: StudyClock
  readonly input: Pick<VocabularySessionInput, 'sessionEntrySource' | 'onExit'>
  readonly wrapup: VocabularyWrapup
  readonly place: PathPlace
}

/** Ends a session over words of the notebook, once, by the function that it returns. */
export function useVocabularyEnd(options: VocabularyEndOptions): (finished: boolean) => Promise<void> {
  const { run, walk, clock, input, wrapup, place } = options

  async function finish(finished: boolean): Promise<void> {
    // Read from the run and not from the drawn `walk`, which may be a step behind and still say
    // walking.
    const { sessionId, phase } = run.walk()
    if (phase.kind !== 'walking') return
    clock.settleSessionTime()
    run.change(sessionId, (current) => ({ ...current, phase: { kind: 'settling' } }))
    // The host takes over here, so the phase stays at settling and no outcome is stored.
    if (input.sessionEntrySource !== undefined && input.onExit) {
      wrapup.exit({ finished })
      return
    }
    const outcome = await wrapup.complete({ finished })
    // Uses the id taken before the wait, so the outcome is addressed to the session that was
    // finished even if another has begun since.
    run.change(sessionId, (current) => ({ ...current, phase: { kind: 'settled', outcome } }))
  }

  // A word may be gone by its own judgment, which has to be counted first.
  const isOver = place.isPastEnd && walk.unconfirmed === null
  const finishPassed = useEffectEvent(() => {
    // The rest of the record is passed before the session is completed, so that the record is at
    // its end when it closes.
    if (wrapup.path.isWalkedThrough) passRecordRest(wrapup)
    void finish(true)
  })
  // Depends on `isOver` alone; the effect event reads the latest values without making the effect
  // run again when they change.
  useEffect(() => {
    if (isOver) finishPassed()
  }, [isOver])

  return finish
}
