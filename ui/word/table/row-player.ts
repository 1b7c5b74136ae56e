import { animateMini, spring } from 'motion/react'
import { afterTwoFrames } from '@/ui/kit/motion/after-two-frames'
import { motionEnterTransition, motionExitTransition, springSnap } from '@/ui/kit/motion/transitions'
import type { RowMove } from './row-moves'

const LONGEST_MOVE_MS = 400

export interface RowPlayer {
  /** Ends the moves that run, and starts these. */
  play(moves: ReadonlyMap<HTMLElement, RowMove>): void
  stop(): void
}

/** Puts rows back to where they were and lets them go to their places. */
export function createRowPlayer(): RowPlayer {
  let end = () => {}

  return {
    stop: () => end(),
    play(moves) {
      end()
      const running: { stop(): void }[] = []
      for (const [row, { y, enter }] of moves) {
        row.style.transform = `translateY(${y}px)`
        if (enter) row.style.opacity = '0'
      }

      // The first frame paints the rows where they were; they leave in the one after it.
      let timer: ReturnType<typeof setTimeout> | undefined
      const cancelStart = afterTwoFrames(() => {
        for (const [row, move] of moves) running.push(start(row, move))
        timer = setTimeout(() => end(), LONGEST_MOVE_MS)
      })

      end = () => {
        end = () => {}
        cancelStart()
        clearTimeout(timer)
        for (const animation of running) animation.stop()
        for (const row of moves.keys()) row.removeAttribute('style')
      }
    },
  }
}

/** The browser's own animations: once stopped, none writes to its row again. */
function start(row: HTMLElement, { y, transition, enter, closing }: RowMove) {
  if (enter) return animateMini(row, { opacity: [0, 1] }, motionEnterTransition('base'))
  const way = { transform: [`translateY(${y}px)`, 'translateY(0px)'] }
  if (transition === 'cell') return animateMini(row, way, { ...springSnap, type: spring })
  return animateMini(row, way, closing ? motionExitTransition() : motionEnterTransition('base'))
}
