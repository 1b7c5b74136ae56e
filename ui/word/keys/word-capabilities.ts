// NOT BUILT
/** What can be done by key with the word that a place shows. */
export interface WordCapabilities {
  /** The element that holds the place's focus. */
  home?: (() => HTMLElement | null) | undefined
  read?: (() => void) | undefined
  favorite?: (() => void) | undefined
  deepLearn?: (() => void) | undefined
}

export function registerWordCapabilities(_container: Element, _capabilities: WordCapabilities): () => void {
  return () => {}
}

/** The element within which word keys act. */
export function getWordShortcutTarget(): Element | null {
  return null
}

/** Gives what hands the focus back to the word around the element, and says whether it could. */
export function getHomeReturnFocus(_element: Element | null): () => boolean {
  return () => false
}
