import { useLayoutEffect, useMemo, useRef } from 'react'
import type { AttemptSurroundings } from './attempt-state'
import { createDayAttempt, type DayAttemptRun } from './day-attempt'

/** The attempt of the Day that the screen shows; another Day has another one. */
export function useDayAttempt(answerKey: string, surroundings: AttemptSurroundings): DayAttemptRun {
  const latest = useRef(surroundings)
  useLayoutEffect(() => {
    latest.current = surroundings
  })
  const attempt = useMemo(() => createDayAttempt(answerKey, () => latest.current), [answerKey])
  useLayoutEffect(() => attempt.close, [attempt])
  return attempt
}
