/*
 * Binds the cues to the browser, with one audio context that is opened on first need.
 */
import { createSoundCues } from './create-sound-cues'
import { renderCue } from './render-cue'

export const { setSoundCuesEnabled, playFeedbackCue, playCompletionCue } = createSoundCues<AudioContext>({
  hasInteracted: () => navigator.userActivation.hasBeenActive,
  openContext: () => new AudioContext(),
  render: renderCue,
})
