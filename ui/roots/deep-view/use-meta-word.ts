import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'

const viewportAround = (element: Element | null) =>
  element?.closest<HTMLElement>('[data-scroll-view-viewport]') ?? null

/**
 * The meta word on show. Each keeps how far the scroll view around the block was scrolled for it; a word that is shown
 * for the first time starts at the top of the block.
 */
export function useMetaWord(items: readonly MarkupTextBlock[], blockRef: RefObject<HTMLElement | null>) {
  const [chosen, setChosen] = useState<string | null>(null)
  const positions = useRef(new Map<string, number>())
  const selected = items.find(({ id }) => id === chosen) ?? items[0]

  useLayoutEffect(() => {
    const viewport = viewportAround(blockRef.current)
    if (chosen === null || !blockRef.current || !viewport) return
    const blockOffset = blockRef.current.getBoundingClientRect().top - viewport.getBoundingClientRect().top
    viewport.scrollTop = positions.current.get(chosen) ?? viewport.scrollTop + blockOffset
  }, [chosen, blockRef])

  const choose = (id: string) => {
    const viewport = viewportAround(blockRef.current)
    if (viewport && selected) positions.current.set(selected.id, viewport.scrollTop)
    setChosen(id)
  }
  return [selected, choose] as const
}
