/*
 * Lays the cells of one row into the table's grid and splits them by how often they change. The
 * leading cell takes the full props, including selection and the other states; the remaining cells
 * are memoized and get the props without those. A ticked row therefore draws its checkbox again
 * but not its word, phonetic, definition or info columns. Callbacks come through handlersRef,
 * whose identity stays the same between draws.
 */
import { memo, type ReactNode } from 'react'
import { ListCheckbox } from '@/ui/kit/fields/ListCheckbox'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionLeadingSlotClass } from '@/ui/kit/selection/selection-classes'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { concealableClass } from '@/ui/word/columns/conceal'
import { DefinitionCell } from './DefinitionCell'
import { PhoneticCell } from './PhoneticCell'
import { noRowActivateProps } from './row-activation'
import type { WordTableRowProps } from './table-row'
import { WordCell } from './WordCell'
import { type RowBodySlots, type WordTableRowRecord, wordTableGridClass } from './word-table'

export interface RowCellsProps<Row extends WordTableRowRecord> extends WordTableRowProps<Row> {
  /** Until then, what nobody can have reached yet is left out, since it would hold up the scrolling. */
  readonly isAtRest: boolean
}

/** The cells of a row, under the columns of the table's header. */
export function RowCells<Row extends WordTableRowRecord>(props: RowCellsProps<Row>) {
  // What is taken out here stays away from the memoized cells. Leaving isSelected in content, for
  // example, would draw all of them again whenever the row is ticked.
  const { isSelected, isActive, isHighlighted, isDimmed, isExpanded, isLast, index, ...content } = props
  return (
    <div
      className={mergeClassNames(wordTableGridClass, 'word-table-row-cells')}
      style={{ gridTemplateColumns: props.trackTemplate }}
    >
      <LeadingCell {...props} />
      <ContentCells {...content} />
    </div>
  )
}

/**
 * Has to name the same props as the destructuring in RowCells: one drops them from the type, the
 * other from the values.
 */
type RowSituation =
  'isSelected' | 'isActive' | 'isHighlighted' | 'isDimmed' | 'isExpanded' | 'isLast' | 'index'
type ContentCellsProps<Row extends WordTableRowRecord> = Omit<RowCellsProps<Row>, RowSituation>

/** They say the same whether or not the row is ticked, so ticking all rows draws none of them. */
const ContentCells = memo(DrawnContentCells) as typeof DrawnContentCells

function DrawnContentCells<Row extends WordTableRowRecord>(props: ContentCellsProps<Row>) {
  // infoColumns, actions and rowBodySource are compared by identity in memo, so a caller that
  // builds them anew for each draw undoes its saving.
  const { row, infoColumns = [], actions, rowBodySource } = props
  // Handed to rowBodySource, which can call it with slots that replace the phonetic or the
  // definition. The hidden columns are left out here, so a source that uses drawBody need not know
  // about them. The definition fades when info columns or actions follow, and ends in an ellipsis
  // otherwise.
  const drawBody = (slots: RowBodySlots) => (
    <>
      {!props.hidesPhonetic && <PhoneticCell {...props} slots={slots} />}
      {!props.hidesDefinition && (
        <DefinitionCell row={row} slots={slots} fades={infoColumns.length > 0 || actions !== undefined} />
      )}
    </>
  )
  // The cell for the actions is there before the row is at rest, just empty, so that its place is
  // held and only the controls come in later.
  return (
    <>
      <WordCell {...props} />
      {rowBodySource ? rowBodySource(row, drawBody) : drawBody(noSlots)}
      <span aria-hidden="true" data-column-id="spacer" />
      {infoColumns.map((column) => (
        <FlatCell
          key={column.id}
          columnId={`info:${column.id}`}
          className={mergeClassNames(
            concealableClass,
            column.align === 'center' ? 'justify-center' : 'justify-end',
            column.id !== 'status' && 'word-table-dimmable',
          )}
        >
          {column.render(row)}
        </FlatCell>
      ))}
      {actions && (
        <FlatCell columnId="actions" className="word-table-actions justify-end gap-0.5">
          {props.isAtRest && actions.render(row)}
        </FlatCell>
      )}
    </>
  )
}

/**
 * Without any slot set, both body cells fall back to what the row itself holds.
 */
const noSlots: RowBodySlots = {}

interface FlatCellProps {
  readonly columnId: string
  readonly className: string
  readonly children: ReactNode
}

/**
 * Shared by the info columns and the actions. Like the leading cell and the expanded panel, it
 * carries noRowActivateProps, which the word, phonetic and definition cells don't.
 */
function FlatCell({ columnId, className, children }: FlatCellProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: its row is no real one either.
    <div
      role="cell"
      data-column-id={columnId}
      {...noRowActivateProps}
      className={mergeClassNames('word-table-flat-cell', className)}
    >
      {children}
    </div>
  )
}

/**
 * A checkbox comes before renderLeading: a selectable row ignores the renderer. The two are not
 * drawn side by side.
 */
function LeadingCell<Row extends WordTableRowRecord>({
  id,
  row,
  index,
  isSelectable,
  isSelected,
  isActive,
  isHighlighted,
  isDimmed,
  renderLeading,
  handlersRef,
}: WordTableRowProps<Row>) {
  // With neither of them the cell is missing altogether, while a renderer that returns null still
  // leaves an empty cell. WordTableBody relies on this to keep the place of a checkbox in rows
  // that can't be ticked.
  if (!isSelectable && !renderLeading) return null
  return (
    // biome-ignore lint/a11y/useSemanticElements: its row is no real one either.
    <div role="cell" {...noRowActivateProps} className="flex items-center">
      {isSelectable ? (
        <SelectionReveal className={selectionLeadingSlotClass}>
          <ListCheckbox
            aria-label={`选择 ${row.word}`}
            checked={isSelected}
            onCheckedChange={(checked, withShift) =>
              handlersRef.current.toggleSelected(id, checked, withShift)
            }
          />
        </SelectionReveal>
      ) : (
        renderLeading?.(
          row,
          { active: isActive, highlighted: isHighlighted, selected: isSelected, dimmed: isDimmed },
          index,
        )
      )}
    </div>
  )
}
