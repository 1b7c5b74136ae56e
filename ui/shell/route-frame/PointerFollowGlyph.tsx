/*
 * Moves a character a little towards the pointer and springs it back when the pointer leaves. The
 * handlers set plain motion values, which springs follow, so moving needs no React render.
 */
import { motion, useMotionValue, useSpring } from 'motion/react'
import type { PointerEvent } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSettle } from '@/ui/kit/motion/transitions'

/** How far the glyph moves, as a share of the pointer's way. */
const PULL = 0.6

interface PointerFollowGlyphProps {
  readonly glyph: string
  readonly className?: string
}

/** A large character that leans towards the pointer over it. */
export function PointerFollowGlyph({ glyph, className }: PointerFollowGlyphProps) {
  const staysStill = usePrefersReducedMotion()
  const x = useMotionValue(0)
  const y = useMotionValue(0)

  function follow({ currentTarget, clientX, clientY }: PointerEvent<HTMLElement>) {
    if (staysStill) return
    const { left, top, width, height } = currentTarget.getBoundingClientRect()
    // Measured from the middle of the box: in a box 100 wide, a pointer 90 from the left gives (90
    // - 50) * 0.6 = 24 to the right.
    x.set((clientX - left - width / 2) * PULL)
    y.set((clientY - top - height / 2) * PULL)
  }
  function letGo() {
    x.set(0)
    y.set(0)
  }

  // The outer span takes the pointer and stays put while the inner one moves. Were they one
  // element, its own shift would change the next measurement.
  return (
    <span aria-hidden="true" className={className} onPointerMove={follow} onPointerLeave={letGo}>
      <motion.span
        className="pointer-events-none block tabular-nums"
        style={{ x: useSpring(x, springSettle), y: useSpring(y, springSettle) }}
      >
        {glyph}
      </motion.span>
    </span>
  )
}
