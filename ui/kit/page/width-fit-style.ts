import type { CSSProperties } from 'react'

const PAGE_INSETS = '2 * var(--spacing-inset-page)'
const MIN_WIDTH = `calc(var(--container-lg) + ${PAGE_INSETS})`
const TRANSITION = 'width var(--motion-duration-base) var(--motion-ease-out)'

export interface WidthFitLimits {
  /** Below this, no narrow table makes its page any narrower. */
  readonly comfortWidthPx: number
  readonly maxWidth: string | undefined
}

/** A page's width for a table that takes all there is, or so many px. */
export function widthFitStyle(
  width: 'fill' | number,
  { comfortWidthPx, maxWidth }: WidthFitLimits,
  animated: boolean,
): CSSProperties {
  const transition = animated ? TRANSITION : 'none'
  const bound = maxWidth === undefined ? '100%' : `100%, ${maxWidth}`
  if (width === 'fill') return { transition, width: maxWidth === undefined ? bound : `min(${bound})` }
  const comfort = comfortWidthPx > 0 ? `, calc(${Math.ceil(comfortWidthPx)}px + ${PAGE_INSETS})` : ''
  return { transition, width: `min(${bound}, max(${Math.ceil(width)}px${comfort}, ${MIN_WIDTH}))` }
}
