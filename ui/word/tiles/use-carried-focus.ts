import { useCallback, useLayoutEffect, useRef } from 'react'
import { passFocusToViewport } from '@/ui/kit/surfaces/pass-focus-to-viewport'

const CONTROLS = 'button, a[href], input, [tabindex]'

interface CarriedFocus {
  readonly entryKey: string
  /** Of the entry's controls. */
  readonly control: number
}

function focusIn(row: Element): CarriedFocus | null {
  const { activeElement } = document
  const entry = activeElement?.closest<HTMLElement>('[data-word-collection-item-key]')
  const entryKey = entry?.dataset.wordCollectionItemKey
  if (!activeElement || !entry || entryKey === undefined || !row.contains(entry)) return null
  return { entryKey, control: [...entry.querySelectorAll(CONTROLS)].indexOf(activeElement) }
}

/**
 * Rows are drawn anew when their words move to other rows. The learner's focus goes along with its word; when the word is
 * gone, the list has it.
 */
export function useCarriedFocus(viewport: HTMLElement | null): (row: Element) => void {
  const carried = useRef<CarriedFocus | null>(null)
  useLayoutEffect(() => {
    const focus = carried.current
    carried.current = null
    if (!focus || !viewport || document.activeElement !== viewport) return
    const entries = viewport.querySelectorAll<HTMLElement>('[data-word-collection-item-key]')
    const entry = [...entries].find(({ dataset }) => dataset.wordCollectionItemKey === focus.entryKey)
    entry?.querySelectorAll<HTMLElement>(CONTROLS)[focus.control]?.focus({ preventScroll: true })
  })
  return useCallback((row: Element) => {
    carried.current = focusIn(row) ?? carried.current
    passFocusToViewport(row)
  }, [])
}
