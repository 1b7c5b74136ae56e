/** How the water stands at one moment. */
export interface Water {
  /** In heights of the picture. */
  readonly level: number
  /** From 1, right after a step ahead, down to 0. */
  readonly surge: number
}

const RISE_SECONDS = 0.5
const SURGE_SECONDS = 1.2
const SURGE_BOOST = 2.5
const WAVE_HEIGHT = 0.016
const BREATH_SECONDS = 9

/** The water after some more seconds on its way to the level where it belongs. */
export function flow({ level, surge }: Water, target: number, seconds: number): Water {
  return {
    level: level + (target - level) * (1 - Math.exp(-seconds / RISE_SECONDS)),
    surge: Math.max(0, surge - seconds / SURGE_SECONDS),
  }
}

/** Whether only the waves still move. */
export function hasArrived({ level, surge }: Water, target: number): boolean {
  return surge === 0 && Math.abs(target - level) < 0.001
}

/** The height of its waves, which breathe slowly and grow while it surges. */
export function waveHeight(time: number, surge: number): number {
  const breath = 1 + 0.15 * Math.sin((2 * Math.PI * time) / BREATH_SECONDS)
  return WAVE_HEIGHT * breath * (1 + SURGE_BOOST * surge)
}
