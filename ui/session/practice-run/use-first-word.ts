import { useEffect } from 'react'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import type { FirstWord } from './first-word'

/** Lets the study time of a session begin with its first word: waiting for the server is neither study nor racing. */
export function useFirstWord(firstWord: FirstWord, clock: StudyClock, isWordShown: boolean): void {
  useEffect(() => {
    let isShown = isWordShown
    // A question about changed words may take its place before anything is painted.
    queueMicrotask(() => {
      if (isShown && firstWord.show()) clock.resetClock(0)
    })
    return () => {
      isShown = false
    }
  }, [firstWord, clock, isWordShown])
}
