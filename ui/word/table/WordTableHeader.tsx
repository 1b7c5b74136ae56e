/* biome-ignore-all lint/a11y/useSemanticElements: rows lie absolutely placed in a grid, which table elements don't do */
/* biome-ignore-all lint/a11y/useFocusableInteractive: the keyboard goes to the buttons in the header */
import type { ReactNode, Ref } from 'react'
import { selectionRevealHostClass } from '@/ui/kit/selection/selection-classes'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { TableColumn } from './table-columns'
import { WordTableHeaderButton } from './WordTableHeaderButton'
import { type WordTableSort, type WordTableSortColumn, wordTableGridClass } from './word-table'

/**
 * The header holds no sort state: it shows the sort it is given and reports clicks through onSort.
 */
interface WordTableHeaderProps {
  readonly ref: Ref<HTMLDivElement>
  readonly columns: readonly TableColumn[]
  /**
   * Goes straight into gridTemplateColumns. WordTable gives the header and the rows the same
   * value, which keeps the labels above their cells.
   */
  readonly trackTemplate: string
  /**
   * Null when there is no sort, or when its column is not among those shown.
   */
  readonly sort: WordTableSort | null
  readonly onSort: (columnId: WordTableSortColumn) => void
  /** The control that ticks every row. */
  readonly selectAll: ReactNode
}

/**
 * Draws one cell per column, in the order given. A column with a sortId gets a button, one with
 * just a header text gets a label, and one with neither stays empty but keeps its place in the
 * grid. The control for ticking all rows goes into the leading column, so it does not appear if
 * that column is absent.
 */
export function WordTableHeader({
  ref,
  columns,
  trackTemplate,
  sort,
  onSort,
  selectAll,
}: WordTableHeaderProps) {
  return (
    <div
      ref={ref}
      role="row"
      aria-rowindex={1}
      className={mergeClassNames(
        'word-table-header',
        wordTableGridClass,
        selectAll && selectionRevealHostClass,
      )}
      style={{ gridTemplateColumns: trackTemplate }}
    >
      {columns.map((column) => {
        // id names the column in the markup, while sortId is what the sort is compared with and
        // what onSort receives. A column without a sortId can't be sorted.
        const { id, sortId } = column
        // Stays undefined for the columns the rows are not sorted by, which hides the arrow in
        // their buttons.
        const direction = sort && sort.columnId === sortId ? sort.direction : undefined
        return (
          <div
            key={id}
            role="columnheader"
            data-column-id={id}
            aria-hidden={id === 'spacer' || undefined}
            aria-label={id === 'actions' ? '操作' : undefined}
            aria-sort={sortId && ariaSort(direction)}
            className="flex h-full min-w-0 items-center"
          >
            {id === 'leading' && selectAll}
            {sortId ? (
              <WordTableHeaderButton
                label={column.header}
                align={column.align}
                direction={direction}
                onClick={() => onSort(sortId)}
              />
            ) : (
              column.header && <HeaderLabel column={column} />
            )}
          </div>
        )
      })}
    </div>
  )
}

/**
 * A sortable column that is not in use says 'none', which tells it apart from one that can't be
 * sorted: there the caller skips this function and the attribute is missing.
 */
const ariaSort = (direction: WordTableSort['direction'] | undefined) =>
  direction ? (direction === 'asc' ? 'ascending' : 'descending') : 'none'

/**
 * Only 'end' and 'center' need a class; any other alignment keeps the default of the text.
 */
function HeaderLabel({ column: { header, align } }: { readonly column: TableColumn }) {
  return (
    <span
      className={mergeClassNames(
        'w-full truncate text-muted-foreground',
        align === 'end' && 'text-end',
        align === 'center' && 'text-center',
      )}
    >
      {header}
    </span>
  )
}
