import { useLayoutEffect, useRef } from 'react'
import { isFocusedByKeyboard } from '@/ui/core/keys/keyboard-focus'

const removalsIn = (list: Element) => [...list.querySelectorAll<HTMLElement>('[data-removes-entry]')]

/** Finds the same button of the entry that stands in the place of this one when it is gone. */
function besideButton(pressed: HTMLElement): () => void {
  const list = pressed.closest('[data-scroll-view-viewport]')
  if (!list) return () => {}
  const removals = removalsIn(list)
  const place = removals.indexOf(pressed)
  const label = (removals[place + 1] ?? removals[place - 1])?.ariaLabel
  return () => {
    // By now it may be drawn anew, and the list have the focus of what has left it.
    const { activeElement } = document
    if (activeElement !== document.body && activeElement !== list) return
    const next = removalsIn(list).find(({ ariaLabel }) => ariaLabel === label)
    next?.focus({ preventScroll: true })
  }
}

/**
 * Whoever removes entries one by one by keyboard goes on at the next, unless the focus is elsewhere by then. After a
 * click, the space bar that is to scroll the list must not remove another one.
 */
export function useFocusBesideRemoved(): (pressed: HTMLElement) => void {
  const goOn = useRef<() => void>(undefined)
  useLayoutEffect(
    () => () => {
      if (goOn.current) requestAnimationFrame(goOn.current)
    },
    [],
  )
  return (pressed) => {
    goOn.current = isFocusedByKeyboard(pressed) ? besideButton(pressed) : undefined
  }
}
