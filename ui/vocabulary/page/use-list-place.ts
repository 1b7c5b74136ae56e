import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'

/** How far list and grid are scrolled, each for itself. Under other filters or in another order both begin at the top. */
export function useListPlace(displayMode: WordView, scope: string) {
  const [viewport, viewportRef] = useState<HTMLDivElement | null>(null)
  const offsets = useRef<Readonly<Record<WordView, number>>>({ list: 0, grid: 0 })

  // biome-ignore lint/correctness/useExhaustiveDependencies: what counts is that the scope is another one
  useLayoutEffect(() => {
    offsets.current = { list: 0, grid: 0 }
    viewport?.scrollTo({ top: 0, behavior: 'instant' })
  }, [scope])
  // biome-ignore lint/correctness/useExhaustiveDependencies: list and grid each have a viewport of their own
  useLayoutEffect(() => {
    viewport?.scrollTo({ top: offsets.current[displayMode], behavior: 'instant' })
  }, [viewport])

  return {
    viewport,
    viewportRef,
    /** To be called before the other mode is shown. */
    keepPlace: useCallback(() => {
      if (viewport) offsets.current = { ...offsets.current, [displayMode]: viewport.scrollTop }
    }, [viewport, displayMode]),
  }
}
