/*
 * Wraps what one phase shows in an element that fades in, and out again while it leaves.
 * `QueryBlock` keys the layer by its phase, so a new phase mounts a new layer while
 * `AnimatePresence` keeps the old one until its exit is over.
 */
import { motion, useIsPresent } from 'motion/react'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { motionEnterTransition, motionExitTransition } from '@/ui/kit/motion/transitions'
import { passFocusToViewport } from '@/ui/kit/surfaces/pass-focus-to-viewport'
import type { QueryBlockPhase } from './query-block-phase'

interface PhaseLayerProps {
  readonly phase: QueryBlockPhase
  readonly fades: boolean
  readonly children: ReactNode
}

/** All layers lie in one grid cell, so that the leaving one fades out over the one that enters. */
export function PhaseLayer({ phase, fades, children }: PhaseLayerProps) {
  const isLeaving = !useIsPresent()
  const layerRef = useRef<HTMLDivElement>(null)
  // The button that tried again goes with the failure.
  useLayoutEffect(() => {
    // A layout effect runs before the next paint, so the focus has moved on by the time the inert
    // layer is drawn.
    if (isLeaving && layerRef.current) passFocusToViewport(layerRef.current)
  }, [isLeaving])
  // Placeholders are hidden from assistive technology: the status line in `QueryBlock` already
  // tells of the loading.
  const isPlaceholder = phase === 'waiting' || phase === 'loading'
  return (
    <motion.div
      ref={layerRef}
      data-phase={phase}
      aria-hidden={isPlaceholder || undefined}
      inert={isLeaving}
      className="col-start-1 row-start-1 flex min-h-0 min-w-0 flex-col"
      style={{ zIndex: isLeaving ? 1 : undefined }}
      initial={fades && { opacity: 0 }}
      animate={{
        opacity: 1,
        transition: fades ? motionEnterTransition(isPlaceholder ? 'fast' : 'base') : { duration: 0 },
      }}
      exit={fades ? { opacity: 0, transition: motionExitTransition() } : undefined}
    >
      {children}
    </motion.div>
  )
}
