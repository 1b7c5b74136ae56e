import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { type DrawnRow, type RowMove, type RowsLayout, rowMovesBetween } from './row-moves'
import { createRowPlayer } from './row-player'

interface RowMovesInput {
  readonly order: readonly { readonly id: string }[]
  readonly rows: readonly DrawnRow[]
  readonly reducedMotion: boolean
  /** The element of a row that may be moved and faded. */
  elementOf(id: string): HTMLElement | undefined
}

/** Shows where rows went when their order changed, or when one was opened or closed. */
export function useRowMoves({ order, rows, reducedMotion, elementOf }: RowMovesInput): void {
  const layoutRef = useRef<RowsLayout>(undefined)
  const [player] = useState(createRowPlayer)

  useLayoutEffect(() => {
    const { moves, layout } = rowMovesBetween(layoutRef.current, order, rows, reducedMotion)
    layoutRef.current = layout
    if (!moves) return
    const moving = new Map<HTMLElement, RowMove>()
    for (const [id, move] of moves) {
      const element = elementOf(id)
      if (element) moving.set(element, move)
    }
    player.play(moving)
  })

  useEffect(() => () => player.stop(), [player])
}
