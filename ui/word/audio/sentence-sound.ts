import { toast } from 'sonner'
import { createStore, type StoreApi } from 'zustand'
import type { SoundAnswer } from '@/shared/contracts/content/word-detail'
import { isAbortError } from '@/shared/contracts/failures/transport-failures'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import {
  acceptPlaybackMedia,
  isIntentCurrent,
  issuePlaybackIntent,
  releaseMediaIfStale,
  releasePlaybackMedia,
} from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent, PlaybackOwner } from '@/ui/word/playback/playback-owner'
import { stopAndRewind, waitForAudioReady } from './audio-element'
import { notifyFallbackVoice } from './scene-notices'

export type SentenceSoundState = 'idle' | 'loading' | 'playing' | 'paused' | 'ended'

export interface SentenceToPlay {
  /** Names the sentence and its voice: with another one everything starts anew. */
  readonly identity: string
  readonly fetchSound: () => Promise<SoundAnswer>
  /** Lets the next queued sound have its turn. */
  readonly cancelAutoplay: () => void
}

export interface SentenceSound {
  readonly state: Pick<StoreApi<SentenceSoundState>, 'getState' | 'getInitialState' | 'subscribe'>
  present(sentence: SentenceToPlay): void
  /** Plays in the element until the returned function is called. */
  attach(element: HTMLAudioElement): () => void
  start(intent: PlaybackIntent): void
  /** Pauses what sounds, else plays it. */
  press(): void
}

const LOADING_FAILED = '音频加载失败，重试一次'

/** The sound behind a sentence's button. Its address is only asked for when it is first to be heard. */
export function createSentenceSound(owner: PlaybackOwner, firstSentence: SentenceToPlay): SentenceSound {
  const state = createStore<SentenceSoundState>()(() => 'idle')
  let sentence = firstSentence
  let audio: HTMLAudioElement | null = null
  let isReady = false
  let loading: AbortController | null = null
  /** What to play once the sound is there: the newest wish. */
  let waitingIntent: PlaybackIntent | null = null
  let playedIntent: PlaybackIntent | null = null

  function release(element: HTMLAudioElement): void {
    if (playedIntent) releasePlaybackMedia(element, playedIntent)
  }

  /** The next start asks for the address again. */
  function forget(element: HTMLAudioElement): void {
    loading?.abort()
    loading = null
    stopAndRewind(element)
    release(element)
    waitingIntent = null
    playedIntent = null
    isReady = false
    if (element.hasAttribute('src')) {
      element.removeAttribute('src')
      element.load()
    }
    state.setState('idle')
  }

  /** Only who pressed reads of it, and only while nothing else was asked to sound since. */
  function fail(element: HTMLAudioElement, text: string): void {
    const intent = waitingIntent ?? playedIntent
    const isWanted = intent !== null && isIntentCurrent(intent)
    forget(element)
    if (!isWanted) return
    if (intent.start === 'automatic') sentence.cancelAutoplay()
    else toast.error(text)
  }

  async function load(element: HTMLAudioElement): Promise<void> {
    const ownLoading = new AbortController()
    const { signal } = ownLoading
    loading = ownLoading
    state.setState('loading')
    try {
      const { audio_url: address, degraded } = await sentence.fetchSound()
      if (signal.aborted) return
      if (waitingIntent && !isIntentCurrent(waitingIntent)) {
        forget(element)
        return
      }
      if (!address) {
        fail(element, LOADING_FAILED)
        return
      }
      if (degraded) notifyFallbackVoice()
      element.src = address
    } catch (error) {
      if (signal.aborted) return
      const failure = normalizeError(error)
      reportFault(failure, { error })
      fail(element, failure.userMessage)
      return
    }
    try {
      await waitForAudioReady(element, false, signal)
    } catch {
      if (!signal.aborted) fail(element, LOADING_FAILED)
      return
    }
    loading = null
    isReady = true
    state.setState('idle')
    const intent = waitingIntent
    waitingIntent = null
    if (intent) void play(element, intent)
  }

  async function play(element: HTMLAudioElement, intent: PlaybackIntent): Promise<void> {
    playedIntent = intent
    const stop = () => {
      stopAndRewind(element)
      state.setState('idle')
    }
    if (!acceptPlaybackMedia(element, 'sentence', stop, intent)) return
    state.setState('playing')
    try {
      await element.play()
    } catch (error) {
      // Whoever stopped it has said what is shown now.
      if (isAbortError(error) || intent !== playedIntent) return
      const isUnwanted = releaseMediaIfStale(element, intent)
      release(element)
      state.setState('idle')
      const isBlocked = error instanceof Error && error.name === 'NotAllowedError'
      if (!isUnwanted && !isBlocked && intent.start === 'manual')
        toast.error(normalizeError(error).userMessage)
    }
  }

  function start(intent: PlaybackIntent): void {
    if (!audio) return
    if (isReady) {
      void play(audio, intent)
      return
    }
    waitingIntent = intent
    if (!loading) void load(audio)
  }

  return {
    state,

    present(next) {
      const isSame = next.identity === sentence.identity
      sentence = next
      if (audio && !isSame) forget(audio)
    },

    attach(element) {
      audio = element
      const listening = new AbortController()
      const listen = (type: 'play' | 'pause' | 'ended' | 'error', react: () => void) =>
        element.addEventListener(type, react, { signal: listening.signal })
      // The learner may also pause and go on with the media keys of the keyboard.
      listen('play', () => {
        if (!element.paused) state.setState('playing')
      })
      listen('pause', () => {
        if (isReady && element.paused) state.setState(element.currentTime > 0 ? 'paused' : 'idle')
      })
      listen('ended', () => {
        if (element.paused) state.setState('ended')
      })
      listen('error', () => {
        if (isReady) fail(element, LOADING_FAILED)
      })
      return () => {
        listening.abort()
        audio = null
        forget(element)
      }
    },

    start,
    press() {
      if (!audio || state.getState() !== 'playing') {
        start(issuePlaybackIntent(owner, 'manual'))
        return
      }
      audio.pause()
      // Before the intent, which would take a sentence that plays by itself back to its start.
      release(audio)
      issuePlaybackIntent(owner, 'manual')
      state.setState('paused')
    },
  }
}
