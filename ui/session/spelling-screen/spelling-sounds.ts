/*
 * Turns what happens while typing into sound cues; each keystroke gets the 'correct' cue, a rating
 * none.
 */
import type { SpellingSoundSink } from '@/ui/session/spelling-stage/stage-sounds'
import { playCompletionCue, playFeedbackCue } from '@/ui/word/cues/sound-cues'

export const spellingFeedbackSounds: SpellingSoundSink = {
  keystroke: () => playFeedbackCue('correct'),
  error: () => playFeedbackCue('error'),
  complete: () => playCompletionCue(),
  rating: () => {},
}
