/*
 * Keeps the sort of a table and steps it on when a header is clicked. The own sort is updated even
 * while the caller's is in force.
 */
import { useState } from 'react'
import { nextSort } from './table-sort'
import type { WordTableProps, WordTableRowRecord, WordTableSort, WordTableSortColumn } from './word-table'

interface TableSort {
  readonly sort: WordTableSort | null
  /** The learner has sorted at least once. */
  readonly wasSortedByHand: boolean
  stepSort(columnId: WordTableSortColumn): void
}

/** The sort that the caller holds, or else the table's own. */
export function useTableSort<Row extends WordTableRowRecord>({
  sort: givenSort,
  defaultSort = null,
  onSortChange,
}: Pick<WordTableProps<Row>, 'sort' | 'defaultSort' | 'onSortChange'>): TableSort {
  const [ownSort, setOwnSort] = useState(defaultSort)
  const [wasSortedByHand, setWasSortedByHand] = useState(false)
  // Null from the caller means the given order, so only undefined falls back.
  const sort = givenSort === undefined ? ownSort : givenSort
  return {
    sort,
    wasSortedByHand,
    stepSort(columnId) {
      // Steps from the sort in force: word ascending, word descending, then null.
      const next = nextSort(sort, columnId)
      setWasSortedByHand(true)
      setOwnSort(next)
      onSortChange?.(next)
    },
  }
}
