/** What a list is sorted by, its id last, so that no two items are equal. */
export type SortKey = readonly (string | number)[]
export type SortOrder = 'ASC' | 'DESC'

export interface Page<T> {
  readonly items: readonly T[]
  readonly total: number
  readonly cursor: string | null
  readonly hasMore: boolean
}

interface Asked {
  readonly cursor?: string | undefined
  readonly limit: number
}

/** The order concerns the first value alone: what is equal there always follows in the order of the rest. */
export function compareKeys(a: SortKey, b: SortKey, order: SortOrder = 'ASC'): number {
  for (const [index, left] of a.entries()) {
    const right = b[index]
    if (right === undefined || left === right) continue
    const ascending = left < right ? -1 : 1
    return index === 0 && order === 'DESC' ? -ascending : ascending
  }
  return 0
}

function readCursor(cursor: string): SortKey | null {
  try {
    const key: unknown = JSON.parse(Buffer.from(cursor, 'base64url').toString())
    return Array.isArray(key) ? key : null
  } catch {
    return null
  }
}

/**
 * Sorts a list and gives its next page. The cursor names the last item sent, not its place, so that an item
 * removed meanwhile makes no later one disappear.
 */
export function sortedPage<T>(
  all: readonly T[],
  asked: Asked,
  keyOf: (item: T) => SortKey,
  order: SortOrder = 'ASC',
): Page<T> {
  const sorted = all
    .map((item) => ({ item, key: keyOf(item) }))
    .toSorted((a, b) => compareKeys(a.key, b.key, order))
  const last = asked.cursor === undefined ? null : readCursor(asked.cursor)
  const found = last ? sorted.findIndex(({ key }) => compareKeys(key, last, order) > 0) : 0
  const start = found === -1 ? sorted.length : found
  const page = sorted.slice(start, start + asked.limit)
  const hasMore = start + page.length < sorted.length
  const lastKey = hasMore ? page.at(-1)?.key : undefined
  const cursor = lastKey ? Buffer.from(JSON.stringify(lastKey)).toString('base64url') : null
  const items = page.map(({ item }) => item)
  return { items, total: sorted.length, cursor, hasMore }
}
