import { isAbortError } from '@/shared/contracts/failures/transport-failures'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import {
  acceptPlaybackMedia,
  releaseMediaIfStale,
  releasePlaybackMedia,
} from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { stopAndRewind } from './audio-element'

export interface SpokenWord {
  /** With the word's sound as its source; null where there is none. */
  readonly audio: HTMLAudioElement | null
  readonly spelling: string
  readonly start: PlaybackIntent
  /** The system's voice is heard. */
  readonly onStart?: (() => void) | undefined
  /** The system's voice fell silent, or another sound took the place of this one. */
  readonly onEnd?: (() => void) | undefined
  /** The system's voice takes over. */
  readonly onFallback?: (() => void) | undefined
}

export function isSpeechSynthesisAvailable(): boolean {
  return (
    typeof globalThis.speechSynthesis?.speak === 'function' &&
    typeof globalThis.SpeechSynthesisUtterance === 'function'
  )
}

/** Plays the word, in the system's voice when its own sound can't be had. */
export function playWithSpeechFallback(word: SpokenWord): void {
  const { audio, start, onEnd } = word
  if (!audio) {
    speak(word)
    return
  }
  const stop = () => {
    stopAndRewind(audio)
    onEnd?.()
  }
  if (!acceptPlaybackMedia(audio, 'word', stop, start)) return
  stopAndRewind(audio)
  audio.play().catch((error: unknown) => {
    if (releaseMediaIfStale(audio, start) || isAbortError(error)) return
    releasePlaybackMedia(audio, start)
    speak(word)
  })
}

function speak({ spelling, start, onStart, onEnd, onFallback }: SpokenWord): void {
  if (!isSpeechSynthesisAvailable()) return
  const utterance = new SpeechSynthesisUtterance(spelling)
  // The page is Chinese, and so would be its voice.
  utterance.lang = currentWordAccent() === 'uk' ? 'en-GB' : 'en-US'
  let isOver = false
  const end = () => {
    if (isOver) return
    isOver = true
    releasePlaybackMedia(utterance, start)
    onEnd?.()
  }
  utterance.onstart = () => onStart?.()
  utterance.onend = end
  utterance.onerror = end
  const stop = () => {
    speechSynthesis.cancel()
    end()
  }
  if (!acceptPlaybackMedia(utterance, 'word', stop, start)) return
  onFallback?.()
  speechSynthesis.cancel()
  speechSynthesis.speak(utterance)
}
