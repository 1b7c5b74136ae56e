import { animate } from 'motion/react'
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
      let frame = requestAnimationFrame(() => {
        frame = requestAnimationFrame(() => {
          for (const [row, move] of moves) running.push(start(row, move))
        })
      })
      const timer = setTimeout(() => end(), LONGEST_MOVE_MS)

      end = () => {
        end = () => {}
        cancelAnimationFrame(frame)
        clearTimeout(timer)
        for (const animation of running) animation.stop()
        for (const row of moves.keys()) row.removeAttribute('style')
      }
    },
  }
}

function start(row: HTMLElement, { y, transition, enter, closing }: RowMove) {
  if (enter) return animate(row, { opacity: [0, 1] }, motionEnterTransition('base'))
  const way = { transform: [`translateY(${y}px)`, 'translateY(0px)'] }
  if (transition === 'cell') return animate(row, way, springSnap)
  return animate(row, way, closing ? motionExitTransition() : motionEnterTransition('base'))
}
