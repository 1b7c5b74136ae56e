/*
 * Gives a component an owner that stays the same object through its renders, attaches its playback
 * lease on mount and detaches it on unmount or when the parent changes. A second effect ties the
 * owner to the showing around it, or to `null` where there is none.
 */
import { useLayoutEffect, useState } from 'react'
import { usePresentationGen } from './PresentationSlot'
import { attachPlaybackLease, detachPlaybackLease } from './playback-kernel'
import { createPlaybackOwner, type PlaybackOwner } from './playback-owner'
import { registerPresentationOwner } from './presentations'

/** What a component needs to sound a word or sentence; its sound ends with it. */
export function usePlaybackOwner(parent: PlaybackOwner | null = null): { readonly owner: PlaybackOwner } {
  const [owner] = useState(createPlaybackOwner)
  const genId = usePresentationGen()?.id ?? null
  useLayoutEffect(() => {
    attachPlaybackLease(owner, parent)
    return () => detachPlaybackLease(owner)
  }, [owner, parent])
  useLayoutEffect(() => registerPresentationOwner(owner, genId), [owner, genId])
  return { owner }
}
