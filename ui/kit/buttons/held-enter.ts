import type { KeyboardEvent } from 'react'

/** For a button that takes the focus by itself: the key that led there may still be held down, and must not press it. */
export function ignoreHeldEnter(event: KeyboardEvent): void {
  if (event.repeat && event.key === 'Enter') event.preventDefault()
}
