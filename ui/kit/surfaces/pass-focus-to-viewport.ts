import { holdFocus } from './hold-focus'

/** For a row about to leave the page: the keyboard goes on from the list that scrolls it. */
export function passFocusToViewport(row: Element): void {
  if (!row.contains(document.activeElement)) return
  row.closest<HTMLElement>('[data-scroll-view-viewport]')?.focus({ preventScroll: true })
  // A viewport without a name takes the focus only while it has something to scroll.
  if (row.contains(document.activeElement) && row.parentElement) holdFocus(row.parentElement)
}
