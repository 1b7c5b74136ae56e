/** The selected tab and the more button drawn as one pill, when that tab would have to stand in the menu. */
export const joinedTabClass = 'rounded-e-none border-e-0 pe-1'
/** Two edges that only meet, and a shadow that falls on the tab, would each draw a seam. */
export const joinedMoreClass =
  '-ms-[calc(--spacing(1)+1px)] rounded-s-none border-s-0 ps-0.5 not-focus-visible:[clip-path:inset(-4px_-4px_-4px_0)]'
export const loneMoreClass = 'px-control-inset-sm'
