/** For a row about to leave the page: the keyboard goes on from the list that scrolls it. */
export function passFocusToViewport(row: Element): void {
  if (!row.contains(document.activeElement)) return
  row.closest<HTMLElement>('[data-scroll-view-viewport]')?.focus({ preventScroll: true })
}
