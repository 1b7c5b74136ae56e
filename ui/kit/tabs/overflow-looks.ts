/** The selected tab and the more button drawn as one pill, when that tab would have to stand in the menu. */
export const joinedTabClass = 'rounded-e-none border-e-0 pe-1'
/** Its shadow would draw a seam on the tab. */
export const joinedMoreClass =
  '-ms-1 rounded-s-none border-s-0 ps-0.5 not-focus-visible:[clip-path:inset(-4px_-4px_-4px_0)]'
export const loneMoreClass = 'px-control-inset-sm'
