/*
 * Builds a cue from Web Audio nodes. Each layer becomes a source that runs through its own gain
 * envelope into one master gain, which feeds the destination and, where the preset has a shimmer,
 * an echo loop. The context's clock is read once per cue, so the layers keep their distances.
 * Sources stop on their own schedule, while a timer disconnects the master and the echo.
 */
import { cueLength, layerLength } from './cue-length'
import type { CueLayer, CuePreset, NoiseLayer, Shimmer, ToneLayer } from './cue-presets'

/** Exponential ramps can't reach 0. */
const SILENCE = 0.0001

function connectEnvelope(master: AudioNode, { attack, decay, peak }: CueLayer, start: number): GainNode {
  const envelope = new GainNode(master.context)
  // Gives the first ramp its starting point in time and level.
  envelope.gain.setValueAtTime(SILENCE, start)
  envelope.gain.exponentialRampToValueAtTime(peak, start + attack)
  envelope.gain.exponentialRampToValueAtTime(SILENCE, start + attack + decay)
  envelope.connect(master)
  return envelope
}

function playTone(master: AudioNode, layer: ToneLayer, start: number): void {
  const { waveform, frequency, detune = 0, glideTo, glideTime = layer.attack + layer.decay } = layer
  const oscillator = new OscillatorNode(master.context, { type: waveform, detune })
  oscillator.frequency.setValueAtTime(frequency, start)
  if (glideTo !== undefined) oscillator.frequency.exponentialRampToValueAtTime(glideTo, start + glideTime)
  oscillator.connect(connectEnvelope(master, layer, start))
  oscillator.start(start)
  // The stop comes 0.05 s after the envelope has faded, so the tone isn't cut while it can be
  // heard.
  oscillator.stop(start + layerLength(layer))
}

function playNoise(master: AudioNode, layer: NoiseLayer, start: number): void {
  const { context } = master
  const { sampleRate } = context
  // An audio buffer can't have 0 samples. At 44100 Hz the noise of `tick` lasts 0.069 s, which
  // gives 3042.
  const length = Math.max(1, Math.floor(layerLength(layer) * sampleRate))
  const buffer = new AudioBuffer({ length, sampleRate })
  buffer.copyToChannel(
    Float32Array.from({ length }, () => Math.random() * 2 - 1),
    0,
  )
  const source = new AudioBufferSourceNode(context, { buffer })
  const { filterType: type, filterFrequency: frequency, filterQ: Q } = layer
  source
    .connect(new BiquadFilterNode(context, { type, frequency, Q }))
    .connect(connectEnvelope(master, layer, start))
  source.start(start)
  source.stop(start + layerLength(layer))
}

function connectShimmer(master: AudioNode, { delay, feedback, wet, lowpass }: Shimmer): AudioNode[] {
  const { context } = master
  const line = new DelayNode(context, { maxDelayTime: 1, delayTime: delay })
  const filter = new BiquadFilterNode(context, { type: 'lowpass', frequency: lowpass })
  const loop = new GainNode(context, { gain: feedback })
  const output = new GainNode(context, { gain: wet })
  // A cycle is allowed only with a delay in it. With a feedback of 0.25, successive echoes enter
  // at 1, 0.25 and 0.0625 of the first, before the filter's share.
  master.connect(line).connect(filter).connect(loop).connect(line)
  filter.connect(output).connect(context.destination)
  return [line, filter, loop, output]
}

/** Sounds a cue now. What it was made of is let go once it has faded. */
export function renderCue(context: BaseAudioContext, preset: CuePreset): void {
  const { masterGain, layers, shimmer } = preset
  const { currentTime } = context
  const master = new GainNode(context, { gain: masterGain })
  master.connect(context.destination)
  const nodes = [master, ...(shimmer ? connectShimmer(master, shimmer) : [])]
  for (const layer of layers) {
    const start = currentTime + (layer.offset ?? 0)
    if (layer.kind === 'tone') playTone(master, layer, start)
    else playNoise(master, layer, start)
  }
  // The length includes the echoes, so disconnecting earlier would cut them off.
  setTimeout(() => {
    for (const node of nodes) node.disconnect()
  }, cueLength(preset) * 1000)
}
