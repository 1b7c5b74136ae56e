import type { ContentDemand } from './content-demand'

interface Neighbourhood<Item> {
  readonly items: readonly Item[]
  readonly selectedIndex: number
  /** The word of an item; null for one without. */
  readonly resolve: (item: Item) => Pick<ContentDemand, 'wordId' | 'bookId'> | null | undefined
  readonly eachSide?: number
}

/** The selected word of a list now, and those around it later. */
export function buildNeighbourDemands<Item>({
  items,
  selectedIndex,
  resolve,
  eachSide = 2,
}: Neighbourhood<Item>): readonly ContentDemand[] {
  if (selectedIndex < 0 || selectedIndex >= items.length) return []
  const first = Math.max(0, selectedIndex - eachSide)
  return items.slice(first, selectedIndex + eachSide + 1).flatMap((item, index) => {
    const word = resolve(item)
    if (!word) return []
    const priority = first + index === selectedIndex ? 'now' : 'later'
    return [{ wordId: word.wordId, bookId: word.bookId, priority }]
  })
}
