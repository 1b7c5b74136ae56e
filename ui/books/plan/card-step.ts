interface CardGrid {
  readonly columns: number
  readonly count: number
}

/** Where a key leads from a card of the wall: to the same card where there is none; null for a key that moves nothing. */
export function cardStep(key: string, index: number, { columns, count }: CardGrid): number | null {
  const column = index % columns
  const stepTo = (target: number, isThere: boolean) => (isThere ? target : index)
  switch (key) {
    case 'ArrowLeft':
      return stepTo(index - 1, column > 0)
    case 'ArrowRight':
      return stepTo(index + 1, column < columns - 1 && index + 1 < count)
    case 'ArrowUp':
      return stepTo(index - columns, index >= columns)
    case 'ArrowDown':
      return stepTo(index + columns, index + columns < count)
    case 'Home':
      return 0
    case 'End':
      return count - 1
    default:
      return null
  }
}
