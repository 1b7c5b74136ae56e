import type { KeyboardEvent } from 'react'
import { isEditableElement } from '@/ui/core/keys/key-guards'

/** Keys that a long list, which has only its rows in sight and some around them, answers better than the browser. */
export function longListKeys(event: KeyboardEvent<HTMLElement>): void {
  const { key, target, currentTarget } = event
  if (event.defaultPrevented || event.shiftKey || event.ctrlKey || event.altKey || event.metaKey) return
  const viewport = target instanceof Element && target.closest('[data-scroll-view-viewport]')
  if (!viewport || viewport.closest('[data-scroll-view]') !== currentTarget) return
  if (key === 'Tab' && viewport === target) {
    const control = firstControlInSight(viewport)
    if (!control) return
    event.preventDefault()
    control.focus()
  } else if ((key === 'Home' || key === 'End') && !isEditableElement(target)) {
    event.preventDefault()
    // At once: on the way there, every frame would draw rows that nobody can read.
    viewport.scrollTo({ top: key === 'Home' ? 0 : viewport.scrollHeight, behavior: 'instant' })
  }
}

function firstControlInSight(viewport: Element): HTMLElement | undefined {
  const { top } = viewport.getBoundingClientRect()
  const controls = viewport.querySelectorAll<HTMLElement>('button:enabled, a[href], [tabindex="0"]')
  return [...controls].find((control) => control.tabIndex >= 0 && control.getBoundingClientRect().top >= top)
}
