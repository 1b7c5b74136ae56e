const scaleByDistance = [1, 0.75, 0.5]
const restingScale = 0.375

/** How long an item's tick is drawn: the nearer to the highlighted item, the longer. -1 highlights none. */
export function previewRailTickScale(index: number, highlighted: number): number {
  return (highlighted < 0 ? undefined : scaleByDistance[Math.abs(index - highlighted)]) ?? restingScale
}
