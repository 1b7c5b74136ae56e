import { type RefObject, useLayoutEffect, useState } from 'react'
import { useWidthFitReport, useWidthFitTransitionMs } from './use-width-fit-report'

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

export function useTableWidthFit({ fill, insetRef }: TableWidthFitInput): TableWidthFit {
  const report = useWidthFitReport()
  const [naturalWidth, setNaturalWidth] = useState<number | 'fill' | null>(null)
  useLayoutEffect(() => {
    if (fill || naturalWidth === 'fill') report('fill')
    else if (naturalWidth !== null) {
      const inset = insetRef ? horizontalPadding(insetRef.current) : 0
      if (inset !== null) report(naturalWidth + inset)
    }
  }, [report, fill, naturalWidth, insetRef])
  return { onNaturalWidthChange: setNaturalWidth, columnChangeTransitionMs: useWidthFitTransitionMs() }
}

function horizontalPadding(element: HTMLElement | null): number | null {
  if (!element) return null
  const { paddingLeft, paddingRight } = getComputedStyle(element)
  return Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight)
}
