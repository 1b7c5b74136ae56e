import { useLayoutEffect, useRef, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { naturalRowWidth } from './natural-row-width'

/** The width that the header of a preview needs for each of its lines, and where to find these. */
export function useHeaderWidth() {
  const [width, setWidth] = useState(0)
  const lead = useRef<HTMLDivElement>(null)
  const tools = useRef<HTMLDivElement>(null)
  const facts = useRef<HTMLDivElement>(null)

  function measure(): void {
    const row = lead.current?.parentElement
    const gap = row ? Number.parseFloat(getComputedStyle(row).columnGap) || 0 : 0
    const top = naturalRowWidth(lead.current) + (tools.current ? 2 * gap + naturalRowWidth(tools.current) : 0)
    setWidth(Math.ceil(Math.max(top, naturalRowWidth(facts.current?.firstElementChild))))
  }
  useLayoutEffect(measure)
  useElementResize(lead, measure)
  useElementResize(tools, measure)
  useElementResize(facts, measure)
  return { width, parts: { lead, tools, facts } }
}
