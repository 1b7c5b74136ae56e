import { useLayoutEffect, useState } from 'react'
import { attachPlaybackLease, detachPlaybackLease } from './playback-kernel'
import { createPlaybackOwner, type PlaybackOwner } from './playback-owner'

/** What a component needs to sound a word or sentence; its sound ends with it. */
export function usePlaybackOwner(parent: PlaybackOwner | null = null): { readonly owner: PlaybackOwner } {
  const [owner] = useState(createPlaybackOwner)
  useLayoutEffect(() => {
    attachPlaybackLease(owner, parent)
    return () => detachPlaybackLease(owner)
  }, [owner, parent])
  return { owner }
}
