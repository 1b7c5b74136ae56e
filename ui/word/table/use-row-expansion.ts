/*
 * Answers which rows can open and which are open, from one id in `single` mode and from a set of
 * ids otherwise. A toggle writes the own state even when the caller holds the ids, then reports:
 * `onRowExpand` gets the new open id or null, `onRowToggle` just the row that was toggled.
 */
import { useCallback, useState } from 'react'
import type { WordTableBodyProps, WordTableProps, WordTableRowRecord } from './word-table'

type ExpansionInput<Row extends WordTableRowRecord> = Pick<
  WordTableProps<Row>,
  | 'renderExpanded'
  | 'canExpandRow'
  | 'expandMode'
  | 'expandedRowId'
  | 'onRowExpand'
  | 'expandedRowIds'
  | 'onRowToggle'
>

type RowExpansion<Row extends WordTableRowRecord> = Pick<
  WordTableBodyProps<Row>,
  'canExpand' | 'isExpanded' | 'toggleExpanded'
>

/** Which rows are open: what the caller says, or else what the learner has opened. */
export function useRowExpansion<Row extends WordTableRowRecord>(
  input: ExpansionInput<Row>,
): RowExpansion<Row> {
  const { renderExpanded, canExpandRow, expandMode = 'single', expandedRowId, expandedRowIds } = input
  const [ownId, setOwnId] = useState<string | null>(null)
  const [ownIds, setOwnIds] = useState<ReadonlySet<string>>(new Set())
  // Null from the caller means that no row is open, so only undefined may fall back to the own id.
  const openId = expandedRowId === undefined ? ownId : expandedRowId
  const openIds = expandedRowIds ?? ownIds

  const hasExpansion = renderExpanded !== undefined
  const canExpand = useCallback(
    (row: Row) => hasExpansion && (canExpandRow?.(row) ?? true),
    [hasExpansion, canExpandRow],
  )
  const isExpanded = useCallback(
    (id: string) => hasExpansion && (expandMode === 'single' ? id === openId : openIds.has(id)),
    [hasExpansion, expandMode, openId, openIds],
  )

  const toggleExpanded = (id: string) => {
    if (expandMode === 'single') {
      const next = id === openId ? null : id
      setOwnId(next)
      input.onRowExpand?.(next)
      return
    }
    // Changes a copy, so the caller's set stays as it was. `delete` returns false for an id that
    // was absent: from {a, b}, toggling b gives {a} and toggling c gives {a, b, c}.
    const next = new Set(openIds)
    if (!next.delete(id)) next.add(id)
    setOwnIds(next)
    input.onRowToggle?.(id)
  }
  return { canExpand, isExpanded, toggleExpanded }
}
