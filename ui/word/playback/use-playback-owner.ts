// NOT BUILT
import { useState } from 'react'
import type { PlaybackOwner } from './playback-owner'

export function usePlaybackOwner(_parent: PlaybackOwner | null = null): { readonly owner: PlaybackOwner } {
  const [owner] = useState<PlaybackOwner>({ kind: 'playback-owner' })
  return { owner }
}
