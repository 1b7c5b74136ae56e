/*
 * Plays the sound of a word and keeps track of whether it is playing, late, failed or was ever
 * heard. A play request goes to the audio element if there is an address, otherwise to the
 * system's voice, and both report through the same start and end handlers. State belongs to one
 * pair of key and address, so a change of either resets it, while the keys already heard are kept
 * apart.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { stopAndRewind } from '@/ui/word/audio/audio-element'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { isSpeechSynthesisAvailable, playWithSpeechFallback } from '@/ui/word/audio/speech-fallback'
import { cancelOwnerPlayback, releasePlaybackMedia } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent, PlaybackOwner } from '@/ui/word/playback/playback-owner'

interface CuedSound {
  /** Another one with every word, form and session. */
  readonly key: string
  readonly spelling: string
  readonly audioUrl: string | null
  readonly owner: PlaybackOwner
}

interface Playing {
  readonly isPlaying: boolean
  /** It ended before anything was heard. */
  readonly hasFailed: boolean
  readonly isLate: boolean
  readonly tries: number
}

const silent: Playing = { isPlaying: false, hasFailed: false, isLate: false, tries: 0 }

/** Plays a word through the element that takes `audioEvents`, or in the system's voice, and tells what is heard of it. */
export function useCuePlayback({ key, spelling, audioUrl, owner }: CuedSound) {
  const audioRef = useRef<HTMLAudioElement>(null)
  const [heard, setHeard] = useState<ReadonlySet<string>>(() => new Set())
  const sound = `${key} ${audioUrl}`
  const [state, setState] = useState({ sound, ...silent })
  // Reset while rendering, so the old sound's state isn't shown for the new one.
  if (state.sound !== sound) setState({ sound, ...silent })
  // What is told late of another sound doesn't count.
  const change = (next: Partial<Playing>) =>
    setState((now) => (now.sound === sound ? { ...now, ...next } : now))

  // A ref, because the audio events must see at once whether this try has started.
  const last = useRef<{ readonly start: PlaybackIntent; hasStarted: boolean }>(null)
  const shown = useRef({ key, audioUrl })
  useLayoutEffect(() => {
    const before = shown.current
    shown.current = { key, audioUrl }
    // A new key ends all playback of the owner. A new address alone only stops the element and
    // releases it from the last start.
    if (before.key !== key) cancelOwnerPlayback(owner)
    else if (before.audioUrl !== audioUrl && audioRef.current && last.current) {
      stopAndRewind(audioRef.current)
      releasePlaybackMedia(audioRef.current, last.current.start)
    }
  }, [key, audioUrl, owner])

  function markStarted(): void {
    if (last.current) last.current.hasStarted = true
    setHeard((before) => (before.has(key) ? before : new Set(before).add(key)))
    change({ isPlaying: true, hasFailed: false, isLate: false })
  }
  // An end without a start is a failure; before any try there is nothing to fail.
  const markEnded = () => change({ isPlaying: false, hasFailed: last.current?.hasStarted === false })

  // Each call counts as a try, also when the system's voice takes over midway.
  function playFrom(audio: HTMLAudioElement | null, start: PlaybackIntent): void {
    last.current = { start, hasStarted: false }
    change({ isPlaying: false, hasFailed: false, isLate: false, tries: state.tries + 1 })
    playWithSpeechFallback({
      audio,
      spelling,
      start,
      onStart: markStarted,
      onEnd: markEnded,
      onFallback: () => showSceneNoticeOnce('spelling-webspeech', 'degraded-voice'),
    })
  }

  return {
    ...state,
    hasPlayed: heard.has(key),
    markLate: () => change({ isLate: true }),
    play: (start: PlaybackIntent) => playFrom(audioUrl ? audioRef.current : null, start),
    audioEvents: {
      ref: audioRef,
      onPlaying: markStarted,
      onPause: () => change({ isPlaying: false }),
      onEnded: markEnded,
      // Without a system voice the failure is final. With one, a sound that breaks midway is
      // spoken from the beginning with the same start.
      onError() {
        // A sound that breaks at its start is taken over by the system's voice anyway.
        if (!isSpeechSynthesisAvailable()) change({ isPlaying: false, hasFailed: true })
        else if (last.current?.hasStarted) playFrom(null, last.current.start)
      },
    },
  }
}
