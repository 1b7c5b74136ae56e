import { type RefObject, useLayoutEffect, useRef } from 'react'

/**
 * Lets the learner read on by key in what takes the place of the last content, as in a popover that has just opened.
 * A button that leads there and remains keeps the focus.
 */
export function useFocusOnNextContent(
  popup: HTMLElement | null,
  body: RefObject<HTMLElement | null>,
  anchor: unknown,
): void {
  const lastAnchor = useRef(anchor)
  useLayoutEffect(() => {
    if (lastAnchor.current === anchor) return
    lastAnchor.current = anchor
    if (!popup?.contains(document.activeElement)) body.current?.focus({ preventScroll: true })
  }, [anchor, popup, body])
}
