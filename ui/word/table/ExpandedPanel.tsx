/*
 * Mounts the panel of a row when it is first opened and keeps the presence wrapper from then on,
 * since closing has to play a fade out. The outer component decides whether there is anything to
 * mount; the inner one turns the open state into content and lets AnimatePresence bring it in or
 * out.
 */
import { AnimatePresence, motion } from 'motion/react'
import { type ReactNode, useState } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition } from '@/ui/kit/motion/transitions'
import { noRowActivateProps } from './row-activation'

interface ExpandedPanelProps {
  readonly isOpen: boolean
  /**
   * Called only while the panel is open.
   */
  render(): ReactNode
}

/** What an expanded row shows below its other cells. */
export function ExpandedPanel({ isOpen, render }: ExpandedPanelProps) {
  // Keeps the value of the first draw: a row that was open from the start shows its panel without
  // a fade, one opened later fades in.
  const [isOpenFromStart] = useState(isOpen)
  const [wasOpened, setWasOpened] = useState(isOpen)
  // Setting state while drawing makes React draw again at once, and wasOpened ends the repetition
  // after one pass.
  if (isOpen && !wasOpened) setWasOpened(true)
  // Most rows are never opened.
  return wasOpened ? <FadingPanel isOpen={isOpen} fadesIn={!isOpenFromStart} render={render} /> : null
}

function FadingPanel({ isOpen, fadesIn, render }: ExpandedPanelProps & { readonly fadesIn: boolean }) {
  const reducedMotion = usePrefersReducedMotion()
  const content = isOpen ? render() : null
  // A 0 still counts as content. Going from content to an empty result plays the exit, just as
  // closing does.
  const isEmpty = content === null || content === undefined || content === false || content === ''
  return (
    <AnimatePresence mode="popLayout" initial={fadesIn}>
      {!isEmpty && (
        <motion.div
          role="cell"
          {...noRowActivateProps}
          className="w-full"
          initial={reducedMotion ? false : { opacity: 0 }}
          animate={{ opacity: 1, transition: motionEnterTransition('base') }}
          exit={{ opacity: 0, transition: reducedMotion ? { duration: 0 } : motionExitTransition() }}
        >
          {content}
        </motion.div>
      )}
    </AnimatePresence>
  )
}
