import type { PlaybackIntent, PlaybackKind, PlaybackMedium, PlayedAudio } from './playback-owner'

/** The one medium that may sound, and for what. */
export interface MediaBinding {
  readonly medium: PlaybackMedium
  readonly kind: PlaybackKind
  readonly intent: PlaybackIntent
  /** Silences and rewinds the medium; its owner's own way. */
  stopAndReset: () => void
  hasStarted: boolean
  /** It was interrupted or failed; it may sound again. */
  isSilent: boolean
  unlisten(): void
}

interface MediaEvents {
  onSounding(binding: MediaBinding): void
  onSilent(binding: MediaBinding): void
  onEnded(binding: MediaBinding): void
}

function isAudio(medium: PlaybackMedium): medium is PlayedAudio {
  return 'paused' in medium
}

export function bindMedium(
  medium: PlaybackMedium,
  kind: PlaybackKind,
  intent: PlaybackIntent,
  stopAndReset: () => void,
  { onSounding, onSilent, onEnded }: MediaEvents,
): MediaBinding {
  const listening = new AbortController()
  const binding: MediaBinding = {
    medium,
    kind,
    intent,
    stopAndReset,
    hasStarted: false,
    isSilent: false,
    unlisten: () => listening.abort(),
  }
  const listen = (event: string, react: (binding: MediaBinding) => void) =>
    medium.addEventListener(event, () => react(binding), { signal: listening.signal })
  if (!isAudio(medium)) {
    // Whoever speaks releases the utterance: its end is not told reliably.
    listen('start', onSounding)
    return binding
  }
  /** Elements tell late: one that was stopped and started again still reports its stop. */
  const ifStopped = (react: (binding: MediaBinding) => void) => () => {
    if (medium.paused) react(binding)
  }
  listen('playing', onSounding)
  listen('pause', ifStopped(onSilent))
  listen('ended', ifStopped(onEnded))
  listen('error', onSilent)
  return binding
}

/** Whether other automatic sounds have to wait for this medium. */
export function isMediumBusy({ medium, hasStarted, isSilent }: MediaBinding): boolean {
  if (!isAudio(medium)) return true
  return !isSilent && !medium.ended && (!medium.paused || !hasStarted)
}

export function setMediumSpeed(medium: PlaybackMedium, speed: number): void {
  if (isAudio(medium)) {
    medium.preservesPitch = true
    medium.defaultPlaybackRate = speed
    medium.playbackRate = speed
  } else {
    medium.rate = speed
  }
}

export function stopMedium(binding: MediaBinding): void {
  // First, so that the pause that follows is not taken for the learner's.
  binding.unlisten()
  binding.stopAndReset()
}
