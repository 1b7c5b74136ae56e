import type { FocusEvent } from 'react'

const stops =
  ':is(a[href], button, input, textarea, [tabindex]):not(:disabled, [tabindex="-1"], [inert] *, [data-base-ui-focus-guard])'

/** At either end of a popover the focus goes on beside the trigger that opened it. Without one it would be lost there. */
export function keepFocusRound(event: FocusEvent<HTMLElement>): void {
  const { target: guard, currentTarget: positioner } = event
  if (guard.parentElement !== positioner || !guard.hasAttribute('data-base-ui-focus-guard')) return
  const popup = positioner.querySelector<HTMLElement>('[data-slot=popover-content]')
  if (!popup || document.querySelector(`[aria-controls="${CSS.escape(popup.id)}"]`)) return
  // The guard would look for the trigger.
  event.stopPropagation()
  const inside = [...popup.querySelectorAll<HTMLElement>(stops)].filter((stop) => stop.checkVisibility())
  const next = inside.at(guard === positioner.firstElementChild ? -1 : 0) ?? popup
  next.focus()
}
