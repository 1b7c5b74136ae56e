/** Buttons at the edges of a row reach beyond it a little, so that their glyphs line up with the panel's text. */
export const edgeButtonsClass =
  '[&_[data-aside-edge=end]]:-me-[calc((var(--spacing-control-sm)-var(--spacing-icon-sm))/2)] [&_[data-aside-edge=start]]:-ms-[calc((var(--spacing-control-sm)-var(--spacing-icon-sm))/2)]'
