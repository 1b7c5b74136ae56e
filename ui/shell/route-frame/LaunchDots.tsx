import './launch-dots.css'
import type { CSSProperties } from 'react'

const RING = 24
const angles = Array.from({ length: 12 }, (_, dot) => (dot * Math.PI) / 6)

/** Says that the window is at work before there is anything to show. It rests when the learner wants less movement. */
export function LaunchDots() {
  return (
    <svg viewBox="-32 -32 64 64" role="status" aria-label="正在加载" className="launch-dots size-16">
      {angles.map((angle, dot) => {
        const place: CSSProperties & Record<`--${string}`, number> = { '--dot': dot }
        return (
          <circle
            key={angle}
            cx={RING * Math.sin(angle)}
            cy={-RING * Math.cos(angle)}
            r={2.5}
            style={place}
          />
        )
      })}
    </svg>
  )
}
