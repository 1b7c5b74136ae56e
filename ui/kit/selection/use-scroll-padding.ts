import { useLayoutEffect, useState } from 'react'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { CLEARANCE_CHANGE_EVENT, SCOPE_SELECTOR } from './bar-scope'

type Side = 'scrollPaddingTop' | 'scrollPaddingBottom'

function readScrollPadding(element: HTMLElement, side: Side): number {
  const padding = Number.parseFloat(getComputedStyle(element)[side])
  return Number.isFinite(padding) ? padding : 0
}

function useScrollPadding(element: HTMLElement | null, side: Side): number {
  const [padding, setPadding] = useState(0)
  useLayoutEffect(() => {
    const read = () => setPadding(element ? readScrollPadding(element, side) : 0)
    read()
    const scope = element?.closest(SCOPE_SELECTOR)
    scope?.addEventListener(CLEARANCE_CHANGE_EVENT, read)
    const stopFontSize = subscribeRootFontSize(read)
    return () => {
      scope?.removeEventListener(CLEARANCE_CHANGE_EVENT, read)
      stopFontSize()
    }
  }, [element, side])
  return padding
}

/** The top scroll padding in px, which clears the fade of a scroll view. */
export const useScrollPaddingTop = (element: HTMLElement | null) =>
  useScrollPadding(element, 'scrollPaddingTop')

/** The bottom scroll padding in px, which follows the height of the selection bar. */
export const useScrollPaddingBottom = (element: HTMLElement | null) =>
  useScrollPadding(element, 'scrollPaddingBottom')
