// NOT BUILT
import type {
  PlaybackIntent,
  PlaybackKind,
  PlaybackMedium,
  PlaybackOwner,
  PlaybackStart,
} from './playback-owner'

export interface IntentOptions {
  readonly presentationGen?: number | undefined
}

export function issuePlaybackIntent(
  owner: PlaybackOwner,
  start: PlaybackStart,
  options: IntentOptions = {},
): PlaybackIntent {
  return { owner, start, epoch: 1, generation: 1, presentationGen: options.presentationGen }
}

export function isIntentCurrent(_intent: PlaybackIntent): boolean {
  return true
}

export function settlePlaybackIntent(_intent: PlaybackIntent | null | undefined): void {}

export function acceptPlaybackMedia(
  _medium: PlaybackMedium,
  _kind: PlaybackKind,
  _stopAndReset: () => void,
  _intent: PlaybackIntent,
): boolean {
  return true
}

export function releasePlaybackMedia(_medium: PlaybackMedium, _intent: PlaybackIntent): void {}

/** True when the intent was no longer current: then nothing is shown of the interruption. */
export function releaseMediaIfStale(_medium: PlaybackMedium, _intent: PlaybackIntent): boolean {
  return false
}

export interface FollowUpOptions {
  readonly contentKey?: string | undefined
  readonly presentationGen?: number | undefined
  readonly admit?: (() => boolean) | undefined
}

/** Queues a sound for when nothing else sounds. Gives the way to take it back. */
export function enqueueFollowUp(
  _owner: PlaybackOwner,
  _start: (intent: PlaybackIntent) => void,
  _options: FollowUpOptions = {},
): () => void {
  return () => {}
}

export function cancelOwnerPlayback(_owner: PlaybackOwner): void {}

/** Runs when the owner's lease ends. Gives the way to take it back. */
export function registerPlaybackDisposer(_owner: PlaybackOwner, _dispose: () => void): () => void {
  return () => {}
}
