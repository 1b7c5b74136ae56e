/*
 * Filters and searches a list in memory, and counts what each option would leave. The search goes
 * first; an item must then pass every selection, for which one of the chosen values is enough.
 * Values are compared as text, so the number 1 meets the choice "1". Counting takes the same path
 * with one selection left out.
 */
import type { ListFilterDimension, ListFilterExecution, ListFilterSelection } from './list-filters'

/** Filters a list that is held in memory. */
export function localFilterExecution<Item>(
  items: readonly Item[],
  { searchMatch }: { readonly searchMatch?: (item: Item, searchText: string) => boolean } = {},
): ListFilterExecution<Item, readonly Item[]> {
  // Holds one search only. It can be reused because `items` and `searchMatch` stay the same for
  // this execution; changing the list in place would leave it stale.
  let lastSearch: { readonly text: string; readonly found: readonly Item[] } | undefined

  /** The result and the counts ask for the same search one after the other. */
  function search(text: string): readonly Item[] {
    if (!searchMatch || text === '') return items
    if (lastSearch?.text !== text) {
      lastSearch = { text, found: items.filter((item) => searchMatch(item, text)) }
    }
    return lastSearch.found
  }

  function run(selections: readonly ListFilterSelection<Item>[], searchText: string): readonly Item[] {
    const found = search(searchText)
    // Hands on the list itself, not a copy, so its identity tells that nothing narrowed it.
    if (selections.length === 0) return found
    // Built once for each run, so that the set of chosen values is not made again for every item.
    const tests = selections.map(testFor)
    return found.filter((item) => tests.every((passes) => passes(item)))
  }

  return {
    // The values come in the order in which the items first show them, each once.
    deriveOptionValues({ of }, enough = Number.POSITIVE_INFINITY) {
      const texts = new Set<string>()
      for (const item of items) {
        const value = of?.(item)
        if (value === null || value === undefined) continue
        if (typeof value === 'object') for (const one of value) texts.add(String(one))
        else texts.add(String(value))
        // Looked at between items, so there may be more than `enough`: with 2 asked for, a first
        // item with three values gives three.
        if (texts.size >= enough) break
      }
      return [...texts]
    },
    run,
    countHits(dimensions, selections, searchText) {
      const hitsByKey = new Map<string, ReadonlyMap<string, number>>()
      // A filter is counted once its submenu asks, so that typing into the list's search never waits for counts.
      return (key, value) => {
        const dimension = dimensions.find((declared) => declared.key === key)
        if (!dimension) return undefined
        let hits = hitsByKey.get(key)
        if (!hits) {
          // With its own choice applied, each option not chosen would seem to leave only items
          // that also have the chosen one.
          const others = selections.filter((selection) => selection.dimension.key !== key)
          hits = countByText(dimension, run(others, searchText))
          hitsByKey.set(key, hits)
        }
        // Zero is for a declared filter whose value no remaining item has.
        return hits.get(value) ?? 0
      }
    },
    deps: [items, searchMatch],
  }
}

/** What an item shows for a filter, each text once. */
function textsOf<Item>({ of }: ListFilterDimension<Item>, item: Item): readonly string[] {
  const value = of?.(item)
  if (value === null || value === undefined) return []
  // Repeats are dropped so that an item counts once for a value: [1, 2, 2] gives "1" and "2".
  return typeof value === 'object' ? [...new Set(value.map(String))] : [String(value)]
}

function testFor<Item>({ dimension, values }: ListFilterSelection<Item>): (item: Item) => boolean {
  const chosen = new Set(values)
  // A selection without values lets no item pass, so an unused filter has to be absent from the
  // selections.
  return (item) => textsOf(dimension, item).some((text) => chosen.has(text))
}

function countByText<Item>(
  dimension: ListFilterDimension<Item>,
  items: readonly Item[],
): ReadonlyMap<string, number> {
  const hits = new Map<string, number>()
  for (const item of items) {
    for (const text of textsOf(dimension, item)) hits.set(text, (hits.get(text) ?? 0) + 1)
  }
  // The total is the number of items, not the sum of the hits: one item with days 1 and 2 adds a
  // hit to both but one to the total.
  return hits.set('', items.length)
}
