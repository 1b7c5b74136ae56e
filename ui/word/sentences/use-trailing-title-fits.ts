import { type RefObject, useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { overflowTabsTrailingFits } from '@/ui/kit/tabs/plan-overflow-tabs'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'

interface TitleRowRefs {
  readonly rowRef: RefObject<HTMLElement | null>
  readonly leadingRef: RefObject<HTMLElement | null>
  /** A copy of the title that is always as wide as it wants to be, with the room that its row keeps at the end. */
  readonly trailingMeasureRef: RefObject<HTMLElement | null>
}

/** Widths are rounded, text is not. */
const SLACK_PX = 1

function titleFits(row: HTMLElement, leading: HTMLElement | null, title: HTMLElement | null): boolean {
  if (row.clientWidth === 0) return true
  return overflowTabsTrailingFits({
    availableWidth: row.clientWidth,
    gap: Number.parseFloat(getComputedStyle(row).columnGap) || 0,
    trailingWidth: (title?.offsetWidth ?? 0) + SLACK_PX,
    reservedWidth: (leading?.scrollWidth ?? 0) + SLACK_PX,
  })
}

/** Whether a row has room for the title at its end beside the controls at its start. */
export function useTrailingTitleFits({ rowRef, leadingRef, trailingMeasureRef }: TitleRowRefs): boolean {
  const [fits, setFits] = useState(true)
  const measure = useCallback(() => {
    const row = rowRef.current
    setFits(!row || titleFits(row, leadingRef.current, trailingMeasureRef.current))
  }, [rowRef, leadingRef, trailingMeasureRef])

  // Before the first paint; from then on only when a width has changed, since to measure costs a layout of the page.
  useLayoutEffect(measure, [measure])
  useElementResize(rowRef, measure)
  useElementResize(leadingRef, measure)
  useElementResize(trailingMeasureRef, measure)
  useEffect(() => subscribeRootFontSize(measure), [measure])
  return fits
}
