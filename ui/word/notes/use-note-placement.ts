/*
 * Keeps the popup's measured place in React state. The layout effect measures before the browser
 * paints, then again whenever the window or one of the observed elements changes size.
 */
import { useLayoutEffect, useState } from 'react'
import { findNoteSurroundings, type NotePlacement, placeNote } from './note-placement'

/** Where the note stands, kept in step with everything around it. Null until it has been measured. */
export function useNotePlacement(anchor: Element | null, popup: HTMLElement | null): NotePlacement | null {
  const [placement, setPlacement] = useState<NotePlacement | null>(null)

  useLayoutEffect(() => {
    if (!anchor || !popup) return
    const surroundings = findNoteSurroundings(anchor)
    const measure = () => {
      const next = placeNote(anchor, popup, surroundings)
      // Returning the old object lets React skip the render. The popup is itself observed, so a
      // fresh but equal object each time could keep the measuring going.
      setPlacement((shown) => (shown && isSamePlacement(shown, next) ? shown : next))
    }
    measure()
    const observer = new ResizeObserver(measure)
    for (const element of [anchor, popup, ...Object.values(surroundings)]) {
      if (element instanceof Element) observer.observe(element)
    }
    window.addEventListener('resize', measure)
    return () => {
      observer.disconnect()
      window.removeEventListener('resize', measure)
    }
  }, [anchor, popup])

  return placement
}

/**
 * The anchor is compared by identity, because JSON does not tell two elements apart.
 */
const isSamePlacement = (
  { anchor, ...one }: NotePlacement,
  { anchor: otherAnchor, ...other }: NotePlacement,
) => anchor === otherAnchor && JSON.stringify(one) === JSON.stringify(other)
