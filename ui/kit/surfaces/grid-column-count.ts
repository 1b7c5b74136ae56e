/** How many columns a grid was laid out with; one for anything else. */
export function gridColumnCount(list: HTMLElement): number {
  const { display, gridTemplateColumns } = getComputedStyle(list)
  if (!display.endsWith('grid')) return 1
  return Math.max(1, gridTemplateColumns.split(' ').filter(Boolean).length)
}
