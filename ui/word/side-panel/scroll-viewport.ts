/** The element that scrolls what is drawn here, or what a side panel's overlay lies over. */
export function findScrollViewport(element: Element): HTMLElement | null {
  const overlay = element.closest('[data-slot=word-side-panel-scroll-overlay]')
  return (
    element.closest<HTMLElement>('[data-scroll-view-viewport]') ??
    overlay?.parentElement?.querySelector<HTMLElement>('[data-scroll-view-viewport]') ??
    null
  )
}
