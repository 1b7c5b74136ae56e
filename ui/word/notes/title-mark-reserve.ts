export type TitleMarkMode = 'trailing' | 'centered' | 'centered-reserved'

/** The width that a fitted title leaves to the note's mark. */
export function measureNoteTitleMarkReserve(element: Element, mode: TitleMarkMode): number {
  const slot = mode === 'centered-reserved' ? 'note-title-mark-balance' : 'note-title-mark-icon'
  const mark = element.querySelector(`[data-slot="${slot}"]`)
  if (!mark?.parentElement) return 0
  const gap = Number.parseFloat(getComputedStyle(mark.parentElement).columnGap) || 0
  // As laid out: while the title moves, it is drawn in another size.
  const width = (Number.parseFloat(getComputedStyle(mark).width) || 0) + gap
  return mode === 'trailing' ? width : width * 2
}
