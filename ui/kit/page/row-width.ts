const px = (length: string) => Number.parseFloat(length) || 0

const renderedWidth = (element: Element) => element.getBoundingClientRect().width

/** The width that the row's children need side by side. Those that lie outside the row's flow need none. */
export function naturalRowWidth(row: Element, widthOf: (child: Element) => number = renderedWidth): number {
  const { columnGap, paddingLeft, paddingRight } = getComputedStyle(row)
  const widths = [...row.children]
    .filter((child) => !['absolute', 'fixed'].includes(getComputedStyle(child).position))
    .map((child) => widthOf(child))
  const gaps = px(columnGap) * Math.max(0, widths.length - 1)
  return widths.reduce((sum, width) => sum + width, gaps) + px(paddingLeft) + px(paddingRight)
}

/** How wide an element is at its widest: a control that opens says so in `data-expanded-width`. */
export function widestForm(element: Element): number {
  const parts = [element, ...element.querySelectorAll('[style], [data-expanded-width]')]
  return parts.reduce((widest, part) => Math.max(widest, declaredWidth(part)), renderedWidth(element))
}

function declaredWidth(element: Element): number {
  if (!(element instanceof HTMLElement)) return 0
  const { width } = element.style
  return Math.max(width.endsWith('px') ? px(width) : 0, px(element.dataset.expandedWidth ?? ''))
}
