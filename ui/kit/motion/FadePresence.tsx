import {
  AnimatePresence,
  type HTMLMotionProps,
  motion,
  PresenceContext,
  useIsPresent,
  usePresence,
} from 'motion/react'
import { useContext, useState } from 'react'
import { type MotionDurationToken, motionDurationSeconds } from './durations'
import { usePrefersReducedMotion } from './reduced-motion'
import { motionEaseOut } from './transitions'

type ElementProps = Omit<HTMLMotionProps<'div'>, 'initial' | 'animate' | 'exit' | 'transition'>

interface FadingElementProps extends ElementProps {
  readonly as?: 'div' | 'span'
  readonly tier?: MotionDurationToken
  /** When given, the element stays and fades with it. */
  readonly visible?: boolean
}

export interface FadePresenceProps extends FadingElementProps {
  /** Content with a new key fades in over the old, which fades out. */
  readonly contentKey?: string | number
}

/** Fades its content in and out: with `contentKey`, with `visible`, or when an `AnimatePresence` around removes it. */
export function FadePresence({ contentKey = 'content', ...element }: FadePresenceProps) {
  const [stays, letGo] = usePresence()
  const around = useContext(PresenceContext)
  return (
    <AnimatePresence
      mode={stays ? 'popLayout' : 'sync'}
      presenceAffectsLayout={false}
      initial={around?.initial !== false}
      onExitComplete={letGo ?? undefined}
    >
      {stays && <FadingElement key={contentKey} {...element} />}
    </AnimatePresence>
  )
}

function FadingElement({
  as = 'div',
  tier = 'base',
  visible,
  inert,
  children,
  ...element
}: FadingElementProps) {
  const reducedMotion = usePrefersReducedMotion()
  const isPresent = useIsPresent()
  // Elements that fade out at once are all taken away with the last of them. Until then an empty one is left.
  const [hasLeft, setHasLeft] = useState(false)
  if (isPresent && hasLeft) setHasLeft(false)
  const Element = as === 'span' ? motion.span : motion.div
  return (
    <Element
      {...element}
      inert={inert || !isPresent}
      initial={reducedMotion || visible !== undefined ? false : { opacity: 0 }}
      animate={{ opacity: visible === false ? 0 : 1 }}
      exit={{ opacity: 0 }}
      transition={{ duration: reducedMotion ? 0 : motionDurationSeconds(tier), ease: motionEaseOut }}
      onAnimationComplete={() => setHasLeft(!isPresent)}
    >
      {!hasLeft && children}
    </Element>
  )
}
