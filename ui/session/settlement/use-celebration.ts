/*
 * Waits for the figures to count up, then plays the Day's sound, throws confetti and pulses the
 * icon, as far as the snapshot calls for them. The effect owns the timer and the functions that
 * stop what was started. The work itself runs in an effect event, so it reads the snapshot of that
 * moment and not the one at mounting.
 */
import { animate } from 'motion/react'
import { type RefObject, useEffect, useEffectEvent } from 'react'
import { bookStageCardStepDelay, motionDurationMs } from '@/ui/kit/motion/durations'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, springPop } from '@/ui/kit/motion/transitions'
import { playCompletionCue } from '@/ui/word/cues/sound-cues'
import { celebrationKind } from './celebration'
import { launchConfetti } from './confetti'
import { settlementOutcomeView } from './outcome-view'
import type { SettlementSnapshot } from './settlement-state'

interface CelebrationPlaces {
  readonly canvasRef: RefObject<HTMLCanvasElement | null>
  readonly iconRef: RefObject<HTMLElement | null>
  readonly resultRowRef: RefObject<HTMLElement | null>
  readonly footerRowRef: RefObject<HTMLElement | null>
}

/** From this result on, the confetti comes from both sides, too. */
const SIDE_BURSTS_FROM = 80

function pulse(icon: Element): () => void {
  // Keeps the way back to scale 1 from starting if finished resolves after the stop. Because
  // movement is reassigned, stopping reaches whichever of the two animations is current.
  let isStopped = false
  let movement = animate(icon, { scale: 1.08 }, motionEnterTransition('fast'))
  void movement.finished.then(() => {
    if (!isStopped) movement = animate(icon, { scale: 1 }, springPop)
  })
  return () => {
    isStopped = true
    movement.stop()
  }
}

function celebrate(snapshot: SettlementSnapshot, places: CelebrationPlaces): readonly (() => void)[] {
  const kind = celebrationKind(snapshot)
  const canvas = places.canvasRef.current
  const resultRow = places.resultRowRef.current
  if (!kind || !canvas) return []
  if (kind === 'session') {
    return resultRow
      ? [launchConfetti(canvas, { tier: 'minor', column: resultRow, baseline: resultRow })]
      : []
  }
  // A milestone can fall back to the footer row, whereas an ordinary session without a result row
  // throws nothing.
  const anchor = resultRow ?? places.footerRowRef.current
  if (!anchor) return []
  const sideBursts = settlementOutcomeView(snapshot.outcome).celebrationRate >= SIDE_BURSTS_FROM
  const confetti = launchConfetti(canvas, { tier: 'major', anchor, sideBursts })
  const icon = places.iconRef.current
  return icon && !prefersReducedMotion() ? [confetti, pulse(icon)] : [confetti]
}

/**
 * Congratulates the learner when the figures have counted up, with what is known by then. A Day is closed by a sound
 * even where there is nothing to celebrate.
 */
export function useCelebration(
  snapshot: SettlementSnapshot,
  claim: () => boolean,
  places: CelebrationPlaces,
): void {
  const begin = useEffectEvent(() => {
    const isDay = snapshot.completion.kind === 'day'
    // claim is asked last, so an end with nothing to do never calls it.
    if ((!isDay && !celebrationKind(snapshot)) || !claim()) return []
    if (isDay) playCompletionCue()
    return celebrate(snapshot, places)
  })

  useEffect(() => {
    let stops: readonly (() => void)[] = []
    // The step delay is in seconds and the timer takes milliseconds, hence the factor of 1000.
    const wait = bookStageCardStepDelay() * 1000 + motionDurationMs('count-up')
    const timer = setTimeout(() => {
      stops = begin()
    }, wait)
    // Before the timer fires, stops is still empty and clearing is enough; afterwards the loop
    // ends the confetti and the pulse.
    return () => {
      clearTimeout(timer)
      for (const stop of stops) stop()
    }
  }, [])
}
