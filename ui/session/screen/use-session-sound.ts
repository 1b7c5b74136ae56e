import { type Ref, useMemo } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useCurrentWordAudio } from '@/ui/word/audio/use-current-word-audio'
import { withAudioUrl } from '@/ui/word/card/accent-choice'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { useWordReading } from './use-word-reading'

interface SoundedWord {
  readonly word: WordDetailRecord
  readonly swapKey: string
  readonly bookId: string
  /** False where the page has the sound in its own hands, and without a connection. */
  readonly enabled: boolean
  readonly scene: string
  readonly outerRef: Ref<AudioButtonHandle> | undefined
}

/** The sound of the word in front, and what the card has to know of it. */
export function useSessionSound({ word, swapKey, bookId, enabled, scene, outerRef }: SoundedWord) {
  const { id: wordId, spelling } = word
  const audio = useCurrentWordAudio({ wordId, bookId, enabled, embeddedAudioUrl: word.audio_url })
  const { audioUrl } = audio
  const { read, buttonRef, awaitedIntent } = useWordReading(
    { wordId, presentation: swapKey, spelling, scene, audio },
    outerRef,
  )
  return {
    read: enabled ? read : null,
    card: {
      word: useMemo(() => withAudioUrl(word, audioUrl), [word, audioUrl]),
      audioControllerRef: buttonRef,
      audioResolved: audioUrl !== null || audio.isError || audio.rateLimited,
      audioInitiatedIntent: awaitedIntent,
    },
  } as const
}
