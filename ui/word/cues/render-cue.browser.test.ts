/*
 * Draws each preset offline in a real browser audio engine and measures the samples. The buffer is
 * exactly as long as `cueLength` says, so a cue that rings longer than that shows up as a loud
 * end.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { cueLength } from './cue-length'
import { type CuePreset, cuePresets } from './cue-presets'
import { renderCue } from './render-cue'

const RATE = 44_100

// A cue lets go after its time; drawing it here may take longer.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
})
afterEach(() => {
  vi.useRealTimers()
})

/** How far the sound swings within some seconds. */
function loudness(samples: Float32Array, from: number, to: number): number {
  return samples
    .slice(from * RATE, to * RATE)
    .reduce((loudest, sample) => Math.max(loudest, Math.abs(sample)), 0)
}

it.each(Object.entries<CuePreset>(cuePresets))(
  '%s is heard, never harsh, and gone when it is let go',
  async (_, preset) => {
    const length = cueLength(preset)
    const context = new OfflineAudioContext(1, Math.ceil(length * RATE), RATE)
    renderCue(context, preset)
    const samples = (await context.startRendering()).getChannelData(0)
    const loudest = loudness(samples, 0, length)
    expect(loudest).toBeGreaterThan(0.005)
    expect(loudest).toBeLessThan(0.2)
    // These last 40 ms lie within the 50 ms release margin. With a loudest sample of 0.04 they
    // must stay below 0.0002.
    expect(loudness(samples, length - 0.04, length)).toBeLessThan(loudest / 200)
  },
)
