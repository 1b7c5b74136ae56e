import { anchorOffset } from './bar-band'
import { SCOPE_SELECTOR, setBarVariable } from './bar-scope'

/** The element over whose end the bar floats: the first in sight that belongs to no scope further in. */
function findSelectionBarAnchor(scope: HTMLElement): Element | undefined {
  return [...scope.querySelectorAll('[data-selection-bar-anchor]')].find(
    (anchor) => anchor.closest(SCOPE_SELECTOR) === scope && anchor.checkVisibility(),
  )
}

/** Lets the bar follow a list that ends above the bottom of its area or beside its middle, and gives what it follows. */
export function updateSelectionBarAnchor(scope: HTMLElement): Element | undefined {
  const anchor = findSelectionBarAnchor(scope)
  const list = scope.querySelector(':scope > [data-slot="selection-action-bar-list"]')
  if (!anchor || !list) {
    setBarVariable(scope, '--selection-bar-lift')
    setBarVariable(scope, '--selection-bar-shift')
    setBarVariable(scope, '--selection-bar-shadow-clip')
    return undefined
  }
  const { lift, shift } = anchorOffset(list.getBoundingClientRect(), anchor.getBoundingClientRect())
  const hasFrame = Number.parseFloat(getComputedStyle(anchor).borderBottomWidth) > 0
  setBarVariable(
    scope,
    '--selection-bar-lift',
    lift === 0 ? undefined : `calc(var(--selection-bar-gap) + ${lift}px)`,
  )
  setBarVariable(scope, '--selection-bar-shift', shift === 0 ? undefined : `${shift}px`)
  // No shadow of the bar falls below the frame.
  setBarVariable(
    scope,
    '--selection-bar-shadow-clip',
    hasFrame ? `inset(-100vmax -100vmax ${lift}px -100vmax)` : undefined,
  )
  return anchor
}
