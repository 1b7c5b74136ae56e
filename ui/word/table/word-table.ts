import './word-table.css'
import type { ReactNode, Ref } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import type { InfoColumn } from '@/ui/word/columns/use-info-columns'
import type { MarkupLinkForm } from '@/ui/word/links/link-presentation'

/** What the table itself reads of a word. Ids are unique within a table. */
export interface WordTableRowRecord {
  readonly id: string
  readonly word: string
  readonly phonetic?: string | null | undefined
  readonly definition?: string | null | undefined
}

export type WordTableSortColumn = 'word' | 'phonetic' | 'definition'

export interface WordTableSort {
  readonly columnId: WordTableSortColumn
  readonly direction: 'asc' | 'desc'
}

export interface WordTableSelection {
  /** May hold ids of words that are not in the table; those are left alone. */
  readonly selectedIds: ReadonlySet<string>
  onSelectedIdsChange(ids: ReadonlySet<string>): void
  /** False for a row that can't be ticked. Another function asks about all rows anew. */
  readonly canSelect?: ((id: string) => boolean) | undefined
}

export interface WordTableRowState {
  readonly active?: boolean
  readonly highlighted?: boolean
  readonly selected?: boolean
  readonly dimmed?: boolean
}

export interface WordTableActions<Row> {
  /** How many icon buttons a row has. */
  readonly slots: number
  render(row: Row): ReactNode
}

/** What a row's content shows in place of the row's own phonetic and definition. */
export interface RowBodySlots {
  readonly phonetic?: string | undefined
  readonly definition?: string | null | undefined
  readonly phoneticSlot?: ReactNode
  readonly definitionSlot?: ReactNode
}

/** Draws the phonetic and the definition of a row with what it knows at the moment. */
export type RowBodySource<Row> = (row: Row, draw: (slots: RowBodySlots) => ReactNode) => ReactNode

/** What the table hands on to its rows as it is. */
export interface WordTableRowOptions<Row> {
  readonly conceal?: boolean
  readonly renderLeading?: (row: Row, state: Required<WordTableRowState>, index: number) => ReactNode
  readonly infoColumns?: readonly InfoColumn<Row>[]
  readonly actions?: WordTableActions<Row> | undefined
  readonly renderWordSuffix?: (row: Row) => ReactNode
  readonly renderExpanded?: (row: Row) => ReactNode
  readonly onWordClick?: (row: Row, element: HTMLElement) => void
  readonly onPhoneticClick?: (row: Row) => void
  /** False for a word that can be neither opened nor played. */
  readonly canOpenWord?: (row: Row) => boolean
  readonly wordLinkStyle?: MarkupLinkForm
  readonly scrollToItemIndex?: number | null
  readonly onScrollToItemSettled?: () => void
  readonly followItemIndex?: number | null
  readonly followRequestKey?: number
  readonly onFollowItemSettled?: (rowElement: HTMLElement) => void
  readonly getRowClassName?: (row: Row) => string | undefined
  readonly getRowState?: (row: Row) => WordTableRowState | undefined
  readonly bodyHeightClassName?: string
  readonly fillHeight?: boolean
  readonly emptyText?: string
  readonly footer?: ReactNode
  readonly scrollContentNote?: ReactNode
  readonly renderRowBoundary?: (row: Row, element: ReactNode) => ReactNode
  readonly rowBodySource?: RowBodySource<Row>
  readonly viewportRef?: Ref<HTMLDivElement>
}

interface WordTableExpansion<Row> {
  readonly expandMode?: 'single' | 'multiple'
  readonly expandedRowId?: string | null
  readonly onRowExpand?: (id: string | null) => void
  readonly expandedRowIds?: ReadonlySet<string>
  readonly onRowToggle?: (id: string) => void
  readonly canExpandRow?: (row: Row) => boolean
}

export interface WordTableProps<Row extends WordTableRowRecord>
  extends WordTableRowOptions<Row>,
    WordTableExpansion<Row> {
  readonly rows: readonly Row[]
  readonly label?: string
  readonly getRowId?: (row: Row) => string
  readonly headerSortable?: boolean
  readonly sort?: WordTableSort | null
  readonly defaultSort?: WordTableSort | null
  readonly onSortChange?: (sort: WordTableSort | null) => void
  /** The caller orders the rows; the table only shows by what. */
  readonly manualSorting?: boolean
  readonly sortableColumnIds?: readonly WordTableSortColumn[]
  /**
   * Undefined: by what the column shows. Null: the row has no value and goes last. Another function sorts anew, so
   * keep the same one while it gives the same values.
   */
  readonly getSortValue?: (row: Row, columnId: WordTableSortColumn) => string | number | null | undefined
  readonly selection?: WordTableSelection | undefined
  readonly selectAllLabel?: string
  readonly selectAllShortcut?: KeyAction | undefined
  readonly leadingSlot?: 'control' | 'ordinal'
  /** In px, from `measureTextColumnWidth`. */
  readonly wordColumnWidth: number
  readonly phoneticColumnWidth: number
  readonly showPhonetic?: boolean
  readonly showDefinition?: boolean
  readonly headerLabels?: Partial<Readonly<Record<WordTableSortColumn, string>>>
  readonly className?: string
  readonly onNaturalWidthChange?: ((width: number | 'fill') => void) | undefined
  readonly columnChangeTransitionMs?: number | undefined
}

/** On the header's cells and on each row's: the columns' gap, the insets of a row. Its owner sets the tracks. */
export const wordTableGridClass = 'word-table-grid'

/** A row in the order in which the table shows it. */
export interface OrderedItem<Row> {
  readonly id: string
  readonly row: Row
  readonly index: number
}

/** What the body gets from the table around it. */
export interface WordTableBodyProps<Row extends WordTableRowRecord> extends WordTableRowOptions<Row> {
  readonly items: readonly OrderedItem<Row>[]
  /** The columns of the header and of every row, as `grid-template-columns`. Stays as it is while widths change. */
  readonly trackTemplate: string
  readonly reducedMotion: boolean
  readonly hidesPhonetic: boolean
  readonly hidesDefinition: boolean
  readonly wrapsWord: boolean
  /** No word is cut off. */
  readonly wordFits: boolean
  canExpand(row: Row): boolean
  isExpanded(id: string): boolean
  toggleExpanded(id: string): void
  /** Undefined where rows can't be selected. */
  readonly selectedIds: ReadonlySet<string> | undefined
  readonly canSelect: WordTableSelection['canSelect']
  toggleSelected(id: string, checked: boolean, withShift: boolean): void
}
