/*
 * Binds the search key for as long as the hook is mounted, and the keys that clear the selection
 * or select all only while words are being selected.
 */
import { type RefObject, useMemo } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useLatest } from '@/ui/session/screen/use-latest'
import type { RecapSelection } from './use-recap-selection'

/** The keys of the list. They rest while words are judged on top of it. */
export function useRecapListKeys(searchRef: RefObject<HTMLInputElement | null>, selection: RecapSelection) {
  const { isSelecting, exitSelection } = selection
  // Read when the key is pressed, so the bindings needn't be rebuilt each time the selection
  // changes.
  const latest = useLatest(selection)
  const searchKeys = useMemo(
    () => [
      bindingFromCatalog('browse.search', () => {
        // Focus comes first, and then the old text is selected so that typing replaces it.
        searchRef.current?.focus()
        searchRef.current?.select()
      }),
    ],
    [searchRef],
  )
  const selectionKeys = useMemo(
    () => [
      bindingFromCatalog('browse.clear', exitSelection),
      bindingFromCatalog('list.selectAll', () => latest().toggleAll(true)),
    ],
    [exitSelection, latest],
  )
  // Two calls, because only the second set is switched on and off.
  useKeyBindings({ enabled: true, bindings: searchKeys, ownerRef: searchRef })
  useKeyBindings({ enabled: isSelecting, bindings: selectionKeys, ownerRef: searchRef })
}
