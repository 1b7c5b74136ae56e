import type { ReactNode } from 'react'

/** The words of a collection as its lists see them. */
export interface CollectionEntries {
  readonly count: number
  keyOf(index: number): string
  draw(index: number): ReactNode
}
