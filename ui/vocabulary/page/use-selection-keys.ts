import { useMemo } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

interface TickedEntries {
  readonly selectedIds: ReadonlySet<string>
  readonly replaceSelection: (ids: Iterable<string>) => void
  readonly clearSelection: () => void
}

/** The keys that tick all entries and none. */
export function useSelectionKeys(
  entries: readonly VocabularyItem[],
  { selectedIds, replaceSelection, clearSelection }: TickedEntries,
) {
  useKeyBindings({
    enabled: entries.length > 0,
    bindings: useMemo(
      () => [bindingFromCatalog('list.selectAll', () => replaceSelection(entries.map(({ id }) => id)))],
      [entries, replaceSelection],
    ),
  })
  useKeyBindings({
    enabled: selectedIds.size > 0,
    bindings: useMemo(() => [bindingFromCatalog('browse.clear', clearSelection)], [clearSelection]),
  })
}
