import { useEffectEvent, useLayoutEffect, useMemo } from 'react'
import { readListViewStateValue, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import { type FactsOf, forcedListColumns } from './list-cells'
import {
  type ListColumnId,
  type ListColumnPage,
  parseListColumns,
  revealListColumns,
  toggleListColumn,
  visibleListColumns,
} from './list-columns'

export interface ColumnPreferences {
  readonly page: ListColumnPage
  readonly visible: readonly ListColumnId[]
  isVisible(id: ListColumnId): boolean
  toggle(id: ListColumnId): 'ok' | 'narrow-limit'
  reveal(ids: readonly ListColumnId[]): void
  reset(): void
}

type ChosenColumns = readonly ListColumnId[] | null

/** Which columns of a list the learner wants to see. */
export function useColumnPreferences(page: ListColumnPage): ColumnPreferences {
  const [chosen, store] = useListViewStateValue<ChosenColumns>(page.scope, 'columns', null, parseListColumns)
  return useMemo(() => {
    const visible = visibleListColumns(page, chosen)
    // Two changes may come before the list is drawn again.
    const latest = () =>
      visibleListColumns(
        page,
        readListViewStateValue<ChosenColumns>(page.scope, 'columns', null, parseListColumns),
      )
    return {
      page,
      visible,
      isVisible: (id) => visible.includes(id),
      toggle(id) {
        const before = latest()
        const toggled = toggleListColumn(page, before, id)
        if (!toggled.ok) return toggled.reason
        if (toggled.next !== before) store(toggled.next)
        return 'ok'
      },
      reveal(ids) {
        const before = latest()
        const next = revealListColumns(page, before, ids)
        if (next.join() !== before.join()) store(next)
      },
      reset: () => store(visibleListColumns(page, page.defaults)),
    }
  }, [page, chosen, store])
}

/** Shows the columns without which the words of the list would say too little. */
export function useRevealColumnsForFacts(
  preferences: ColumnPreferences,
  ids: readonly string[],
  factsOf: FactsOf,
): void {
  const forced = useMemo(() => forcedListColumns(ids, factsOf), [ids, factsOf])
  const reveal = useEffectEvent(() => preferences.reveal(forced))
  // Only once for the same columns: the learner may hide them again.
  const forcedNow = forced.join()
  useLayoutEffect(() => {
    if (forcedNow) reveal()
  }, [forcedNow])
}
