import { createStore } from 'zustand'
import type { PlaybackKernel } from './create-playback-kernel'
import type { PlaybackOwner } from './playback-owner'
import {
  foregroundOf,
  gensOf,
  hasGen,
  type PresentationGen,
  type VisibleSlot,
  withoutOrphans,
  withVisibleSlots,
} from './presentation-gens'

export interface PresentationState {
  readonly gens: readonly PresentationGen[]
  /** Null while no popover is open: then the page itself is in front. */
  readonly foregroundId: number | null
}

/** Knows which popovers are open and which is in front; whoever is behind falls silent. */
export function createPresentations(kernel: PlaybackKernel) {
  const presentationGenStore = createStore<PresentationState>()(() => ({ gens: [], foregroundId: null }))
  /** Who can sound in each showing; null stands for the page itself. */
  const owners = new Map<number | null, Set<PlaybackOwner>>([[null, new Set()]])
  /** Providers that left the page in this task; they may yet come back. */
  const departing = new Set<string>()
  let lastId = 0

  function nextId(): number {
    lastId += 1
    return lastId
  }

  function setGens(gens: readonly PresentationGen[]): void {
    presentationGenStore.setState({ gens, foregroundId: foregroundOf(gens) })
  }

  function forgetOwnersOfGone(): void {
    const { gens } = presentationGenStore.getState()
    for (const id of [...owners.keys()]) {
      if (id !== null && !hasGen(gens, id)) owners.delete(id)
    }
  }

  function silenceBackground(): void {
    const { foregroundId } = presentationGenStore.getState()
    const background = [...owners].flatMap(([id, inside]) => (id === foregroundId ? [] : [...inside]))
    for (const owner of background) kernel.cancelOwnerPlayback(owner)
  }

  /** False, and nothing changes, when what the provider itself is shown in is gone. */
  function reconcilePresentationGens(
    provider: string,
    visible: readonly VisibleSlot[],
    parent: number | null,
  ): boolean {
    const { gens } = presentationGenStore.getState()
    if (parent !== null && !hasGen(gens, parent)) return false
    setGens(withVisibleSlots(gens, { provider, visible, parent, nextId }))
    silenceBackground()
    forgetOwnersOfGone()
    return true
  }

  // The owners inside are retired by the same flush, so nothing needs to be silenced.
  kernel.subscribePlaybackLifecycle(({ departedProviders }) => {
    if (departedProviders.length === 0) return
    const { gens } = presentationGenStore.getState()
    setGens(withoutOrphans(gens.filter(({ provider }) => !departedProviders.includes(provider))))
    forgetOwnersOfGone()
    for (const provider of departedProviders) departing.delete(provider)
  })

  /** Returns a function that takes the owner out again. */
  function registerPresentationOwner(owner: PlaybackOwner, genId: number | null): () => void {
    const inside = owners.get(genId) ?? new Set()
    owners.set(genId, inside.add(owner))
    return () => {
      inside.delete(owner)
      if (genId !== null && inside.size === 0 && owners.get(genId) === inside) owners.delete(genId)
    }
  }

  /** Returns a function that says the provider has left the page. */
  function enterProvider(provider: string): () => void {
    departing.delete(provider)
    kernel.markPresentationProviderReattached(provider)
    return () => {
      departing.add(provider)
      kernel.markPresentationProviderDeparted(provider)
    }
  }

  /** Whether it will show only at the end of the task which popovers remain. */
  function isInTransition(): boolean {
    const { gens } = presentationGenStore.getState()
    return [...departing].some((provider) => gensOf(gens, provider).length > 0)
  }

  return {
    presentationGenStore,
    reconcilePresentationGens,
    registerPresentationOwner,
    enterProvider,
    isInTransition,
  }
}

export type Presentations = ReturnType<typeof createPresentations>
