import type { RefObject } from 'react'
import type { FocusedWing } from './wing-focus'

/** The wing that the scroll keys move; the centre again with every word. */
export function useFocusedWing(_wordId: string): RefObject<FocusedWing> {
  throw new Error('NOT BUILT')
}
