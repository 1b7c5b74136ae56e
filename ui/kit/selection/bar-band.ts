export interface Span {
  readonly left: number
  readonly right: number
}

type Box = Pick<DOMRect, 'left' | 'right' | 'bottom'>

/** The part of the window's width that none of the limits cuts off. */
export function visibleBand(windowWidth: number, limits: readonly Span[]): Span {
  return {
    left: Math.max(0, ...limits.map(({ left }) => left)),
    right: Math.min(windowWidth, ...limits.map(({ right }) => right)),
  }
}

export const spanWidth = ({ left, right }: Span) => Math.max(0, right - left)

/** How far a span must move to the right to lie in the band; its left end counts more. */
export function moveIntoBand(span: Span, band: Span): number {
  if (span.left < band.left) return band.left - span.left
  return Math.min(0, band.right - span.right)
}

/** How far the anchor ends above the list, and how far its centre lies to the right of the list's. */
export function anchorOffset(list: Box, anchor: Box) {
  const centre = ({ left, right }: Span) => (left + right) / 2
  return {
    lift: Math.max(0, Math.round(list.bottom - anchor.bottom)),
    // Without a negative zero.
    shift: Math.round(centre(anchor) - centre(list)) || 0,
  }
}
