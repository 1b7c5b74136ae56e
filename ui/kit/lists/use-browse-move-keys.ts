import { useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { flushSync } from 'react-dom'
import type { KeyVariant } from '@/shared/contracts/keys/catalog'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { browseStep } from './browse-step'
import { enterAtOneRow, focusChosenRow, focusedPlace } from './row-focus'

interface BrowseMoveKeys {
  /** What scrolls the list, once it is there. The keys rest while it is inert. */
  readonly viewport: HTMLElement | null
  readonly enabled?: boolean
  readonly currentIndex: number
  readonly totalWords: number
  readonly onSelectIndex: (index: number) => void
  readonly variant?: KeyVariant
}

/**
 * Lets the arrow keys step through the list beside what is being read. The focus goes along to the chosen row, the one
 * that is marked `data-active`, and the Tab key stops at no other.
 */
export function useBrowseMoveKeys({ viewport, enabled = true, variant, ...list }: BrowseMoveKeys): void {
  const latest = useRef(list)
  const viewportRef = useRef(viewport)
  useLayoutEffect(() => {
    latest.current = list
    viewportRef.current = viewport
  })
  const bindings = useMemo(() => {
    const move = (key: string) => {
      const { currentIndex, totalWords, onSelectIndex } = latest.current
      // The Tab key and ticks lead to other rows than the chosen one, which may be far out of sight.
      const focused = viewportRef.current && focusedPlace(viewportRef.current)
      const target = browseStep(key, focused ?? currentIndex, totalWords)
      if (target === null) return
      // Left on the row of before, the focus would take the next Enter back there.
      flushSync(() => onSelectIndex(target))
      if (viewportRef.current) focusChosenRow(viewportRef.current)
    }
    return [bindingFromCatalog('browse.move', move, variant)]
  }, [variant])
  useKeyBindings({ enabled, bindings, ownerRef: viewportRef })
  useEffect(() => enterAtOneRow(() => viewportRef.current), [])
}
