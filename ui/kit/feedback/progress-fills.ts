export type ProgressTone = 'default' | 'success' | 'warning' | 'neutral' | 'subdued'

export interface ProgressSegment {
  readonly value: number
  readonly tone: ProgressTone
}

/** A bar that reaches from the start to `end`, a fraction of the track. */
export interface ProgressFill {
  readonly tone: ProgressTone
  readonly end: number
}

interface ProgressRange {
  readonly min: number
  readonly max: number
}

function fractionOf(value: number, { min, max }: ProgressRange): number {
  if (max <= min) return 0
  return Math.min(Math.max((value - min) / (max - min), 0), 1)
}

/** Lays segments end to end. `total` is where the last one ends. */
export function fillSegments(segments: readonly ProgressSegment[], range: ProgressRange) {
  let total = range.min
  const fills = segments.map(({ value, tone }): ProgressFill => {
    if (Number.isFinite(value)) total += Math.max(value, 0)
    return { tone, end: fractionOf(total, range) }
  })
  return { fills, total }
}
