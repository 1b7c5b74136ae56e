import type { PlaybackIntent, PlaybackOwner } from './playback-owner'

/** One entry of the queue of sounds that wait for silence. */
export type FollowUpToken = symbol

export type LeaseEnd = 'rebound' | 'departed'
export type IntentEnd = LeaseEnd | 'cancel' | 'superseded'
export type FollowUpEnd = IntentEnd | 'replaced' | 'rejected'

interface OfOwner {
  readonly owner: PlaybackOwner
  readonly epoch: number
}

/** What happened, in the order in which it happened. */
export type PlaybackEvent =
  | (OfOwner & { readonly kind: 'leaseAttached' })
  | (OfOwner & { readonly kind: 'leaseRetired'; readonly why: LeaseEnd })
  | (OfOwner & { readonly kind: 'cancelled'; readonly intent: PlaybackIntent; readonly why: IntentEnd })
  | (OfOwner & {
      readonly kind: 'dequeued'
      readonly token: FollowUpToken
      readonly intent?: PlaybackIntent | undefined
      readonly why: FollowUpEnd
    })
  | (OfOwner & {
      readonly kind: 'queued'
      readonly token: FollowUpToken
      readonly presentationGen?: number | undefined
    })
  | (OfOwner & {
      readonly kind: 'followUpIssued'
      readonly token: FollowUpToken
      readonly intent: PlaybackIntent
    })
  | (OfOwner & {
      readonly kind: 'followUpRequeued'
      readonly token: FollowUpToken
      readonly retiredIntent: PlaybackIntent
    })
  | { readonly kind: 'settled' | 'sounding'; readonly intent: PlaybackIntent }
  | { readonly kind: 'lifecycleFlushed' }

/** Who is gone from the page since the last notice, and who only seemed to go. */
export interface PlaybackLifecycleNotice {
  readonly departedProviders: readonly string[]
  readonly reattachedProviders: readonly string[]
  readonly departedOwners: readonly PlaybackOwner[]
}
