import { useEffect, useRef } from 'react'

const isGone = (element: Element) => !element.isConnected || element.closest('[inert]') !== null

/** Calls `takeFocus` when a change of the page has taken away what held the focus. */
export function useKeptFocus(takeFocus: () => void) {
  const lastFocused = useRef<Element | null>(null)
  useEffect(() => {
    const note = () => {
      lastFocused.current = document.activeElement
    }
    note()
    document.addEventListener('focusin', note)
    return () => document.removeEventListener('focusin', note)
  }, [])

  useEffect(() => {
    // What comes in place of something may take the focus by itself.
    const frame = requestAnimationFrame(() => {
      const { activeElement } = document
      const isNowhere = activeElement === document.body || activeElement === lastFocused.current
      if (isNowhere && lastFocused.current && isGone(lastFocused.current)) takeFocus()
    })
    return () => cancelAnimationFrame(frame)
  })
}
