import type { KeyboardEvent } from 'react'

/** In a list that keeps rows ready above those in sight: from the list itself, the Tab key goes to what is in sight. */
export function tabIntoSight(event: KeyboardEvent<HTMLElement>): void {
  const viewport = event.target
  if (event.key !== 'Tab' || event.shiftKey || event.ctrlKey) return
  if (!(viewport instanceof HTMLElement) || !viewport.matches('[data-scroll-view-viewport]')) return
  const { top } = viewport.getBoundingClientRect()
  const controls = viewport.querySelectorAll<HTMLElement>('button:enabled, a[href], [tabindex="0"]')
  const inSight = [...controls].find((control) => control.getBoundingClientRect().top >= top)
  if (!inSight) return
  event.preventDefault()
  inSight.focus()
}
