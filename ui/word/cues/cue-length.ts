import type { CueLayer, CuePreset, Shimmer } from './cue-presets'

/** All in seconds. */
const TAIL = 0.05
const RELEASE_MARGIN = 0.05
/** At this level an echo counts as gone. */
const SHIMMER_FLOOR = 0.001

export function layerLength({ attack, decay }: CueLayer): number {
  return attack + decay + TAIL
}

function shimmerLength({ delay, feedback }: Shimmer): number {
  if (feedback <= 0) return 0
  if (feedback >= 1) return delay
  return delay * (1 + Math.ceil(Math.log(SHIMMER_FLOOR) / Math.log(feedback)))
}

/** Seconds from the start of a cue until nothing of it can be heard. */
export function cueLength({ layers, shimmer }: CuePreset): number {
  const ends = layers.map((layer) => (layer.offset ?? 0) + layerLength(layer))
  return Math.max(...ends) + (shimmer ? shimmerLength(shimmer) : 0) + RELEASE_MARGIN
}
