import { createContext } from 'react'

export const SCOPE_SELECTOR = '[data-slot="selection-action-bar-scope"]'

/** Tells on a scope that the room which its bar needs has changed. */
export const CLEARANCE_CHANGE_EVENT = 'selectionbarclearancechange'

/** Takes the focus when the bar vanishes under it; nothing does outside a scope. */
export const ReturnFocusContext = createContext<(() => void) | undefined>(undefined)

const barVariables = [
  '--selection-bar-lift',
  '--selection-bar-shift',
  '--selection-bar-shadow-clip',
  '--selection-bar-capsule-height',
] as const

/** Without a value, the style sheet's own applies again. Tells whether anything has changed. */
export function setBarVariable(scope: HTMLElement, name: (typeof barVariables)[number], value = ''): boolean {
  if (scope.style.getPropertyValue(name) === value) return false
  scope.style.setProperty(name, value)
  return true
}

/** What lists keep free for the bar follows its height. */
export function publishCapsuleHeight(scope: HTMLElement, height: number) {
  if (!setBarVariable(scope, '--selection-bar-capsule-height', `${height}px`)) return
  scope.dispatchEvent(new Event(CLEARANCE_CHANGE_EVENT))
}

export function forgetBar(scope: HTMLElement) {
  const changes = barVariables.map((name) => setBarVariable(scope, name))
  if (changes.includes(true)) scope.dispatchEvent(new Event(CLEARANCE_CHANGE_EVENT))
}
