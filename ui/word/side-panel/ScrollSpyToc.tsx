import { useEffect, useRef, useState } from 'react'
import { PreviewRail } from './PreviewRail'
import { findScrollViewport } from './scroll-viewport'
import { SectionSpy, type SpiedSections } from './section-spy'
import type { TocItem } from './toc-item'

export interface ScrollSpyTocProps {
  readonly items: readonly TocItem[]
  readonly anchorIdPrefix?: string
  readonly findAnchor?: SpiedSections['findAnchor'] | undefined
  /** Makes the section ready to be scrolled to. It is waited for, but not for long. */
  readonly onBeforeNavigate?: SpiedSections['prepare']
  readonly label?: string
  /** Nothing is shown while everything fits. */
  readonly overflowOnly?: boolean
}

/** The contents of the scrolling text that it lies over: it shows what is being read, and leads to the rest. */
export function ScrollSpyToc({
  items,
  anchorIdPrefix = '',
  findAnchor = (id, viewport) => findById(anchorIdPrefix + id, viewport),
  onBeforeNavigate,
  label,
  overflowOnly = true,
}: ScrollSpyTocProps) {
  const layerRef = useRef<HTMLDivElement>(null)
  const spyRef = useRef<SectionSpy>(null)
  const [activeId, setActiveId] = useState<string>()
  const [overflows, setOverflows] = useState(false)

  useEffect(() => {
    const viewport = layerRef.current && findScrollViewport(layerRef.current)
    if (!viewport) return
    const spy = new SectionSpy(viewport, { onActive: setActiveId, onOverflow: setOverflows })
    spyRef.current = spy
    return () => spy.stop()
  }, [])
  useEffect(() => {
    spyRef.current?.update({ ids: items.map(({ id }) => id), findAnchor, prepare: onBeforeNavigate })
  })

  const isShown = items.length > 0 && (overflows || !overflowOnly)
  return (
    <div
      ref={layerRef}
      data-scroll-spy-toc=""
      // Between the title above and the buttons below.
      className="@container pointer-events-none absolute inset-x-0 inset-y-12 flex flex-col items-start justify-center"
    >
      {isShown && (
        <PreviewRail
          items={items}
          activeId={activeId}
          label={label}
          onSelect={(id) => void spyRef.current?.goTo(id)}
          onWheel={({ deltaY }) => spyRef.current?.scrollBy(deltaY)}
        />
      )}
    </div>
  )
}

/** Ids come from content and may hold anything, so they are compared and never made part of a selector. */
function findById(id: string, viewport: HTMLElement): HTMLElement | null {
  for (const element of viewport.querySelectorAll<HTMLElement>('[id]')) if (element.id === id) return element
  return null
}
