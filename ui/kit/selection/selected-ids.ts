/** The ids that still belong to an item; the same set when all of them do. */
export function withoutMissingIds<Item>(
  selectedIds: ReadonlySet<string>,
  items: readonly Item[],
  getId: (item: Item) => string,
): ReadonlySet<string> {
  if (selectedIds.size === 0) return selectedIds
  const known = new Set(items.map((item) => getId(item)))
  const left = [...selectedIds].filter((id) => known.has(id))
  return left.length === selectedIds.size ? selectedIds : new Set(left)
}

export function withIdSet(selectedIds: ReadonlySet<string>, id: string, on: boolean): ReadonlySet<string> {
  if (selectedIds.has(id) === on) return selectedIds
  const next = new Set(selectedIds)
  if (on) next.add(id)
  else next.delete(id)
  return next
}
