/** Where an arrow key leads in a list: never past its ends, and to the first entry when none is selected. */
export function browseStep(key: string, currentIndex: number, total: number): number | null {
  if (total <= 0) return null
  if (currentIndex < 0) return 0
  const target = currentIndex + (key === 'ArrowUp' ? -1 : 1)
  return target >= 0 && target < total ? target : null
}
