/*
 * Connects the autoplay slots to the shared kernel and presentations, and lets components follow
 * the intent issued for a place.
 */
import { useStore } from 'zustand'
import { type AutoplayPlace, createAutoplaySlots } from './create-autoplay-slots'
import { playbackKernel } from './playback-kernel'
import type { PlaybackIntent } from './playback-owner'
import { presentations } from './presentations'

const { submitAutoplay, getIssuedIntent, autoplayRevision } = createAutoplaySlots(
  playbackKernel,
  presentations,
)

export { submitAutoplay }

/**
 * The selector ignores the count: its change is merely the signal to look the slot up again.
 */
export function useIssuedIntent(place: AutoplayPlace | null): PlaybackIntent | null {
  return useStore(autoplayRevision, () => place && getIssuedIntent(place))
}
