import { type RefObject, useMemo } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useLatest } from '@/ui/session/screen/use-latest'
import type { RecapSelection } from './use-recap-selection'

/** The keys of the list, which stays on the page while its words are judged over it. */
export function useRecapListKeys(searchRef: RefObject<HTMLInputElement | null>, selection: RecapSelection) {
  const { isSelecting, isJudging, exitSelection } = selection
  const latest = useLatest(selection)
  const searchKeys = useMemo(
    () => [
      bindingFromCatalog('browse.search', () => {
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
  useKeyBindings({ enabled: !isJudging, bindings: searchKeys })
  useKeyBindings({ enabled: isSelecting && !isJudging, bindings: selectionKeys })
}
