import { usePresentationGen } from './PresentationSlot'
import { usePresentations } from './presentations'

export interface PresentationForeground {
  /** The learner is looking here. */
  readonly foreground: boolean
  /** Shown for the first time, not gone back to. */
  readonly openedFresh: boolean
}

export function usePresentationForeground(): PresentationForeground {
  const gen = usePresentationGen()
  const foregroundId = usePresentations((state) => state.foregroundId)
  const isShown = usePresentations(({ gens }) => gens.some(({ id }) => id === gen?.id))
  if (!gen || !isShown) return { foreground: foregroundId === null, openedFresh: gen === null }
  return { foreground: gen.id === foregroundId, openedFresh: gen.reason === 'opened' }
}
