/** Says where a session stands in the words it goes through. */
export interface SessionQueue {
  readonly length: number
  isLastIndex(index: number): boolean
  resolveEndOfSession(index: number): boolean
}

/** Without words there is neither a last one nor an end. The total is already without what was left out. */
export function createSessionQueue(length: number, _excludedWords?: readonly unknown[]): SessionQueue {
  return {
    length,
    isLastIndex: (index) => length > 0 && index >= length - 1,
    resolveEndOfSession: (index) => length > 0 && index >= length,
  }
}
