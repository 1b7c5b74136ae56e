import { userEvent } from 'vitest/browser'

/** Before a test by keyboard: the mouse still stands where another test left it, and points at what is drawn there. */
export function moveMouseAway(): Promise<void> {
  return userEvent.hover(document.body, { position: { x: innerWidth - 1, y: innerHeight - 1 } })
}
