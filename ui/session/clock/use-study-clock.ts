/*
 * Gives a session screen one study clock for as long as it is mounted and, when the screen passes
 * a current word, measures the time from one word to the next. The clock keeps its state outside
 * React, so calling it redraws nothing by itself.
 */
import { useEffect, useRef, useState } from 'react'
import { perfNow, recordPerfMark } from './perf-marks'
import { createStudyClock, type StudyClock } from './study-clock'

interface StudyClockOptions {
  /** For screens that want each change of word measured. */
  readonly currentWord?:
    | { readonly id: string; readonly review_round?: string | undefined }
    | null
    | undefined
}

/** The study clock of a session screen; it lives as long as the screen. */
export function useStudyClock({ currentWord }: StudyClockOptions = {}): StudyClock {
  const [clock] = useState(() => createStudyClock(Date.now))
  useWordSwitchMarks(currentWord?.id, currentWord?.review_round)
  return clock
}

function useWordSwitchMarks(wordId: string | undefined, round: string | undefined): void {
  const latest = useRef<{ readonly wordId: string; readonly round: string | undefined; readonly at: number }>(
    null,
  )
  useEffect(() => {
    const previous = latest.current
    // While no word is given the last one stays in the ref, so such a gap counts toward the next
    // switch.
    if (wordId === undefined || (previous?.wordId === wordId && previous.round === round)) return
    const at = perfNow()
    latest.current = { wordId, round, at }
    if (!previous) return
    recordPerfMark('word-switch', { durationMs: Math.round(at - previous.at), wordId, round: round ?? null })
  }, [wordId, round])
}
