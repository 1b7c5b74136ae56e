import { useCallback, useEffect, useRef, useState } from 'react'
import { perfNow } from '@/ui/session/clock/perf-marks'
import { createResponseTimer, type JudgmentMeta, type ResponseTimer } from './response-timer'

export type { JudgmentMeta } from './response-timer'

/** Whether the learner can be looking at the page. */
export function isDocumentAttentive(): boolean {
  if (typeof document === 'undefined') return true
  return !document.hidden && (document.hasFocus?.() ?? true)
}

/** Measures how long the learner takes to answer the word on screen. */
export function useResponseTimer(): Pick<ResponseTimer, 'startTimer' | 'getJudgmentMeta'> {
  const [timer] = useState(() => createResponseTimer(perfNow, isDocumentAttentive))
  useEffect(() => {
    window.addEventListener('blur', timer.noteAbsence)
    document.addEventListener('visibilitychange', timer.noteAbsence)
    return () => {
      window.removeEventListener('blur', timer.noteAbsence)
      document.removeEventListener('visibilitychange', timer.noteAbsence)
    }
  }, [timer])
  return timer
}

interface WordResponseTimerOptions {
  readonly currentWordId: string | null | undefined
  /** Changes with every word judged; a word that was not judged is timed anew. */
  readonly judged: unknown
  readonly isCurrentWordJudged?: boolean | undefined
}

/** Times every word that comes onto the screen; a word judged already keeps its measurement while it stays. */
export function useWordResponseTimer(options: WordResponseTimerOptions): {
  readonly getJudgmentMeta: () => JudgmentMeta
  readonly markRevisionJudgment: () => void
} {
  const { currentWordId, judged, isCurrentWordJudged = false } = options
  const { startTimer, getJudgmentMeta } = useResponseTimer()
  const lastWordId = useRef<string>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a repeated word is told from the one before by what was judged.
  useEffect(() => {
    if (!currentWordId) return
    if (currentWordId !== lastWordId.current || !isCurrentWordJudged) startTimer(isCurrentWordJudged)
    lastWordId.current = currentWordId
  }, [currentWordId, judged, isCurrentWordJudged, startTimer])

  const markRevisionJudgment = useCallback(() => startTimer(true), [startTimer])
  return { getJudgmentMeta, markRevisionJudgment }
}
