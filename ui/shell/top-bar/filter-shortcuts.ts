import type { LiveShortcutGroup } from '@/ui/core/keys/live-shortcuts'

/** The actions whose name holds the query, in the groups that still have any. */
export function filterShortcutGroups(
  groups: readonly LiveShortcutGroup[],
  query: string,
): readonly LiveShortcutGroup[] {
  const wanted = query.trim().toLowerCase()
  if (wanted === '') return groups
  return groups
    .map((group) => ({
      ...group,
      keys: group.keys.filter(({ label }) => label.toLowerCase().includes(wanted)),
    }))
    .filter(({ keys }) => keys.length > 0)
}
