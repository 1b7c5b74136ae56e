/** Seconds after the cue's start at which the layer begins, and how it swells and fades. */
interface Envelope {
  /**
   * Left out, it counts as 0, and the layer begins with the cue.
   */
  readonly offset?: number
  /**
   * Seconds in which the gain climbs from near silence to `peak`.
   */
  readonly attack: number
  /**
   * Seconds from the peak back to near silence, counted from the end of the attack. The second
   * tone of `chime` has faded 0.09 + 0.006 + 0.26 = 0.356 s after the cue's start.
   */
  readonly decay: number
  /**
   * Gain at the top, before `masterGain` scales it. It must lie above 0, because an exponential
   * ramp leads there.
   */
  readonly peak: number
}

export interface ToneLayer extends Envelope {
  readonly kind: 'tone'
  readonly waveform: 'sine' | 'triangle'
  /** In hertz, as is where it glides to. */
  readonly frequency: number
  /** In cents. */
  readonly detune?: number
  /**
   * Reached by an exponential ramp, so it may not be 0. Without it the pitch stays at `frequency`.
   */
  readonly glideTo?: number
  /** Without it the glide lasts as long as the tone. */
  readonly glideTime?: number
}

export interface NoiseLayer extends Envelope {
  readonly kind: 'noise'
  readonly filterType: 'lowpass' | 'bandpass'
  /**
   * In hertz: the cutoff of a lowpass, the centre of a bandpass.
   */
  readonly filterFrequency: number
  /**
   * For a bandpass, a higher value lets a narrower band through: 5400 Hz at 1.8 leaves about 3000
   * Hz. For a lowpass it shapes the resonance at the cutoff.
   */
  readonly filterQ: number
}

export type CueLayer = ToneLayer | NoiseLayer

/** An echo that repeats and grows quieter. */
export interface Shimmer {
  /**
   * Seconds between repetitions. The delay line in `renderCue` holds at most 1 second, while
   * `cueLength` counts whatever stands here.
   */
  readonly delay: number
  /** What is left of the sound at each repetition. */
  readonly feedback: number
  /**
   * Level at which the echoes join the output. It lies outside the loop, so it changes neither
   * their number nor the cue's length.
   */
  readonly wet: number
  /**
   * In hertz. The filter sits inside the loop, so each repetition sounds duller than the one
   * before.
   */
  readonly lowpass: number
}

export interface CuePreset {
  /**
   * Scales the sum of the layers, and the echoes too, since they are fed from it.
   */
  readonly masterGain: number
  /**
   * Needs at least one entry: with none, `cueLength` would take the maximum of nothing, which is
   * -Infinity.
   */
  readonly layers: readonly CueLayer[]
  readonly shimmer?: Shimmer
}

/**
 * Attack, decay and peak stay required through `Envelope`; the rest is optional. Kind and
 * frequency are left out, so that a shape can't replace them.
 */
type ToneShape = Envelope & Partial<Omit<ToneLayer, 'kind' | 'frequency'>>

/**
 * The shape is spread last, so its waveform wins over the sine, as in the `triangle` tones of
 * `error`.
 */
const tone = (frequency: number, shape: ToneShape): ToneLayer => ({
  kind: 'tone',
  waveform: 'sine',
  frequency,
  ...shape,
})

const noise = (
  filterType: NoiseLayer['filterType'],
  filterFrequency: number,
  filterQ: number,
  envelope: Envelope,
): NoiseLayer => ({ kind: 'noise', filterType, filterFrequency, filterQ, ...envelope })

/**
 * `satisfies` checks each preset but keeps the exact keys for `CueName`. New times also change the
 * milliseconds expected in the unit test, and new levels must stay within the bounds of the
 * browser test. Feedback on an error plays `droplet`, not the preset named `error`.
 */
export const cuePresets = {
  chime: {
    masterGain: 0.5,
    layers: [
      tone(1046.5, { attack: 0.006, decay: 0.22, peak: 0.09 }),
      tone(1568, { offset: 0.09, attack: 0.006, decay: 0.26, peak: 0.08 }),
    ],
    shimmer: { delay: 0.12, feedback: 0.25, wet: 0.18, lowpass: 4000 },
  },
  sparkle: {
    masterGain: 0.5,
    layers: [
      tone(1760, { attack: 0.003, decay: 0.09, peak: 0.045 }),
      tone(2217, { offset: 0.045, attack: 0.003, decay: 0.09, peak: 0.04 }),
      tone(2637, { offset: 0.09, attack: 0.003, decay: 0.1, peak: 0.038 }),
      tone(3520, { offset: 0.135, attack: 0.003, decay: 0.12, peak: 0.032 }),
    ],
    shimmer: { delay: 0.07, feedback: 0.35, wet: 0.22, lowpass: 6000 },
  },
  droplet: {
    masterGain: 0.55,
    layers: [tone(1200, { glideTo: 550, glideTime: 0.14, attack: 0.004, decay: 0.2, peak: 0.075 })],
    shimmer: { delay: 0.09, feedback: 0.2, wet: 0.15, lowpass: 3000 },
  },
  bloom: {
    masterGain: 0.5,
    layers: [
      tone(528, { attack: 0.06, decay: 0.32, peak: 0.06 }),
      tone(528, { detune: 12, attack: 0.06, decay: 0.34, peak: 0.05 }),
    ],
    shimmer: { delay: 0.15, feedback: 0.2, wet: 0.12, lowpass: 2500 },
  },
  whisper: {
    masterGain: 0.5,
    layers: [noise('lowpass', 1200, 0.7, { attack: 0.04, decay: 0.16, peak: 0.05 })],
  },
  tick: {
    masterGain: 0.4,
    layers: [
      noise('bandpass', 5400, 1.8, { attack: 0.001, decay: 0.018, peak: 0.14 }),
      tone(2600, { attack: 0.001, decay: 0.012, peak: 0.018 }),
    ],
  },
  press: {
    masterGain: 0.4,
    layers: [noise('bandpass', 1700, 1.4, { attack: 0.001, decay: 0.02, peak: 0.13 })],
  },
  release: {
    masterGain: 0.4,
    layers: [
      noise('bandpass', 4600, 1.8, { attack: 0.001, decay: 0.016, peak: 0.12 }),
      tone(3200, { offset: 0.006, attack: 0.001, decay: 0.05, peak: 0.02 }),
    ],
  },
  toggle: {
    masterGain: 0.4,
    layers: [
      noise('bandpass', 2200, 1.6, { attack: 0.001, decay: 0.016, peak: 0.12 }),
      noise('bandpass', 3800, 1.6, { offset: 0.024, attack: 0.001, decay: 0.02, peak: 0.1 }),
    ],
  },
  success: {
    masterGain: 0.5,
    layers: [
      tone(880, { attack: 0.004, decay: 0.09, peak: 0.06 }),
      tone(1108.73, { offset: 0.06, attack: 0.004, decay: 0.1, peak: 0.06 }),
      tone(1318.51, { offset: 0.12, attack: 0.004, decay: 0.18, peak: 0.07 }),
    ],
    shimmer: { delay: 0.1, feedback: 0.22, wet: 0.16, lowpass: 4500 },
  },
  error: {
    masterGain: 0.42,
    layers: [
      noise('bandpass', 850, 1.1, { attack: 0.001, decay: 0.035, peak: 0.13 }),
      tone(440, { waveform: 'triangle', offset: 0.025, attack: 0.004, decay: 0.09, peak: 0.045 }),
      tone(349.23, { waveform: 'triangle', offset: 0.1, attack: 0.004, decay: 0.14, peak: 0.04 }),
    ],
  },
  page: {
    masterGain: 0.38,
    layers: [
      noise('lowpass', 1800, 0.7, { attack: 0.006, decay: 0.08, peak: 0.11 }),
      noise('bandpass', 4200, 1.2, { offset: 0.04, attack: 0.004, decay: 0.065, peak: 0.08 }),
      tone(2400, { offset: 0.075, attack: 0.002, decay: 0.045, peak: 0.02 }),
    ],
  },
  loading: {
    masterGain: 0.42,
    layers: [
      noise('lowpass', 1400, 0.6, { attack: 0.035, decay: 0.14, peak: 0.035 }),
      tone(420, { glideTo: 630, glideTime: 0.18, attack: 0.025, decay: 0.18, peak: 0.05 }),
    ],
    shimmer: { delay: 0.11, feedback: 0.18, wet: 0.12, lowpass: 2800 },
  },
  ready: {
    masterGain: 0.45,
    layers: [
      noise('bandpass', 3200, 1.7, { attack: 0.001, decay: 0.018, peak: 0.1 }),
      tone(659.25, { offset: 0.025, attack: 0.012, decay: 0.2, peak: 0.05 }),
      tone(987.77, { offset: 0.025, attack: 0.012, decay: 0.22, peak: 0.035 }),
    ],
    shimmer: { delay: 0.13, feedback: 0.2, wet: 0.13, lowpass: 3600 },
  },
} satisfies Record<string, CuePreset>

export type CueName = keyof typeof cuePresets
