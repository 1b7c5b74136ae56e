import { useEffect, useRef } from 'react'
import type { SpellingWordState } from '@/ui/session/spelling/spelling-word'
import { type SpellingSoundSink, soundsBetween } from './stage-sounds'

/** Lets the learner hear how the word goes. A word that they come back to keeps silent. */
export function useStageSounds(attempt: SpellingWordState, sounds: SpellingSoundSink | undefined): void {
  const heard = useRef(attempt)
  useEffect(() => {
    const before = heard.current
    heard.current = attempt
    for (const sound of soundsBetween(before, attempt)) sounds?.[sound]()
  }, [attempt, sounds])
}
