// NOT BUILT
export type TitleMarkMode = 'trailing' | 'centered' | 'centered-reserved'

/** The width that a fitted title leaves to the note's mark. */
export function measureNoteTitleMarkReserve(_element: Element, _mode: TitleMarkMode): number {
  return 0
}
