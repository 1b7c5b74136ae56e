/** More entries than these are only drawn where they are seen. */
const PLAIN_LIMIT = 50

export type WordDisplayMode = 'list' | 'grid'

/** What a collection reads from the page before it can place its entries. */
export interface CollectionMeasures {
  readonly columnCount: number
  /** How high rows are, as far as can be told before they are drawn. */
  readonly gridRowEstimate: number
  readonly listRowEstimate: number
  /** False before the first measuring, and while the collection is hidden. */
  readonly hasWidth: boolean
  /** From the top of what scrolls to the first row. */
  readonly scrollMargin: number
}

export const unmeasured: CollectionMeasures = {
  columnCount: 1,
  gridRowEstimate: 0,
  listRowEstimate: 0,
  hasWidth: false,
  scrollMargin: 0,
}

export function collectionForm(
  entryCount: number,
  { gridRowEstimate, listRowEstimate }: CollectionMeasures,
): 'plain' | 'measuring' | 'virtual' {
  if (entryCount <= PLAIN_LIMIT) return 'plain'
  return gridRowEstimate > 0 && listRowEstimate > 0 ? 'virtual' : 'measuring'
}

/** How many empty cells complete the last row. */
export const fillerCount = (entryCount: number, columnCount: number) =>
  (columnCount - (entryCount % columnCount)) % columnCount
