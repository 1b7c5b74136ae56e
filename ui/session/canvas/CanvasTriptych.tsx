import type { ReactNode } from 'react'

interface CanvasTriptychProps {
  readonly rootSide?: 'left' | 'right'
  readonly revealed?: boolean
  readonly centerContent?: ReactNode
  readonly centerBottomSlot?: ReactNode
}

/** The word canvas while the words of a session load. */
export function CanvasTriptych(_: CanvasTriptychProps): ReactNode {
  return 'NOT BUILT'
}
