// NOT BUILT
import type { Ref } from 'react'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import type { AudioButtonHandle } from './audio-button-handle'

export interface WordAudioButtonProps {
  readonly audioUrl: string
  readonly autoPlay?: boolean
  readonly ariaLabel?: string
  readonly density?: 'regular' | 'action' | 'compact'
  /** Names the place that plays; without it no notice is shown of a sound that did not play. */
  readonly playbackScene?: string | undefined
  readonly autoPlayIntent?: PlaybackIntent | null | undefined
  readonly onPlaybackError?: () => void
  readonly foreground?: boolean
  readonly ref?: Ref<AudioButtonHandle>
}

export function WordAudioButton(_props: WordAudioButtonProps) {
  return null
}
