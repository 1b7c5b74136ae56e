import type {
  OrderedItem,
  WordTableProps,
  WordTableRowRecord,
  WordTableSort,
  WordTableSortColumn,
} from './word-table'

type SortValue = string | number | null

interface RowOrder<Row extends WordTableRowRecord>
  extends Pick<WordTableProps<Row>, 'getRowId' | 'getSortValue'> {
  readonly rows: readonly Row[]
  /** Undefined leaves the rows as they are given. */
  readonly orderedBy: WordTableSortColumn | undefined
  readonly direction: WordTableSort['direction'] | undefined
}

/** What a click on a column's header does: upwards, downwards, and back to the given order. */
export function nextSort(sort: WordTableSort | null, columnId: WordTableSortColumn): WordTableSort | null {
  if (sort?.columnId !== columnId) return { columnId, direction: 'asc' }
  return sort.direction === 'asc' ? { columnId, direction: 'desc' } : null
}

export function orderRows<Row extends WordTableRowRecord>({
  rows,
  orderedBy,
  direction,
  getRowId = (row) => row.id,
  getSortValue,
}: RowOrder<Row>): readonly OrderedItem<Row>[] {
  const sign = direction === 'desc' ? -1 : 1
  const ordered = orderedBy ? sortRows(rows, orderedBy, sign, getSortValue) : rows
  return ordered.map((row, index) => ({ id: getRowId(row), row, index }))
}

function sortRows<Row extends WordTableRowRecord>(
  rows: readonly Row[],
  columnId: WordTableSortColumn,
  sign: 1 | -1,
  getSortValue: WordTableProps<Row>['getSortValue'],
): readonly Row[] {
  return rows
    .map((row) => {
      const given = getSortValue?.(row, columnId)
      return { row, value: given === undefined ? (row[columnId] ?? '') : given }
    })
    .sort((a, b) => compareValues(a.value, b.value, sign))
    .map(({ row }) => row)
}

/** Text by its character codes, and what has no value last whichever the direction. */
function compareValues(a: SortValue, b: SortValue, sign: 1 | -1): number {
  if (a === b) return 0
  if (a === null) return 1
  if (b === null) return -1
  return a > b ? sign : -sign
}

/** What a screen reader hears after a click on a header; without a label the rows are as they were given. */
export function sortAnnouncement(
  label: string | undefined,
  direction: WordTableSort['direction'] | undefined,
  count: number,
): string {
  const order = direction === 'desc' ? '降序' : '升序'
  return label === undefined
    ? `已恢复原始顺序，共 ${count} 行。`
    : `已按${label}${order}排列，共 ${count} 行。`
}
