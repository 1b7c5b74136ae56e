/**
 * Buttons at the edges of a row reach beyond it, so that their glyphs line up with the panel's text. By how much is for
 * a small icon button; what holds a larger one says so with `largeEdgeButtonClass`.
 */
export const edgeButtonsClass = [
  '[--aside-edge-inset:calc((var(--spacing-control-sm)-var(--spacing-icon-sm))/2)]',
  '[&_[data-aside-edge=start]]:-ms-(--aside-edge-inset) [&_[data-aside-edge=end]]:-me-(--aside-edge-inset)',
].join(' ')

export const largeEdgeButtonClass =
  '[--aside-edge-inset:calc((var(--spacing-control-lg)-var(--spacing-icon-md))/2)]'
