import type { Ref } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { AudioButton, type AudioButtonSize } from './AudioButton'
import type { AudioButtonHandle } from './audio-button-handle'

export type WordAudioDensity = 'regular' | 'action' | 'compact'

export interface WordAudioButtonProps {
  readonly audioUrl: string
  readonly autoPlay?: boolean
  readonly ariaLabel?: string
  readonly density?: WordAudioDensity
  /** Names the place that plays; without it no notice is shown of a sound that did not play. */
  readonly playbackScene?: string | undefined
  readonly autoPlayIntent?: PlaybackIntent | null | undefined
  readonly onPlaybackError?: () => void
  readonly foreground?: boolean
  readonly ref?: Ref<AudioButtonHandle>
}

const sizes: Readonly<Record<WordAudioDensity, AudioButtonSize>> = {
  regular: 'sm',
  action: 'default',
  compact: 'compact',
}

/** The speaker beside a word. Its neighbours leave it room, so a press may land a little beside it. */
export function WordAudioButton({
  autoPlay = false,
  ariaLabel = '播放单词发音',
  density = 'regular',
  ...rest
}: WordAudioButtonProps) {
  return (
    <AudioButton
      {...rest}
      autoPlay={autoPlay}
      ariaLabel={ariaLabel}
      variant="ghost"
      size={sizes[density]}
      className={mergeClassNames(
        'relative after:absolute',
        density === 'action' ? 'text-muted-foreground after:-inset-1' : 'after:-inset-2',
      )}
    />
  )
}
