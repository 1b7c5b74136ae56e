import { useLayoutEffect, useMemo } from 'react'
import { useShallow } from 'zustand/react/shallow'
import { gensOf } from './presentation-gens'
import type { PresentationExpectation } from './presentation-navigation'
import { presentations, usePresentations } from './presentations'

/** Its popovers are gone once the component is, but not while it only mounts anew. */
export function usePresentationProviderLifecycle(provider: string): void {
  useLayoutEffect(() => presentations.enterProvider(provider), [provider])
}

/** What the learner sees of the provider and acts on. */
export function usePresentationProviderGens(provider: string): PresentationExpectation {
  const gens = usePresentations(useShallow((state) => gensOf(state.gens, provider).map(({ id }) => id)))
  return useMemo(() => ({ provider, gens }), [provider, gens])
}
