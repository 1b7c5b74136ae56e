import { motion } from 'motion/react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface PlayPauseGlyphProps {
  readonly playing: boolean
  readonly className?: string | undefined
}

/** Each half of the triangle, and the bar that it becomes; corner by corner. */
const halves = [
  { play: 'M7 4L13 8L13 16L7 20Z', pause: 'M6 5L10 5L10 19L6 19Z' },
  { play: 'M13 8L19 12L19 12L13 16Z', pause: 'M14 5L18 5L18 19L14 19Z' },
]

export function PlayPauseGlyph({ playing, className }: PlayPauseGlyphProps) {
  const transition = usePrefersReducedMotion() ? { duration: 0 } : motionEnterTransition()
  return (
    <svg
      viewBox="0 0 24 24"
      fill="currentColor"
      aria-hidden="true"
      data-slot="play-pause-glyph"
      data-playing={playing}
      className={mergeClassNames('size-icon-md', className)}
    >
      {halves.map(({ play, pause }) => (
        <motion.path
          key={play}
          initial={false}
          animate={{ d: playing ? pause : play }}
          transition={transition}
        />
      ))}
    </svg>
  )
}
