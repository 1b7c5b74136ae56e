import type { ColumnAlign } from '@/ui/word/columns/list-columns'
import { type DegradeStep, hidesDefinition, hidesPhonetic } from './degrade-ladder'
import type { WordTableSortColumn } from './word-table'

export interface TableColumn {
  readonly id: string
  /** Its part of `grid-template-columns`. */
  readonly track: string
  readonly header: string
  readonly align: ColumnAlign
  /** What it sorts by, where it may. */
  readonly sortId?: WordTableSortColumn | undefined
}

export interface TextColumnWidths {
  readonly word: number
  readonly phonetic: number
}

export interface TableColumnsInput {
  readonly leading: 'selection' | 'control' | 'ordinal' | undefined
  readonly step: DegradeStep
  readonly showPhonetic: boolean
  readonly showDefinition: boolean
  /** What the word and the phonetic get beside a definition. */
  readonly widths: TextColumnWidths
  /** What they share the room by without one. */
  readonly preferredWidths: TextColumnWidths
  readonly headerLabels: Readonly<Record<WordTableSortColumn, string>>
  readonly sortable: readonly WordTableSortColumn[]
  readonly infoColumns: readonly {
    readonly id: string
    readonly header: string
    readonly align?: ColumnAlign
    readonly widthPx: number
  }[]
  readonly hasActions: boolean
}

const leadingTracks = {
  selection: 'minmax(0, var(--selection-leading-track))',
  control: 'minmax(0, 1rem)',
  ordinal: 'minmax(0, 2rem)',
}

const actionsTrack = 'minmax(0, var(--wt-actions-track-width))'
const spacerTrack = 'minmax(0, 0px)'
const freeTrack = 'minmax(0, 1fr)'
/** Narrower than this, a word would be broken into letters; the columns beside it shrink before. */
const wrappedWordTrack = 'minmax(5rem, 1fr)'
const fixedTrack = (px: number) => `minmax(0, ${px}px)`
const shareTrack = (px: number) => `minmax(0, ${Math.max(1, Math.round(px))}fr)`

const MIN_WORD_REM = 8
const MAX_TEXT_SHARE = 0.3

/** The width that the word would have without a definition beside it. */
export const wordBudget = (wordColumnWidth: number, rootFontSize: number) =>
  Math.max(MIN_WORD_REM * rootFontSize, wordColumnWidth)

/** Leaves most of a table to the definition, once the table's width is known. */
export function fittedTextWidth(preferredWidth: number, tableWidth: number): number {
  return tableWidth > 0 ? Math.min(preferredWidth, Math.round(tableWidth * MAX_TEXT_SHARE)) : preferredWidth
}

/** The columns that the table has at this step, in the order in which it shows them. */
export function tableColumns(input: TableColumnsInput): readonly TableColumn[] {
  const { leading, step, widths, preferredWidths, headerLabels, sortable, infoColumns, hasActions } = input
  const hasDefinition = input.showDefinition && !hidesDefinition(step)
  const blank = { header: '', align: 'start' } as const
  const text = (id: WordTableSortColumn, track: string): TableColumn => ({
    id,
    track,
    header: headerLabels[id],
    align: 'start',
    sortId: sortable.includes(id) ? id : undefined,
  })
  const besideDefinition = (id: 'word' | 'phonetic') =>
    hasDefinition ? fixedTrack(widths[id]) : shareTrack(preferredWidths[id])

  const columns: TableColumn[] = []
  if (leading) columns.push({ id: 'leading', track: leadingTracks[leading], ...blank })
  columns.push(text('word', step === 'wrap-word' ? wrappedWordTrack : besideDefinition('word')))
  if (input.showPhonetic && !hidesPhonetic(step)) columns.push(text('phonetic', besideDefinition('phonetic')))
  if (hasDefinition) columns.push(text('definition', freeTrack))
  columns.push({ id: 'spacer', track: spacerTrack, ...blank })
  for (const { id, header, align = 'end', widthPx } of infoColumns) {
    columns.push({ id: `info:${id}`, track: fixedTrack(widthPx), header, align })
  }
  if (hasActions) columns.push({ id: 'actions', track: actionsTrack, ...blank })
  return columns
}

export const trackTemplate = (columns: readonly TableColumn[]) => columns.map(({ track }) => track).join(' ')

/** The tracks of a table that gives every column but the definition all it would have. */
export const naturalTrackTemplate = (input: TableColumnsInput) =>
  trackTemplate(
    tableColumns({
      ...input,
      step: 'full',
      showDefinition: true,
      widths: input.preferredWidths,
    }).filter(({ id }) => id !== 'definition'),
  )
