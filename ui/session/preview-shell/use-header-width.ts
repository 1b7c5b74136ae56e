import { useLayoutEffect, useRef, useState } from 'react'
import { naturalRowWidth } from '@/ui/kit/page/row-width'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'

/** Children that are cut off count whole. */
const uncutRowWidth = (row: Element | null | undefined) =>
  row ? naturalRowWidth(row, (child) => child.scrollWidth) : 0

/** The width that the header of a preview needs for each of its lines, and where to find these. */
export function useHeaderWidth() {
  const [width, setWidth] = useState(0)
  const lead = useRef<HTMLDivElement>(null)
  const tools = useRef<HTMLDivElement>(null)
  const facts = useRef<HTMLDivElement>(null)

  function measure(): void {
    const row = lead.current?.parentElement
    const gap = row ? Number.parseFloat(getComputedStyle(row).columnGap) || 0 : 0
    const top = uncutRowWidth(lead.current) + (tools.current ? 2 * gap + uncutRowWidth(tools.current) : 0)
    setWidth(Math.ceil(Math.max(top, uncutRowWidth(facts.current?.firstElementChild))))
  }
  useLayoutEffect(measure)
  useElementResize(lead, measure)
  useElementResize(tools, measure)
  useElementResize(facts, measure)
  return { width, parts: { lead, tools, facts } }
}
