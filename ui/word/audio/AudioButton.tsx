import { memo, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { Button } from '@/ui/kit/buttons/Button'
import type { ButtonSize, ButtonVariant } from '@/ui/kit/buttons/button-variants'
import { RotateCwIcon } from '@/ui/kit/icons/icons'
import { LiveShortcutTooltip } from '@/ui/kit/shortcuts/LiveShortcutTooltip'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import type { AudioButtonHandle } from './audio-button-handle'
import { BusyGlyph } from './BusyGlyph'
import { createButtonSound } from './button-sound'
import { SpeakerIcon } from './SpeakerIcon'

export type AudioButtonSize = 'default' | 'sm' | 'compact'

export interface AudioButtonProps {
  readonly audioUrl: string
  /** Whether `autoPlayIntent` may start it. Only then is the whole sound loaded ahead. */
  readonly autoPlay?: boolean
  readonly ariaLabel?: string
  readonly size?: AudioButtonSize
  readonly variant?: ButtonVariant
  readonly className?: string
  /** Names the place that plays; without it no notice is shown of a sound that did not play. */
  readonly playbackScene?: string | undefined
  /** Played once the sound is there. */
  readonly autoPlayIntent?: PlaybackIntent | null | undefined
  readonly onPlaybackError?: (() => void) | undefined
  /** The page may not sound before the learner has touched it. */
  readonly onPlaybackBlocked?: (() => void) | undefined
  /** Whether the learner is looking at what the button belongs to. */
  readonly foreground?: boolean
  readonly ref?: Ref<AudioButtonHandle>
}

const sizes: Readonly<Record<AudioButtonSize, { readonly button: ButtonSize; readonly icon: string }>> = {
  default: { button: 'icon', icon: 'size-5' },
  sm: { button: 'icon-sm', icon: 'size-4' },
  compact: { button: 'icon-sm', icon: 'size-3.5' },
}

/** Plays one sound, through whatever owns the page's sound at the time. */
export const AudioButton = memo(function AudioButton({
  audioUrl,
  autoPlay = true,
  ariaLabel = '播放音频',
  size = 'default',
  variant = 'outline',
  className,
  playbackScene,
  autoPlayIntent,
  onPlaybackError,
  onPlaybackBlocked,
  foreground = true,
  ref,
}: AudioButtonProps) {
  const { owner } = usePlaybackOwner()
  const inputs = {
    audioUrl,
    autoPlay,
    autoPlayIntent,
    foreground,
    playbackScene,
    onPlaybackError,
    onPlaybackBlocked,
  }
  const [sound] = useState(() => createButtonSound(owner, inputs))
  const state = useStore(sound.state)
  const audioRef = useRef<HTMLAudioElement>(null)

  useLayoutEffect(() => sound.present(inputs))
  useLayoutEffect(() => (audioRef.current ? sound.attach(audioRef.current) : undefined), [sound])
  useImperativeHandle(ref, () => ({ play: sound.play }), [sound])

  const { button, icon } = sizes[size]
  const hasFailed = state === 'failed'
  const isStarting = state === 'starting'
  return (
    <>
      {/* biome-ignore lint/a11y/useMediaCaption: the word that it says stands beside it */}
      <audio ref={audioRef} hidden preload={autoPlay ? 'auto' : 'metadata'} aria-label="词条音频" />
      <LiveShortcutTooltip label={ariaLabel} action="speak" disabled={hasFailed}>
        <Button
          variant={variant}
          size={button}
          aria-label={hasFailed ? `${ariaLabel}失败，重新播放` : ariaLabel}
          disabled={isStarting}
          focusableWhenDisabled
          onClick={sound.press}
          // Most starts take an instant, in which the button must not flicker under the pointer.
          className={mergeClassNames(
            'data-disabled:pointer-events-auto data-disabled:opacity-100',
            className,
          )}
        >
          {hasFailed ? (
            <RotateCwIcon className={mergeClassNames(icon, 'text-muted-foreground')} />
          ) : (
            <BusyGlyph busy={isStarting} className={icon}>
              <SpeakerIcon playing={state === 'playing'} className={icon} />
            </BusyGlyph>
          )}
        </Button>
      </LiveShortcutTooltip>
      {hasFailed && (
        <span aria-hidden="true" className="me-1 text-caption text-muted-foreground">
          音频加载失败，请重试
        </span>
      )}
    </>
  )
})
