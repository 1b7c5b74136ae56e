// NOT BUILT
import type { ReactNode } from 'react'

export interface ContentAsideStackProps {
  readonly top?: ReactNode
  readonly bottom?: ReactNode
  readonly contentKey: string
  readonly topCollapsed?: boolean
  readonly bottomCollapsed?: boolean
  readonly handleLabel: string
}

export function ContentAsideStack({ top, bottom }: ContentAsideStackProps) {
  return (
    <div>
      {top}
      {bottom}
    </div>
  )
}
