import { type KeyboardEvent, type RefObject, useEffect } from 'react'
import { enterAtOneRow, focusNextRow } from '@/ui/kit/lists/row-focus'

/**
 * Lets the Tab key enter the examples at one row, from which the arrow keys lead to the others. They only move the
 * focus: a card for every word on the way would be too much.
 */
export function useExampleRowKeys(viewportRef: RefObject<HTMLElement | null>) {
  useEffect(() => enterAtOneRow(() => viewportRef.current), [viewportRef])

  return (event: KeyboardEvent): void => {
    const { key, defaultPrevented, shiftKey, ctrlKey, altKey, metaKey } = event
    if (key !== 'ArrowUp' && key !== 'ArrowDown') return
    if (defaultPrevented || shiftKey || ctrlKey || altKey || metaKey || !viewportRef.current) return
    if (focusNextRow(viewportRef.current, key === 'ArrowUp' ? -1 : 1)) event.preventDefault()
  }
}
