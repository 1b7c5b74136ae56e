import { useState } from 'react'
import { useQueryBlockPhase } from '@/ui/kit/feedback/query-block-phase'
import type { SessionAvailability } from '@/ui/session/plans/availability'

const RELOAD_TIMING = { delayMs: 300, dwellMs: 0 }

/**
 * Every change of the settings has the words counted anew. What was known before stays on screen meanwhile, unless that
 * takes long: nothing may flash at each tick. `isBusy` says that it isn't certain just now.
 */
export function useSteadyAvailability(availability: SessionAvailability) {
  const isLoading = availability.state === 'loading'
  const phase = useQueryBlockPhase(isLoading ? 'loading' : 'data', RELOAD_TIMING)
  const [known, setKnown] = useState(availability)
  if (!isLoading && known !== availability) setKnown(availability)
  const isBusy = isLoading && phase !== 'loading' && (known.state === 'ready' || known.state === 'empty')
  return { shown: isBusy ? known : availability, isBusy }
}
