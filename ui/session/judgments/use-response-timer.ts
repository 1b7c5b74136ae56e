import { useCallback, useEffect, useRef, useState } from 'react'
import { isOverlayOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'
import { perfNow } from '@/ui/session/clock/perf-marks'
import { createResponseTimer, type ResponseTimer, type WordResponseTimer } from './response-timer'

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
    // Who changes a setting or searches meanwhile doesn't think about the word.
    const unsubscribe = subscribeOverlayState(() => {
      if (isOverlayOpen()) timer.noteAbsence()
    })
    return () => {
      unsubscribe()
      window.removeEventListener('blur', timer.noteAbsence)
      document.removeEventListener('visibilitychange', timer.noteAbsence)
    }
  }, [timer])
  return timer
}

interface WordResponseTimerOptions {
  /**
   * Tells the word from the one shown before it: where a word can follow itself, its round belongs to it. Null while
   * no word is on screen, the end of a session included.
   */
  readonly currentWordId: string | null | undefined
  /** Whether the session has a judgment of that word. */
  readonly judged: boolean
}

/** Times every word that comes onto the screen; once judged, it keeps its measurement while it stays. */
export function useWordResponseTimer({ currentWordId, judged }: WordResponseTimerOptions): WordResponseTimer {
  const { startTimer, getJudgmentMeta } = useResponseTimer()
  const lastWordId = useRef<string>(null)

  useEffect(() => {
    if (!currentWordId) return
    if (currentWordId !== lastWordId.current || !judged) startTimer(judged)
    lastWordId.current = currentWordId
  }, [currentWordId, judged, startTimer])

  const markRevisionJudgment = useCallback(() => startTimer(true), [startTimer])
  return { getJudgmentMeta, markRevisionJudgment }
}
