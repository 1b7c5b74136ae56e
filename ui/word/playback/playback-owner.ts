const ownerMark = Symbol('quorvane.playback.owner')

/** Whoever can make a word or sentence audible: one for each playing component, compared by identity. */
export interface PlaybackOwner {
  readonly mark: typeof ownerMark
}

export function createPlaybackOwner(): PlaybackOwner {
  return Object.freeze({ mark: ownerMark })
}

/** `manual`: the learner pressed; `automatic`: the word plays by itself. */
export type PlaybackStart = 'manual' | 'automatic'

/** The permission of an owner to sound, until somebody else's takes its place. */
export interface PlaybackIntent {
  readonly owner: PlaybackOwner
  readonly epoch: number
  readonly generation: number
  readonly start: PlaybackStart
  /** The presentation that the sound belongs to; absent on the page itself. */
  readonly presentationGen?: number | undefined
}

/** What an audio element tells of itself. */
export interface PlayedAudio extends EventTarget {
  readonly paused: boolean
  readonly ended: boolean
  playbackRate: number
  defaultPlaybackRate: number
  preservesPitch: boolean
}

/** What an utterance of the system's voice tells of itself. */
export interface SpokenText extends EventTarget {
  rate: number
}

export type PlaybackMedium = PlayedAudio | SpokenText
export type PlaybackKind = 'word' | 'sentence'
