export interface Box {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

export interface PlacedBeside {
  readonly anchor: Box
  readonly side: 'top' | 'right' | 'bottom' | 'left'
  readonly align: 'start' | 'end'
}

export interface LinkInText {
  readonly link: Box
  /** The text in which the link is read. */
  readonly text: Box
  /** The part of the window that popovers keep to. */
  readonly area: Box
  readonly width: number
  readonly height: number
}

/** Between a popover and its anchor. */
const GAP = 4

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max))

function sharedArea(a: Box, b: Box): number {
  const width = Math.min(a.right, b.right) - Math.max(a.left, b.left)
  const height = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top)
  return Math.max(0, width) * Math.max(0, height)
}

const isWithin = (box: Box, area: Box) =>
  box.left >= area.left && box.top >= area.top && box.right <= area.right && box.bottom <= area.bottom

/**
 * Where a popover of that size covers least of what the learner is about to read, and nothing of the link. None when
 * no place holds all of it.
 */
export function placeBesideText({ link, text, area, width, height }: LinkInText): PlacedBeside | undefined {
  const rowTop = clamp(link.top, area.top, area.bottom - height)
  const boxAt = (left: number, top: number): Box => ({ left, top, right: left + width, bottom: top + height })
  const candidates = [
    { side: 'right', box: boxAt(link.right + GAP, rowTop) },
    { side: 'right', box: boxAt(text.right + GAP, rowTop) },
    { side: 'left', box: boxAt(text.left - GAP - width, rowTop) },
    { side: 'top', box: boxAt(clamp(link.left, area.left, area.right - width), link.top - GAP - height) },
    { side: 'left', box: boxAt(area.right - width, rowTop) },
  ] as const
  const unread = { ...text, top: link.top }
  const [best] = candidates
    .filter(({ box }) => isWithin(box, area) && sharedArea(box, link) === 0)
    .map((candidate) => ({ ...candidate, covered: sharedArea(candidate.box, unread) }))
    .sort((a, b) => a.covered - b.covered)
  return best && anchorOf(best.side, best.box, link)
}

/** What the popover has to stand at to fill the box. A lower one stays on the level of the link. */
function anchorOf(side: 'top' | 'right' | 'left', box: Box, link: Box): PlacedBeside {
  if (side === 'top') {
    const edge = box.bottom + GAP
    return { anchor: { ...box, top: edge, bottom: edge }, side, align: 'start' }
  }
  const edge = side === 'right' ? box.left - GAP : box.right + GAP
  const isInLowerHalf = link.top + link.bottom > box.top + box.bottom
  return { anchor: { ...box, left: edge, right: edge }, side, align: isInLowerHalf ? 'end' : 'start' }
}
