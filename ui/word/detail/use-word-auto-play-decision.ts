import { useState } from 'react'
import { resolveAutoPlay } from '@/ui/core/preferences/auto-play'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'

interface ShownDetails {
  readonly wordId: string
  readonly detailsRevealed: boolean
}

export interface WordAutoPlayDecision {
  readonly shouldAutoPlay: boolean
  readonly shouldAutoPlayExample: boolean
}

/** Whether the details of a word were open when it first appeared. */
function createFirstAppearances() {
  const openFromStart = new Map<string, boolean>()
  return ({ wordId, detailsRevealed }: ShownDetails): boolean => {
    const known = openFromStart.get(wordId)
    if (known === undefined) openFromStart.set(wordId, detailsRevealed)
    return known ?? detailsRevealed
  }
}

/** A change holds from what is shown next: nothing begins to sound behind the settings in which it is switched on. */
function useHeldPreferences(details: ShownDetails | undefined) {
  const wordAutoPlay = useLocalPreferencesStore((state) => state.wordAutoPlay)
  const exampleAutoPlay = useLocalPreferencesStore((state) => state.exampleAutoPlay)
  const shown = details && `${details.wordId}:${details.detailsRevealed}`
  const latest = { shown, wordAutoPlay, exampleAutoPlay }
  const [held, setHeld] = useState(latest)
  if (!shown) return latest
  if (held.shown === shown) return held
  setHeld(latest)
  return latest
}

/** What plays by itself in a scene. Without details these count as open from the start. */
export function useWordAutoPlayDecision(
  scene: string | undefined,
  details?: ShownDetails,
): WordAutoPlayDecision {
  const [wasOpenFromStart] = useState(createFirstAppearances)
  const preferences = useHeldPreferences(details)

  const detailsAlreadyOpen = details ? wasOpenFromStart(details) : true
  if (!scene) return { shouldAutoPlay: false, shouldAutoPlayExample: false }
  const isReveal = details?.detailsRevealed === true && !detailsAlreadyOpen
  const { word, example } = resolveAutoPlay(scene, preferences, {
    moment: isReveal ? 'reveal' : 'appear',
    detailsAlreadyOpen,
  })
  return { shouldAutoPlay: word, shouldAutoPlayExample: example }
}
