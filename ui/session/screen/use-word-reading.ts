import { type Ref, type RefCallback, useCallback, useLayoutEffect, useState } from 'react'
import { useStore } from 'zustand'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { createWordReading, type ReadWord } from './word-reading'

interface WordReading {
  readonly read: () => void
  /** For the audio button of the word in front. */
  readonly buttonRef: RefCallback<AudioButtonHandle>
  /** The learner asked for the word before its sound was there. */
  readonly awaitedIntent: PlaybackIntent | null
}

/** `outerRef` is given the audio button, too. */
export function useWordReading(word: ReadWord, outerRef: Ref<AudioButtonHandle> | undefined): WordReading {
  const { owner } = usePlaybackOwner()
  const [reading] = useState(() => createWordReading(owner, word))
  useLayoutEffect(() => reading.present(word))
  const awaited = useStore(reading.awaited)

  const { wordId, presentation } = word
  const buttonRef = useCallback<RefCallback<AudioButtonHandle>>(
    (handle) => {
      if (!handle) return
      const detach = reading.attach(handle, { wordId, presentation })
      const withdraw = handTo(outerRef, handle)
      return () => {
        detach()
        withdraw()
      }
    },
    [reading, wordId, presentation, outerRef],
  )
  const awaitedIntent = awaited?.wordId === wordId ? awaited.intent : null
  return { read: reading.read, buttonRef, awaitedIntent }
}

/** Returns a function that takes it back, unless the ref holds another one by then. */
function handTo<Held>(ref: Ref<Held> | undefined, held: Held): () => void {
  if (typeof ref === 'function') {
    const withdraw = ref(held)
    return () => (withdraw ? withdraw() : ref(null))
  }
  if (ref) ref.current = held
  return () => {
    if (ref?.current === held) ref.current = null
  }
}
