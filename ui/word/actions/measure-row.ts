import type { MeasuredRow } from './action-labels'

const px = (length: string) => Number.parseFloat(length) || 0

/** The width that the row's children need side by side. Those that lie outside the row's flow need none. */
export function measureRowNaturalWidth(row: Element): number {
  const { columnGap, paddingLeft, paddingRight } = getComputedStyle(row)
  const widths = [...row.children]
    .filter((child) => !['absolute', 'fixed'].includes(getComputedStyle(child).position))
    .map((child) => child.getBoundingClientRect().width)
  const gaps = px(columnGap) * Math.max(0, widths.length - 1)
  return widths.reduce((sum, width) => sum + width, gaps) + px(paddingLeft) + px(paddingRight)
}

export function measureRow(row: Element): MeasuredRow {
  const names = [...row.querySelectorAll('button, [role="button"]')].map(
    (button) => button.getAttribute('aria-label') ?? button.textContent?.trim(),
  )
  return {
    naturalWidth: measureRowNaturalWidth(row),
    width: row.getBoundingClientRect().width,
    buttonsKey: names.join('|'),
  }
}
