/*
 * Creates the single kernel that the page shares, fed with speeds from the local preferences and
 * reporting its errors as faults, and hands out its commands as plain functions.
 */
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { createPlaybackKernel } from './create-playback-kernel'

export type { FollowUpOptions, IntentOptions } from './create-playback-kernel'

/** The page's one authority over the sound of words and sentences. */
export const playbackKernel = createPlaybackKernel({
  speedOf: (kind) => useLocalPreferencesStore.getState().speed[kind],
  reportError: (error) => reportFault(normalizeError(error), { error }),
})
// Runs on every change of the preferences, not just of speed, so renewSpeed must be harmless to
// repeat.
useLocalPreferencesStore.subscribe(playbackKernel.renewSpeed)

export const {
  attachPlaybackLease,
  detachPlaybackLease,
  cancelOwnerPlayback,
  registerPlaybackDisposer,
  issuePlaybackIntent,
  isIntentCurrent,
  settlePlaybackIntent,
  acceptPlaybackMedia,
  releasePlaybackMedia,
  releaseMediaIfStale,
  enqueueFollowUp,
} = playbackKernel
