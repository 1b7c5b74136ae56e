/*
 * Checks the cue lengths as plain numbers, and the conditions under which a cue sounds with a fake
 * context and a renderer that only records presets. The second test is one continuous story: each
 * step relies on the flags and the context state left by the one before.
 */
import { expect, it, vi } from 'vitest'
import { createSoundCues } from './create-sound-cues'
import { cueLength } from './cue-length'
import { type CuePreset, cuePresets } from './cue-presets'

it('lets every cue go once it has faded', () => {
  const lengths = Object.entries(cuePresets).map(([name, preset]) => [
    name,
    Math.round(cueLength(preset) * 1000),
  ])
  // For `chime` the last layer ends at 0.406 s, six echo delays of 0.12 s add 0.72 and the margin
  // 0.05, together 1.176 s.
  expect(Object.fromEntries(lengths)).toEqual({
    chime: 1176,
    sparkle: 918,
    droplet: 844,
    bloom: 1400,
    whisper: 300,
    tick: 119,
    press: 121,
    release: 157,
    toggle: 145,
    success: 1004,
    error: 344,
    page: 222,
    loading: 965,
    ready: 1137,
  })
})

it('sounds only for a learner who wants it and has touched the page, also after the device woke up', async () => {
  const sounded: CuePreset[] = []
  const context = { state: 'suspended', resume: vi.fn(() => Promise.resolve()) }
  const openContext = vi.fn(() => context)
  let hasInteracted = false
  const cues = createSoundCues({
    hasInteracted: () => hasInteracted,
    openContext,
    render: (_, preset) => sounded.push(preset),
  })
  cues.setSoundCuesEnabled(true)
  cues.playCompletionCue()
  hasInteracted = true
  cues.setSoundCuesEnabled(false)
  cues.playCompletionCue()
  // Both conditions are checked before the device is opened.
  expect(openContext).not.toHaveBeenCalled()

  cues.setSoundCuesEnabled(true)
  // A failed opening leaves no context behind, so the next cue opens one again.
  openContext.mockImplementationOnce(() => {
    throw new Error('no device')
  })
  cues.playFeedbackCue('correct')
  context.resume.mockRejectedValueOnce(new Error('device busy'))
  cues.playFeedbackCue('correct')
  await vi.waitFor(() => expect(context.resume).toHaveBeenCalledOnce())

  context.resume.mockImplementation(async () => {
    context.state = 'running'
  })
  cues.playFeedbackCue('error')
  cues.setSoundCuesEnabled(false)
  await context.resume.mock.results.at(-1)?.value
  expect(sounded).toEqual([])

  cues.setSoundCuesEnabled(true)
  cues.playFeedbackCue('correct')
  cues.playFeedbackCue('error')
  cues.playCompletionCue()
  // The context is running now, so each cue is rendered within its call, without waiting.
  expect(sounded).toEqual([cuePresets.tick, cuePresets.droplet, cuePresets.success])
})
