/** How wide a row of elements would be on one line, whatever room it has. */
export function naturalRowWidth(row: Element | null | undefined): number {
  if (!row) return 0
  const widths = [...row.children].map((child) => child.scrollWidth)
  const gap = Number.parseFloat(getComputedStyle(row).columnGap) || 0
  return widths.reduce((sum, width) => sum + width, 0) + gap * Math.max(0, widths.length - 1)
}
