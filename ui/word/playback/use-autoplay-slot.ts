// NOT BUILT
import type { RefObject } from 'react'
import type { PlaybackIntent, PlaybackKind, PlaybackOwner } from './playback-owner'

export interface AutoplayRequest {
  readonly owner: PlaybackOwner
  /** Names the content; without one nothing is asked for. */
  readonly key: string | null | undefined
  readonly enabled: boolean
  /** There turned out to be nothing to play. */
  readonly settled?: boolean
  readonly kind?: PlaybackKind
  /** Plays a sentence once its turn has come. */
  readonly start?: (intent: PlaybackIntent) => void
  /** Receives what takes the queued sentence back. */
  readonly cancelRef?: RefObject<(() => void) | null>
}

/** The automatic intent to play the content with, once and only where the learner is looking. */
export function useAutoplaySlot(_request: AutoplayRequest): PlaybackIntent | null {
  return null
}
