// NOT BUILT
/** Takes the panel's title row; null: there is none to take, and the title stays with the content. */
export function useAsideTitleSlot(_occupied: boolean): HTMLElement | null {
  return null
}

export function useAsideFooterSlot(_occupied: boolean): HTMLElement | null {
  return null
}

/** Lets the content take the panel's full height in place of scrolling. */
export function useAsideBodyFill(_fill: boolean): void {}

export function useAsideScrollViewport(): HTMLElement | null {
  return null
}

/** Names what the lower panel of a stack shows; a change gives the stack its own size back. */
export function useAsideStackContentIdentity(_identity: string | null): void {}
