/*
 * Keeps an element's computed bottom scroll padding in state, reading it again when the enclosing
 * scope announces a clearance change or the root font size changes. Without an element the result
 * is 0.
 */
import { useLayoutEffect, useState } from 'react'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { CLEARANCE_CHANGE_EVENT, SCOPE_SELECTOR } from './bar-scope'

function readScrollPaddingBottom(element: HTMLElement): number {
  // A computed `24px` parses to 24, while the initial `auto` parses to NaN and counts as 0.
  const padding = Number.parseFloat(getComputedStyle(element).scrollPaddingBottom)
  return Number.isFinite(padding) ? padding : 0
}

/** The bottom scroll padding in px, which follows the height of the selection bar. */
export function useScrollPaddingBottom(element: HTMLElement | null): number {
  const [padding, setPadding] = useState(0)
  useLayoutEffect(() => {
    const read = () => setPadding(element ? readScrollPaddingBottom(element) : 0)
    read()
    const scope = element?.closest(SCOPE_SELECTOR)
    scope?.addEventListener(CLEARANCE_CHANGE_EVENT, read)
    const stopFontSize = subscribeRootFontSize(read)
    return () => {
      scope?.removeEventListener(CLEARANCE_CHANGE_EVENT, read)
      stopFontSize()
    }
  }, [element])
  return padding
}
