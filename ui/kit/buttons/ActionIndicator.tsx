/*
 * Lays a spinner, a success mark or an error mark over a button, according to its state. The state
 * picks both the mark and its motion, and AnimatePresence keeps the old mark until it has faded
 * out. With reduced motion, marks change at once.
 */
import { AnimatePresence, motion, type TargetAndTransition } from 'motion/react'
import type { ReactNode } from 'react'
import { CheckIcon, WarningCircleIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition, springPop } from '@/ui/kit/motion/transitions'
import { Spinner } from './Spinner'
import type { LoadingButtonState } from './use-action-state'

interface ActionIndicatorProps {
  readonly state: LoadingButtonState
  readonly successContent: ReactNode
  readonly errorContent: ReactNode
}

/** What a button at work shows in place of its label. */
export function ActionIndicator({ state, successContent, errorContent }: ActionIndicatorProps) {
  const reducedMotion = usePrefersReducedMotion()
  // `??` replaces only null and undefined: content such as false or '' stays, and the check below
  // then draws no mark.
  const marks: Record<LoadingButtonState, ReactNode> = {
    idle: null,
    pending: <Spinner aria-hidden="true" />,
    success: successContent ?? <CheckIcon className="size-4" />,
    error: errorContent ?? <WarningCircleIcon className="size-4" />,
  }
  // The key changes with the state, so the old mark leaves while the new one enters; absolute
  // placement lets them overlap without moving anything. `initial={false}` shows a mark present at
  // the first render without an entrance.
  return (
    <AnimatePresence initial={false}>
      {marks[state] && (
        <motion.span
          key={state}
          className="pointer-events-none absolute inset-0 flex items-center justify-center"
          {...(reducedMotion ? still : motionOf(state))}
        >
          {marks[state]}
        </motion.span>
      )}
    </AnimatePresence>
  )
}

interface MarkMotion {
  readonly initial: TargetAndTransition | false
  readonly animate: TargetAndTransition
  readonly exit: TargetAndTransition
}

const atOnce = { duration: 0 }

/**
 * A zero duration still runs the exit, so AnimatePresence can remove the mark.
 */
const still: MarkMotion = {
  initial: false,
  animate: { opacity: 1, transition: atOnce },
  exit: { opacity: 0, transition: atOnce },
}

function motionOf(state: LoadingButtonState): MarkMotion {
  const exit = { opacity: 0, transition: motionExitTransition() }
  // Only success also grows, from 0.92 to full size; the other marks just fade.
  if (state === 'success') {
    return {
      initial: { opacity: 0, scale: 0.92 },
      animate: { opacity: 1, scale: 1, transition: springPop },
      exit,
    }
  }
  return { initial: { opacity: 0 }, animate: { opacity: 1, transition: motionEnterTransition() }, exit }
}
