import type { ReactNode } from 'react'

export interface OverflowTabItem {
  readonly value: string
  readonly label: ReactNode
  /** What the tab's tooltip says. */
  readonly hint?: string
}
