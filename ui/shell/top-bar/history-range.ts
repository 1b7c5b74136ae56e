/** Where the learner stands among the pages they have visited since the window was opened. */
export interface HistoryRange {
  readonly currentIndex: number
  /** The last page that forward can still reach. */
  readonly maxIndex: number
}

/** Going to a new page cuts off those that lay ahead. */
export function moveInHistory({ maxIndex }: HistoryRange, index: number, isNewPage: boolean): HistoryRange {
  return { currentIndex: index, maxIndex: isNewPage ? index : Math.max(maxIndex, index) }
}
