import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'

export interface PlayOutcome {
  /** `blocked`: no sound before a gesture; `unavailable`: there is no medium, or it failed. */
  readonly status: 'played' | 'interrupted' | 'blocked' | 'unavailable'
}

/** Lets others start the sound of a button with an intent that they hold. */
export interface AudioButtonHandle {
  readonly play: (intent: PlaybackIntent) => Promise<PlayOutcome>
}
