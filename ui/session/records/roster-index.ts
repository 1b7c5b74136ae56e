interface RosterWord {
  readonly roster_index?: number | undefined
}

/** Where in the words a record's position lies. */
export function rosterIndexForPosition(_words: readonly RosterWord[], _position: number): number {
  throw new Error('NOT BUILT')
}

/** The record's position once the word at the index is passed. */
export function rosterPositionAfter(_words: readonly RosterWord[], _index: number): number {
  throw new Error('NOT BUILT')
}
