/*
 * Builds the page's one set of showings on the shared playback kernel and exposes its store, its
 * updating functions and a hook that reads chosen state.
 */
import { useStore } from 'zustand'
import { createPresentations, type PresentationState } from './create-presentations'
import { playbackKernel } from './playback-kernel'

/** The popovers of the page. */
export const presentations = createPresentations(playbackKernel)

export const { presentationGenStore, reconcilePresentationGens, registerPresentationOwner } = presentations

export function usePresentations<Chosen>(choose: (state: PresentationState) => Chosen): Chosen {
  return useStore(presentationGenStore, choose)
}
