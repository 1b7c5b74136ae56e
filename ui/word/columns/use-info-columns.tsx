import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measureInfoColumnWidth } from './column-widths'
import { InfoCell } from './InfoCell'
import { type FactsOf, isSkippedStatus, type ListWordFacts, listCellWithInlineLabel } from './list-cells'
import {
  type ColumnAlign,
  infoColumnLayout,
  isInfoColumn,
  type ListColumnId,
  listColumnAlign,
  listColumns,
} from './list-columns'
import { useGrowOnlyWidths } from './use-grow-only-width'

interface ListedWord {
  readonly id: string
}

/** A narrow column of a word table beside the word and its meaning. */
export interface InfoColumn<Row = ListedWord> {
  readonly id: string
  readonly header: string
  readonly align?: ColumnAlign
  readonly widthPx: number
  render(row: Row): ReactNode
}

export interface InfoColumnsInput {
  readonly visible: readonly ListColumnId[]
  readonly ids: readonly string[]
  readonly factsOf: FactsOf
  readonly layout?: 'table' | 'narrow'
}

export interface InfoColumnsView {
  readonly showPhonetic: boolean
  readonly showDefinition: boolean
  readonly infoColumns: readonly InfoColumn[]
  isDimmed(id: string): boolean
  /** For a tile's corner. */
  gridCorner(id: string): ReactNode
  /** For a tile's last line. */
  gridBand(id: string, actions?: ReactNode): ReactNode
  narrowSlots(id: string): { readonly first?: ReactNode; readonly second?: ReactNode }
}

const noFacts: ListWordFacts = {}
const noColumns: readonly ListColumnId[] = []

/**
 * The info columns of a list, in each of its layouts. The columns of the table stay the same objects until one of
 * them widens or shows something else, so that rows need not be drawn again whenever the list is filtered.
 */
export function useInfoColumns({
  visible: visibleNow,
  ids,
  factsOf,
  layout = 'table',
}: InfoColumnsInput): InfoColumnsView {
  const visible = useSameWhileEqual(visibleNow)
  const tableColumns = useMemo(
    () => (layout === 'table' ? visible.filter(isInfoColumn) : noColumns),
    [visible, layout],
  )
  const facts = useMemo(
    () => (tableColumns.length > 0 ? ids.map((id) => factsOf(id) ?? noFacts) : []),
    [tableColumns, ids, factsOf],
  )
  const infoColumns = useTableInfoColumns(
    tableColumns,
    facts,
    useCallback((row: ListedWord) => factsOf(row.id), [factsOf]),
  )

  return useMemo(
    () => ({
      showPhonetic: visible.includes('phonetic'),
      showDefinition: visible.includes('definition'),
      infoColumns,
      ...headerlessCells(visible, factsOf),
    }),
    [visible, factsOf, infoColumns],
  )
}

/**
 * The columns of a table whose rows know their facts themselves, each wide enough for all `facts`. While `factsOfRow`
 * is the same function, rows that come in later leave those on the page as they are.
 */
export function useTableInfoColumns<Row>(
  columns: readonly ListColumnId[],
  facts: readonly ListWordFacts[],
  factsOfRow: (row: Row) => ListWordFacts | undefined,
): readonly InfoColumn<Row>[] {
  const rootFontSizePx = useRootFontSize()
  const neededWidths = useMemo(
    () => new Map(columns.map((id) => [id, measureInfoColumnWidth(id, facts, rootFontSizePx)])),
    [columns, facts, rootFontSizePx],
  )
  const widths = useGrowOnlyWidths(neededWidths, rootFontSizePx)
  return useMemo(
    () =>
      columns.map((id) => ({
        id,
        header: listColumns[id].label,
        align: listColumnAlign(id),
        widthPx: widths.get(id) ?? 0,
        render: (row) => <InfoCell column={id} facts={factsOfRow(row)} />,
      })),
    [columns, widths, factsOfRow],
  )
}

function useSameWhileEqual(list: readonly ListColumnId[]): readonly ListColumnId[] {
  const [known, setKnown] = useState(list)
  if (known.join() === list.join()) return known
  setKnown(list)
  return list
}

/** The places of a word outside the table. */
export function headerlessCells(visible: readonly ListColumnId[], factsOf: FactsOf) {
  const cellOf = (column: ListColumnId | undefined, id: string): ReactNode => {
    const facts = column && factsOf(id)
    if (!facts || !listCellWithInlineLabel(column, facts, { headerless: true })) return undefined
    return <InfoCell key={column} column={column} facts={facts} headerless />
  }
  const { first, second } = infoColumnLayout(visible)
  const bandColumns = visible.filter((column) => isInfoColumn(column) && column !== 'learned')
  const isAboutStudy = (column: ListColumnId) => column === 'status' || column === 'schedule'

  return {
    isDimmed: (id: string) => isSkippedStatus(factsOf(id)),
    gridCorner: (id: string) => (visible.includes('learned') ? cellOf('learned', id) : undefined),
    narrowSlots: (id: string) => ({ first: cellOf(first, id), second: cellOf(second, id) }),
    gridBand: (id: string, actions?: ReactNode) => {
      const cells = (columns: readonly ListColumnId[]) =>
        columns.map((column) => cellOf(column, id)).filter((cell) => cell !== undefined)
      if (actions) {
        const shown = cells(bandColumns)
        // The last cell keeps to the actions, and the others fill lines of their own where the tile is narrow.
        return (
          <div className="flex w-full flex-wrap items-center gap-x-1.5 gap-y-1">
            {shown.slice(0, -1)}
            <div className="flex min-w-0 grow items-center gap-1.5">
              {shown.at(-1)}
              <div className="ms-auto flex shrink-0 items-center gap-1.5">{actions}</div>
            </div>
          </div>
        )
      }
      const start = cells(bandColumns.filter(isAboutStudy))
      const end = cells(bandColumns.filter((column) => !isAboutStudy(column)))
      if (start.length + end.length === 0) return undefined
      return (
        <div className="flex min-h-control-xs w-full flex-wrap-reverse items-center justify-between gap-x-1.5 gap-y-1">
          {start.length > 0 && <div className="flex min-w-0 items-center gap-1.5">{start}</div>}
          {end.length > 0 && (
            <div className="flex min-w-0 flex-wrap items-center gap-x-1.5 gap-y-1 only:ms-auto">{end}</div>
          )}
        </div>
      )
    },
  }
}
