/** Whoever can make a word or sentence audible: one for each playing component, compared by identity. */
export interface PlaybackOwner {
  readonly kind: 'playback-owner'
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

export type PlaybackMedium = HTMLAudioElement | SpeechSynthesisUtterance
export type PlaybackKind = 'word' | 'sentence'
