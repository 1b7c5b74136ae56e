/*
 * Types what one row is drawn from: settings shared by the whole table, the row with its id and
 * index, and flags that hold for this row alone. Handlers arrive through a ref, so replacing one
 * changes no prop of the row.
 */
import type { RefObject } from 'react'
import type { OrderedItem, WordTableBodyProps, WordTableRowRecord } from './word-table'

type RowHandlers<Row extends WordTableRowRecord> = Pick<
  WordTableBodyProps<Row>,
  'toggleExpanded' | 'toggleSelected' | 'onWordClick' | 'onPhoneticClick'
>

/** What every row of a table is drawn with. */
type SharedRowProps<Row extends WordTableRowRecord> = Pick<
  WordTableBodyProps<Row>,
  | 'trackTemplate'
  | 'hidesPhonetic'
  | 'hidesDefinition'
  | 'wrapsWord'
  | 'wordFits'
  | 'conceal'
  | 'renderLeading'
  | 'infoColumns'
  | 'actions'
  | 'renderWordSuffix'
  | 'renderExpanded'
  | 'wordLinkStyle'
  | 'renderRowBoundary'
  | 'rowBodySource'
>

export interface WordTableRowProps<Row extends WordTableRowRecord>
  extends SharedRowProps<Row>,
    OrderedItem<Row> {
  /**
   * The ref object can stay the same while `current` changes, which lets a row look up the handler
   * at the moment of the event.
   */
  readonly handlersRef: RefObject<RowHandlers<Row>>
  readonly isLast: boolean
  readonly isExpandable: boolean
  readonly isExpanded: boolean
  readonly isSelectable: boolean
  readonly isSelected: boolean
  readonly isActive: boolean
  readonly isHighlighted: boolean
  readonly isDimmed: boolean
  readonly className: string | undefined
  readonly opensWord: boolean
  readonly playsPhonetic: boolean
}
