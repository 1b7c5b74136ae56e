interface RosterWord {
  readonly roster_index?: number | undefined
}

/** Where in the words a record's position lies; behind the last one when all of them are passed. */
export function rosterIndexForPosition(words: readonly RosterWord[], position: number): number {
  const index = words.findIndex(({ roster_index }, place) => (roster_index ?? place) >= position)
  return index === -1 ? words.length : index
}

/** The record's position once the word at the index is passed. */
export function rosterPositionAfter(words: readonly RosterWord[], index: number): number {
  return (words[index]?.roster_index ?? index) + 1
}
