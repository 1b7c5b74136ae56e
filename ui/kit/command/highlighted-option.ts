/** The option of the list that Enter would choose. */
export function highlightedOption(list: Element | null | undefined): HTMLElement | null {
  return list?.querySelector<HTMLElement>('[role=option][data-highlighted]') ?? null
}

/** Highlights an option from code: the list follows the pointer, so it is told that the pointer is there. */
export function resyncPointerHighlight(option: Element | null | undefined): void {
  option?.dispatchEvent(new MouseEvent('mousemove', { bubbles: true }))
}
