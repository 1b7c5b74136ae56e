/*
 * Ties the phases of a side column to drawn frames and to the end of its fades. A change of
 * `shown` turns the phase during the draw, two frames later the content counts as prepared and
 * fades in, and the completed animation ends the phase.
 */
import { useEffect, useRef, useState } from 'react'
import { afterTwoFrames } from './after-two-frames'
import { finishPresence, preparePresence, startPresence, turnPresence } from './aux-presence'
import { type MotionDurationToken, motionDurationSeconds } from './durations'
import { usePrefersReducedMotion } from './reduced-motion'
import { motionEaseExit, motionEaseOut } from './transitions'

export interface AuxPresenceTiming {
  readonly enter?: MotionDurationToken
  readonly exit?: MotionDurationToken
}

/**
 * Brings a side column in and out: its content lays itself out unseen, fades in while the column opens, and stays
 * until it has faded out. `motionProps` belong on the content's animated layer.
 */
export function useAuxPresence(shown: boolean, { enter = 'base', exit = 'fast' }: AuxPresenceTiming = {}) {
  const reducedMotion = usePrefersReducedMotion()
  const settled = useRef(false)
  const [stored, setPresence] = useState(() => startPresence(shown))

  // Turned while drawing, so that the old phase does not reach the page first; the stored `shown`
  // then matches, which ends the repeat.
  let presence = stored
  if (presence.shown !== shown) {
    presence = turnPresence(presence, shown, settled.current)
    setPresence(presence)
  }
  const { phase, prepared, fromStart } = presence

  useEffect(
    () =>
      afterTwoFrames(() => {
        settled.current = true
      }),
    [],
  )

  const preparing = phase === 'entering' && !prepared
  useEffect(() => {
    // Leaving `entering` early calls the frames off.
    if (preparing) return afterTwoFrames(() => setPresence(preparePresence))
  }, [preparing])

  const exiting = phase === 'exiting'
  const motionProps = {
    inert: exiting,
    initial: fromStart && phase === 'visible' ? (false as const) : { opacity: 0 },
    animate: { opacity: exiting || !prepared ? 0 : 1 },
    transition: {
      duration: reducedMotion ? 0 : motionDurationSeconds(exiting ? exit : enter),
      ease: exiting ? motionEaseExit : motionEaseOut,
    },
    // Before the content is prepared it rests at opacity 0, and an animation that ends there must
    // not make it `visible`.
    onAnimationComplete: () => {
      if (prepared) setPresence((current) => finishPresence(current, phase))
    },
  }
  return { phase, prepared, mounted: phase !== 'hidden', motionProps }
}
