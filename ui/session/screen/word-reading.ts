import { createStore } from 'zustand'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { playWithSpeechFallback } from '@/ui/word/audio/speech-fallback'
import type { CurrentWordAudio } from '@/ui/word/audio/use-current-word-audio'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent, PlaybackOwner } from '@/ui/word/playback/playback-owner'

export interface ReadWord {
  readonly wordId: string
  /** Another one each time that a word is presented. */
  readonly presentation: string
  readonly spelling: string
  readonly scene: string
  readonly audio: Pick<CurrentWordAudio, 'isError' | 'rateLimited' | 'refetch' | 'signNow'>
}

interface AwaitedSound {
  readonly wordId: string
  readonly intent: PlaybackIntent
}

/** There is nothing to wait for. */
const hasNoSound = ({ audio }: ReadWord) => audio.isError || audio.rateLimited

/** Reads the word in front aloud when the learner asks for it: now, or as soon as its sound is there. */
export function createWordReading(owner: PlaybackOwner, firstWord: ReadWord) {
  const awaited = createStore<AwaitedSound | null>()(() => null)
  let word = firstWord
  let button: { readonly presentation: string; readonly handle: AudioButtonHandle } | null = null

  async function playThrough(handle: AudioButtonHandle, intent: PlaybackIntent): Promise<void> {
    const { refetch } = word.audio
    const { status } = await handle.play(intent)
    if (status === 'unavailable') await refetch()
  }

  function speak({ spelling, scene }: ReadWord, start: PlaybackIntent): void {
    const onFallback = () => showSceneNoticeOnce(scene, 'degraded-voice')
    playWithSpeechFallback({ audio: null, spelling, start, onFallback })
  }

  /** Gives up waiting, and the intent to play the word with if it was this one. */
  function takeAwaited(wordId: string): PlaybackIntent | null {
    const sound = awaited.getState()
    if (!sound) return null
    awaited.setState(null, true)
    return sound.wordId === wordId ? sound.intent : null
  }

  return {
    awaited,

    present(next: ReadWord): void {
      word = next
      const sound = awaited.getState()
      if (!sound || (sound.wordId === word.wordId && !hasNoSound(word))) return
      const intent = takeAwaited(word.wordId)
      if (intent) speak(word, intent)
    },

    /** The audio button of the presented word has come. Returns a function to call when it goes. */
    attach(
      handle: AudioButtonHandle,
      { wordId, presentation }: Pick<ReadWord, 'wordId' | 'presentation'>,
    ): () => void {
      const attached = { presentation, handle }
      button = attached
      const intent = takeAwaited(wordId)
      if (intent) void playThrough(handle, intent)
      return () => {
        // While a word fades out, the button of the next one is there already.
        if (button === attached) button = null
      }
    },

    read(): void {
      const intent = issuePlaybackIntent(owner, 'manual')
      if (button?.presentation === word.presentation) void playThrough(button.handle, intent)
      else if (hasNoSound(word)) speak(word, intent)
      else {
        awaited.setState({ wordId: word.wordId, intent }, true)
        word.audio.signNow()
      }
    },
  }
}
