import './lookup-highlight.css'

const NAME = 'sentence-lookup'

/** Marks the word that is being looked up. The page has one such mark: the next takes the place of the last. */
export interface LookupHighlight {
  readonly isShown: () => boolean
  readonly clear: () => void
}

export function showLookupHighlight(ranges: readonly Range[]): LookupHighlight {
  const highlight = new Highlight(...ranges)
  CSS.highlights.set(NAME, highlight)
  const isShown = () => CSS.highlights.get(NAME) === highlight
  return {
    isShown,
    clear() {
      if (isShown()) clearLookupHighlight()
    },
  }
}

export function clearLookupHighlight(): void {
  CSS.highlights.delete(NAME)
}
