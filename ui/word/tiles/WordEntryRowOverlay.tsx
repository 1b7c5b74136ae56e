import './word-entry-row-overlay.css'
import type { ReactNode } from 'react'

/** On the element that holds a row and its overlays. */
export const wordEntryRowHostClass = 'word-entry-row-host'

interface WordEntryRowOverlayProps {
  /** What lies over the end shows in place of the row's first slot, while the row is hovered or has the focus. */
  readonly side: 'start' | 'end'
  readonly children: ReactNode
}

/** Controls over a row that is itself a button, and so can't hold them. */
export function WordEntryRowOverlay({ side, children }: WordEntryRowOverlayProps) {
  return (
    <div data-side={side} className="word-entry-row-overlay">
      {children}
    </div>
  )
}
