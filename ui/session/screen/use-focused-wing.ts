import { type RefObject, useLayoutEffect, useRef } from 'react'
import { useCanvasColumns } from '@/ui/word/canvas/canvas-columns'
import type { FocusedWing } from './wing-focus'

/** The wing that the scroll keys move; the centre again with every word, and when the wing is hidden. */
export function useFocusedWing(presentation: string): RefObject<FocusedWing> {
  const wing = useRef<FocusedWing>('center')
  const { shown } = useCanvasColumns()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another word is what there is to react to
  useLayoutEffect(() => {
    wing.current = 'center'
  }, [presentation])
  useLayoutEffect(() => {
    if (wing.current !== 'center' && !shown[wing.current]) wing.current = 'center'
  }, [shown])
  return wing
}
