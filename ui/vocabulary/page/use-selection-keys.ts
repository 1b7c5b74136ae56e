/*
 * Binds the key that ticks all given entries and the key that clears the selection, each active
 * only while it has something to act on. Ticking all also arms a one-time wait, in which a Tab as
 * the next key goes straight to the selection's actions.
 */
import { useMemo } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

interface TickedEntries {
  readonly selectedIds: ReadonlySet<string>
  readonly replaceSelection: (ids: Iterable<string>) => void
  readonly clearSelection: () => void
}

const FIRST_ACTION = '[data-slot="selection-action-bar"][data-state="open"] button'

/** Between the list and what can be done with it stand the controls of every row: a Tab at once passes them over. */
function leadNextTabToActions(): void {
  // One signal takes away both listeners, whichever event ends the wait.
  const waiting = new AbortController()
  const options = { capture: true, signal: waiting.signal }
  document.addEventListener('pointerdown', () => waiting.abort(), options)
  document.addEventListener(
    'keydown',
    (event) => {
      // A modifier still held from the shortcut repeats its keydown and must not end the wait.
      if (event.key === 'Control' || event.key === 'Meta') return
      waiting.abort()
      // Looked up only now, since the bar may not have been open yet when the entries were ticked.
      const action = document.querySelector<HTMLElement>(FIRST_ACTION)
      if (event.key !== 'Tab' || event.shiftKey || !action) return
      event.preventDefault()
      action.focus()
    },
    options,
  )
}

/** The keys that tick all entries and none. */
export function useSelectionKeys(
  entries: readonly VocabularyItem[],
  { selectedIds, replaceSelection, clearSelection }: TickedEntries,
) {
  useKeyBindings({
    enabled: entries.length > 0,
    bindings: useMemo(
      () => [
        bindingFromCatalog('list.selectAll', () => {
          replaceSelection(entries.map(({ id }) => id))
          leadNextTabToActions()
        }),
      ],
      [entries, replaceSelection],
    ),
  })
  useKeyBindings({
    enabled: selectedIds.size > 0,
    bindings: useMemo(() => [bindingFromCatalog('browse.clear', clearSelection)], [clearSelection]),
  })
}
