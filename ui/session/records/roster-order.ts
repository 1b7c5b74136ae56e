interface RosterOrder<Item> {
  /** Each once, in the record's order. */
  readonly words: readonly Item[]
  readonly rosterIndexById: ReadonlyMap<string, number>
  /** Where the session goes on. */
  readonly startIndex: number
  readonly walkedThrough: boolean
}

/** Puts words that a page already has into the order that a session record has fixed; others are left out. */
export function orderByRecordRoster<Item>(
  items: readonly Item[],
  idOf: (item: Item) => string,
  rosterIds: readonly string[],
  position: number,
): RosterOrder<Item> {
  const itemById = new Map(items.map((item) => [idOf(item), item]))
  const words: Item[] = []
  const rosterIndexById = new Map<string, number>()
  rosterIds.forEach((id, index) => {
    const item = itemById.get(id)
    if (item === undefined || rosterIndexById.has(id)) return
    words.push(item)
    rosterIndexById.set(id, index)
  })
  const next = [...rosterIndexById.values()].findIndex((index) => index >= position)
  const startIndex = next === -1 ? words.length : next
  return { words, rosterIndexById, startIndex, walkedThrough: next === -1 }
}
