/*
 * Builds the frame of a word table and joins layout, sorting, selection and expansion. The layout
 * gives the columns, the sort is checked against them, and the ordered items then feed both the
 * selection and the body. Column widths travel as a CSS variable set on the outermost element, to
 * which header and rows refer. Around the table itself stand a status text for sorting and, if
 * asked for, a hidden probe for the natural width.
 */
import { type CSSProperties, useMemo, useRef } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import {
  selectionActiveProps,
  selectionBarAnchorProps,
  selectionLeadingScopeClass,
} from '@/ui/kit/selection/selection-classes'
import { listContainerSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SelectAllCheckbox } from './SelectAllCheckbox'
import { orderRows, sortAnnouncement } from './table-sort'
import { useNaturalWidth } from './use-natural-width'
import { useRowExpansion } from './use-row-expansion'
import { useRowSelection } from './use-row-selection'
import { useTableLayout } from './use-table-layout'
import { useTableSort } from './use-table-sort'
import { WordTableBody } from './WordTableBody'
import { WordTableHeader } from './WordTableHeader'
import {
  type WordTableProps,
  type WordTableRowOptions,
  type WordTableRowRecord,
  wordTableGridClass,
} from './word-table'

/** The rows follow the table's tracks through the style sheet, and are not drawn anew while it is resized. */
const tracksOfTable = 'var(--wt-tracks)'

/** Words as rows, in columns that fit the width there is. */
export function WordTable<Row extends WordTableRowRecord>(props: WordTableProps<Row>) {
  const { rows, getRowId, getSortValue, manualSorting = false, selection, actions, fillHeight } = props
  const headerRef = useRef<HTMLDivElement>(null)
  const probeRef = useRef<HTMLDivElement>(null)
  const reducedMotion = usePrefersReducedMotion()
  // Comes before the sort, because which columns exist decides whether a sort can be shown.
  const layout = useTableLayout(headerRef, props)
  const { columns, naturalTracks } = layout

  // The status element below is there from the first draw and stays empty until wasSortedByHand is
  // true. A live region that enters the page together with its text may go unread.
  const { sort, wasSortedByHand, stepSort } = useTableSort(props)
  // A sort on a column that the layout does not have yields no sortedColumn. Then shownSort is
  // null: the header marks nothing and orderRows gets no column, though the sort held by
  // useTableSort is not touched.
  const sortedColumn = sort && columns.find(({ sortId }) => sortId === sort.columnId)
  const shownSort = sortedColumn ? sort : null
  // With manualSorting the caller is in charge of the order. The header still shows the direction,
  // but orderRows is not told of any column.
  const orderedBy = manualSorting ? undefined : shownSort?.columnId
  const direction = shownSort?.direction
  // getRowId and getSortValue count by identity. If the caller passes new functions on each draw,
  // the rows are put in order again every time and the body gets a new items array.
  const items = useMemo(
    () => orderRows({ rows, orderedBy, direction, getRowId, getSortValue }),
    [rows, orderedBy, direction, getRowId, getSortValue],
  )

  const expansion = useRowExpansion(props)
  // Works on the ordered items and not on the rows as given, so it sees them in the sequence the
  // user does.
  const { share, toggleSelected, toggleAll, dropAnchor, clearOnEscape } = useRowSelection(selection, items)
  // Actions without slots count as none: with 0 the variable is left unset and the body gets no
  // actions, so its rows draw no cell for them.
  const actionSlots = actions?.slots ?? 0
  // One joined string stays equal between draws as long as its parts do, which a new array would
  // not. A root font size of 16 and 2 action slots, for instance, make it end in ",16,2".
  useNaturalWidth({
    probeRef,
    signature: [naturalTracks, layout.rootFontSize, actionSlots].join(),
    onNaturalWidthChange: props.onNaturalWidthChange,
  })

  const variables: Record<`--${string}`, string | number | undefined> = {
    '--wt-tracks': layout.tracks,
    '--wt-action-slots': actionSlots > 0 ? actionSlots : undefined,
  }
  // The header counts as a row of its own, so 20 rows give an aria-rowcount of 21, and the header
  // takes index 1. The probe needs both a callback and natural tracks; without either it is not in
  // the page.
  return (
    <div
      data-slot="sortable-table"
      data-wt-yielded={layout.isYielded ? '' : undefined}
      {...selectionBarAnchorProps}
      {...selectionActiveProps(share !== 'none')}
      className={mergeClassNames(
        'word-table',
        listContainerSurfaceClass,
        // So that the header sticks to the top of whatever scrolls around the table.
        'overflow-clip',
        selection && ['wt-selection-enabled', selectionLeadingScopeClass],
        fillHeight && 'flex h-full min-h-0 flex-col',
        props.className,
      )}
      style={variables satisfies CSSProperties}
      onKeyDownCapture={clearOnEscape}
    >
      {/* biome-ignore lint/a11y/useSemanticElements: rows lie absolutely placed in a grid, which table elements don't do */}
      <div
        role="table"
        aria-label={props.label ?? '单词表'}
        aria-rowcount={rows.length + 1}
        aria-colcount={columns.length}
        className={fillHeight ? 'flex min-h-0 flex-1 flex-col' : undefined}
      >
        <WordTableHeader
          ref={headerRef}
          columns={columns}
          trackTemplate={tracksOfTable}
          sort={shownSort}
          onSort={(columnId) => {
            // A new order changes which rows lie between two others, so the selection's anchor is
            // dropped along with each step of the sort.
            dropAnchor()
            stepSort(columnId)
          }}
          selectAll={
            selection && (
              <SelectAllCheckbox
                share={share}
                label={props.selectAllLabel ?? '全选已加载的生词'}
                shortcut={props.selectAllShortcut}
                onToggle={toggleAll}
              />
            )
          }
        />
        <WordTableBody
          {...rowOptionsOf(props)}
          {...expansion}
          actions={actionSlots > 0 ? actions : undefined}
          items={items}
          trackTemplate={tracksOfTable}
          reducedMotion={reducedMotion}
          hidesPhonetic={layout.hidesPhonetic}
          hidesDefinition={layout.hidesDefinition}
          wrapsWord={layout.wrapsWord}
          wordFits={layout.wordFits}
          selectedIds={selection?.selectedIds}
          canSelect={selection?.canSelect}
          toggleSelected={toggleSelected}
        />
      </div>
      <div role="status" className="sr-only">
        {wasSortedByHand && sortAnnouncement(sortedColumn?.header, direction, rows.length)}
      </div>
      {props.onNaturalWidthChange && naturalTracks && (
        <div
          ref={probeRef}
          data-slot="wt-budget-probe"
          aria-hidden="true"
          className={wordTableGridClass}
          style={{ gridTemplateColumns: naturalTracks }}
        />
      )}
    </div>
  )
}

/** The rows get nothing else: a change of what only the frame uses would draw every one of them anew. */
function rowOptionsOf<Row extends WordTableRowRecord>({
  rows,
  label,
  getRowId,
  headerSortable,
  sort,
  defaultSort,
  onSortChange,
  manualSorting,
  sortableColumnIds,
  getSortValue,
  selection,
  selectAllLabel,
  selectAllShortcut,
  leadingSlot,
  wordColumnWidth,
  phoneticColumnWidth,
  showPhonetic,
  showDefinition,
  headerLabels,
  className,
  onNaturalWidthChange,
  columnChangeTransitionMs,
  expandMode,
  expandedRowId,
  onRowExpand,
  expandedRowIds,
  onRowToggle,
  canExpandRow,
  ...rowOptions
}: WordTableProps<Row>): WordTableRowOptions<Row> {
  // Holds whatever the list above does not name. A new prop of the table therefore reaches the
  // body, and through the body's own rest the rows, until it is added to that list. The actions
  // are still among the options here, but the body's props set after the spread replace them.
  return rowOptions
}
