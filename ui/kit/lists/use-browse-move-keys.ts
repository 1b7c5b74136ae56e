import { useLayoutEffect, useMemo, useRef } from 'react'
import type { KeyVariant } from '@/shared/contracts/keys/catalog'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { browseStep } from './browse-step'

interface BrowseMoveKeys {
  readonly enabled?: boolean
  readonly currentIndex: number
  readonly totalWords: number
  readonly onSelectIndex: (index: number) => void
  readonly variant?: KeyVariant
}

/** Lets the arrow keys step through the list beside what is being read. */
export function useBrowseMoveKeys({ enabled = true, variant, ...list }: BrowseMoveKeys): void {
  const latest = useRef(list)
  useLayoutEffect(() => {
    latest.current = list
  })
  const bindings = useMemo(() => {
    const move = (key: string) => {
      const { currentIndex, totalWords, onSelectIndex } = latest.current
      const target = browseStep(key, currentIndex, totalWords)
      if (target !== null) onSelectIndex(target)
    }
    return [bindingFromCatalog('browse.move', move, variant)]
  }, [variant])
  useKeyBindings({ enabled, bindings })
}
