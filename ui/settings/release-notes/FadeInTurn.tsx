import { AnimatePresence, motion, useIsPresent, type Variants } from 'motion/react'
import type { ReactNode } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition } from '@/ui/kit/motion/transitions'

/** 1 lets new content come from the right, -1 from the left; with 0 it stands still. */
export type SlideDirection = 1 | -1 | 0

interface LayerProps {
  readonly direction?: SlideDirection
  readonly className?: string
  readonly children: ReactNode
}

interface FadeInTurnProps extends LayerProps {
  /** Content with a new key takes the place of the old. */
  readonly contentKey: string
}

/** The old fades out before the new fades in. */
export function FadeInTurn({ contentKey, direction = 0, ...layer }: FadeInTurnProps) {
  if (usePrefersReducedMotion()) return <div key={contentKey} {...layer} />
  return (
    <AnimatePresence mode="wait" initial={false} custom={direction}>
      <Layer key={contentKey} direction={direction} {...layer} />
    </AnimatePresence>
  )
}

const SLIDE_PX = 16

const states: Variants = {
  coming: (direction: number) => ({ opacity: 0, x: SLIDE_PX * direction }),
  here: () => ({ opacity: 1, x: 0, transition: motionEnterTransition('base') }),
  leaving: (direction: number) => ({
    opacity: 0,
    x: -SLIDE_PX * direction,
    transition: motionExitTransition(),
  }),
}

function Layer({ direction, ...rest }: LayerProps) {
  return (
    <motion.div
      {...rest}
      inert={!useIsPresent()}
      custom={direction}
      variants={states}
      initial="coming"
      animate="here"
      exit="leaving"
    />
  )
}
