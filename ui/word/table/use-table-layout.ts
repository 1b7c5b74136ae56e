/*
 * Works out the columns of the table and the grid tracks that place them. `useDegradeLadder`
 * measures the header and yields a step and the table's width; these and the caller's wishes form
 * one input, from which the columns are built. The header drawn with those columns is what the
 * ladder measures next, so a narrow table may take several rounds to settle.
 */
import { type RefObject, useMemo } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import {
  fittedTextWidth,
  naturalTrackTemplate,
  type TableColumn,
  type TableColumnsInput,
  tableColumns,
  trackTemplate,
  wordBudget,
} from './table-columns'
import { useDegradeLadder } from './use-degrade-ladder'
import type { WordTableProps, WordTableRowRecord, WordTableSortColumn } from './word-table'

type TableLayoutInput<Row extends WordTableRowRecord> = Pick<
  WordTableProps<Row>,
  | 'selection'
  | 'renderLeading'
  | 'leadingSlot'
  | 'wordColumnWidth'
  | 'phoneticColumnWidth'
  | 'showPhonetic'
  | 'showDefinition'
  | 'headerLabels'
  | 'headerSortable'
  | 'sortableColumnIds'
  | 'infoColumns'
  | 'actions'
  | 'columnChangeTransitionMs'
>

interface TableLayout {
  readonly columns: readonly TableColumn[]
  readonly tracks: string
  /** The tracks at the width that the table would like to have; undefined where it takes all there is. */
  readonly naturalTracks: string | undefined
  readonly rootFontSize: number
  /** Some columns have been given up for want of room. */
  readonly isYielded: boolean
  /**
   * True both for a column that the caller turned off and for one given up for want of room.
   */
  readonly hidesPhonetic: boolean
  readonly hidesDefinition: boolean
  readonly wrapsWord: boolean
  /**
   * Also true when the definition is hidden, whatever the width of the word.
   */
  readonly wordFits: boolean
}

const defaultLabels = { word: '单词', phonetic: '音标', definition: '释义' }
const allSortable: readonly WordTableSortColumn[] = ['word', 'phonetic', 'definition']
/**
 * One shared empty array; a fresh `[]` as a default would be a new dependency on every render and
 * defeat the memo below.
 */
const none: readonly never[] = []

/** The columns that fit into the table, and how wide each is. */
export function useTableLayout<Row extends WordTableRowRecord>(
  headerRef: RefObject<HTMLElement | null>,
  {
    selection,
    renderLeading,
    leadingSlot = 'control',
    wordColumnWidth,
    phoneticColumnWidth,
    showPhonetic = true,
    showDefinition = true,
    headerLabels,
    headerSortable = true,
    sortableColumnIds = allSortable,
    infoColumns = none,
    actions,
    columnChangeTransitionMs,
  }: TableLayoutInput<Row>,
): TableLayout {
  const rootFontSize = useRootFontSize()
  const actionSlots = actions?.slots ?? 0
  // The id goes with the width, so swapping two columns of equal width still changes the
  // signature.
  const infoWidths = infoColumns.map(({ id, widthPx }) => `${id}:${widthPx}`)
  // The signature is plain text such as `160,120,true,true,1,round:60`. Any difference in it makes
  // the ladder start again with everything.
  const { step, tableWidth } = useDegradeLadder({
    headerRef,
    columnSignature: [
      wordColumnWidth,
      phoneticColumnWidth,
      showPhonetic,
      showDefinition,
      actionSlots,
      ...infoWidths,
    ].join(),
    transitionMs: columnChangeTransitionMs,
    showPhonetic,
    showDefinition,
    wordColumnWidth,
    rootFontSize,
  })

  // A selection takes the leading column even when `renderLeading` is given; with neither it is
  // undefined.
  const leading = selection ? 'selection' : renderLeading && leadingSlot
  // Fitted to the table's present width. Comparing the result with the width asked for tells later
  // whether the word got all its room.
  const wordWidth = fittedTextWidth(wordColumnWidth, tableWidth)
  const phoneticWidth = fittedTextWidth(phoneticColumnWidth, tableWidth)

  // Compared by identity, so a caller that builds `headerLabels` or `infoColumns` anew on each
  // render has the columns rebuilt each time.
  const input = useMemo(
    (): TableColumnsInput => ({
      leading,
      step,
      showPhonetic,
      showDefinition,
      widths: { word: wordWidth, phonetic: phoneticWidth },
      preferredWidths: { word: wordBudget(wordColumnWidth, rootFontSize), phonetic: phoneticColumnWidth },
      headerLabels: { ...defaultLabels, ...headerLabels },
      sortable: headerSortable ? sortableColumnIds : none,
      infoColumns,
      hasActions: actionSlots > 0,
    }),
    [
      leading,
      step,
      showPhonetic,
      showDefinition,
      wordWidth,
      phoneticWidth,
      wordColumnWidth,
      phoneticColumnWidth,
      rootFontSize,
      headerLabels,
      headerSortable,
      sortableColumnIds,
      infoColumns,
      actionSlots,
    ],
  )
  const columns = useMemo(() => tableColumns(input), [input])
  // Asks the finished columns instead of repeating the rules by which they were chosen.
  const hides = (id: string) => !columns.some((column) => column.id === id)
  const hidesDefinition = hides('definition')

  return {
    columns,
    tracks: trackTemplate(columns),
    naturalTracks: showDefinition ? undefined : naturalTrackTemplate(input),
    rootFontSize,
    isYielded: step !== 'full',
    hidesPhonetic: hides('phonetic'),
    hidesDefinition,
    wrapsWord: step === 'wrap-word',
    wordFits: hidesDefinition || wordWidth === wordColumnWidth,
  }
}
