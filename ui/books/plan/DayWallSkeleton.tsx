/** NOT BUILT: as many placeholders as the page has room for. */
export function DayWallSkeleton() {
  return null
}
