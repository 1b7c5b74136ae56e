import type { RefObject } from 'react'

export interface TableWidthFitInput {
  /** The table wants all the width there is, whatever it reports. */
  readonly fill: boolean
  /** The element whose padding lies between the table and the page's column. */
  readonly insetRef?: RefObject<HTMLElement | null> | undefined
}

/** What a `WordTable` takes so that its page is as wide as it needs. */
export interface TableWidthFit {
  readonly onNaturalWidthChange: (width: number | 'fill') => void
  readonly columnChangeTransitionMs: number | undefined
}

export function useTableWidthFit(_input: TableWidthFitInput): TableWidthFit {
  return { onNaturalWidthChange: () => {}, columnChangeTransitionMs: undefined } // NOT BUILT
}
