import type { CSSProperties } from 'react'
import type { TrackedGeometry } from './tracked-geometry'

interface SlidingMarkProps {
  /** Names the attribute and the style variables by which styles find the mark. */
  readonly kind: 'tabs' | 'segmented'
  readonly geometry: TrackedGeometry
  readonly className: string
}

/** The mark that slides along a row to the chosen item. */
export function SlidingMark({ kind, geometry, className }: SlidingMarkProps) {
  const { x, width, ready, phase, motion } = geometry
  const place: Record<`--${string}`, string> = {
    [`--${kind}-thumb-x`]: `${x}px`,
    [`--${kind}-thumb-w`]: `${width}px`,
  }
  const style: CSSProperties = {
    ...place,
    translate: `var(--${kind}-thumb-x)`,
    width: `var(--${kind}-thumb-w)`,
    opacity: ready ? 1 : 0,
  }
  return (
    <span
      aria-hidden="true"
      {...{ [`data-${kind}-indicator`]: '' }}
      data-sliding-mark=""
      data-state={ready ? 'on' : 'off'}
      data-phase={phase}
      data-motion={motion}
      className={className}
      style={style}
    />
  )
}
