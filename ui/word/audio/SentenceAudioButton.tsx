import { useLayoutEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import type { MarkupSource, SentenceKind } from '@/shared/contracts/content/markup-source'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { Button } from '@/ui/kit/buttons/Button'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { fetchSentenceAudio } from '@/ui/word/content/word-sound'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { BusyGlyph } from './BusyGlyph'
import { PlayPauseGlyph } from './PlayPauseGlyph'
import { createSentenceSound, type SentenceSoundState } from './sentence-sound'

export interface SentenceAudioButtonProps {
  readonly bookId: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly source?: MarkupSource | null | undefined
  /** What the sentence is called: "例句". */
  readonly label: string
  readonly autoPlay?: boolean
}

const pressActions: Readonly<Record<SentenceSoundState, string>> = {
  idle: '播放',
  loading: '播放',
  playing: '暂停播放',
  paused: '继续播放',
  ended: '重新播放',
}

/** Plays a sentence, pauses it and goes on. */
export function SentenceAudioButton({
  bookId,
  sentenceKind,
  sentenceId,
  source,
  label,
  autoPlay = false,
}: SentenceAudioButtonProps) {
  const { owner } = usePlaybackOwner()
  const accent = useLocalPreferencesStore(({ learning }) => learning.sentence_accent)
  const voice = useLocalPreferencesStore(({ learning }) => learning.sentence_voice)
  const cancelRef = useRef<(() => void) | null>(null)
  const sentenceKey = [bookId, sentenceKind, sentenceId].join('\0')
  const sentence = {
    identity: [sentenceKey, accent, voice].join('\0'),
    fetchSound: () => fetchSentenceAudio({ bookId, sentenceKind, sentenceId, accent, voice, source }),
    cancelAutoplay: () => cancelRef.current?.(),
  }
  const [sound] = useState(() => createSentenceSound(owner, sentence))
  const state = useStore(sound.state)
  const audioRef = useRef<HTMLAudioElement>(null)

  useLayoutEffect(() => sound.present(sentence))
  useLayoutEffect(() => (audioRef.current ? sound.attach(audioRef.current) : undefined), [sound])
  useAutoplaySlot({
    owner,
    // Another voice doesn't make the sentence a new one, to be read by itself once more.
    key: sentenceKey,
    enabled: autoPlay,
    kind: 'sentence',
    start: sound.start,
    cancelRef,
  })

  const name = pressActions[state] + label
  return (
    <>
      {/* biome-ignore lint/a11y/useMediaCaption: the sentence stands beside it */}
      <audio ref={audioRef} hidden preload="auto" aria-label={`${label}音频`} />
      <Tooltip>
        <TooltipTrigger
          render={
            <Button
              variant="ghost"
              size="icon-lg"
              aria-label={name}
              disabled={state === 'loading'}
              focusableWhenDisabled
              onClick={sound.press}
              className="data-disabled:pointer-events-auto data-disabled:opacity-100"
            />
          }
        >
          <BusyGlyph busy={state === 'loading'} className="size-icon-md">
            <PlayPauseGlyph playing={state === 'playing'} />
          </BusyGlyph>
        </TooltipTrigger>
        <TooltipContent>{name}</TooltipContent>
      </Tooltip>
    </>
  )
}
