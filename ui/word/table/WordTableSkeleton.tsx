/*
 * Draws a placeholder for a word table: a header with its labels, and rows with grey bars in place
 * of text, all hidden from assistive technology. The columns come from `tableColumns`, with widths
 * measured on sample texts since there are no words yet. `useFillRowCount` gives the number of
 * rows from the element that holds them. Before the first paint, the skeleton also reports how it
 * means to use the page's width.
 */
import './word-table-rows.css'
import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import { useWidthFitReport } from '@/ui/kit/page/use-width-fit-report'
import { selectionLeadingScopeClass } from '@/ui/kit/selection/selection-classes'
import { listContainerSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import {
  measureInfoColumnWidth,
  measurePhoneticColumnWidth,
  measureTextColumnWidth,
} from '@/ui/word/columns/column-widths'
import { isInfoColumn, type ListColumnId, listColumnAlign, listColumns } from '@/ui/word/columns/list-columns'
import { type TableColumn, tableColumns, trackTemplate, wordBudget } from './table-columns'
import { wordTableGridClass } from './word-table'

export interface WordTableSkeletonProps {
  /**
   * Decides on the phonetic, the definition and the info columns, the last in the order given
   * here. The word is shown whether or not it is listed.
   */
  readonly visibleColumns: readonly ListColumnId[]
  readonly wordHeader?: string
  readonly selection?: boolean
  /**
   * Above 0, it adds the actions column and sets `--wt-action-slots`; at 0 there is neither.
   */
  readonly actionSlots?: number
  readonly className?: string
}

const rowsBeforeMeasuring = 8

/** Stands where a word table will, with its columns as wide as most words make them. */
export function WordTableSkeleton({
  visibleColumns,
  wordHeader = '单词',
  selection = false,
  actionSlots = 0,
  className,
}: WordTableSkeletonProps) {
  const columns = useSkeletonColumns({ visibleColumns, wordHeader, selection, actionSlots })
  const rowsRef = useRef<HTMLDivElement>(null)
  const rowCount = useFillRowCount(rowsRef, rowsBeforeMeasuring)

  const report = useWidthFitReport()
  const fills = visibleColumns.includes('definition')
  // A layout effect, so that the report is made before the browser paints. With a definition,
  // which takes all free width, the answer is `fill`; without one it stays `pending`.
  useLayoutEffect(() => report(fills ? 'fill' : 'pending'), [report, fills])

  // The header and each row are grids of their own, and line up because they share this one
  // template.
  const tracks = { gridTemplateColumns: trackTemplate(columns) }
  // React writes the number of a custom property without a unit, and leaves the property out when
  // it is undefined.
  const variables: Record<`--${string}`, number | undefined> = {
    '--wt-action-slots': actionSlots > 0 ? actionSlots : undefined,
  }
  return (
    <div
      aria-hidden="true"
      data-slot="word-table-skeleton"
      className={mergeClassNames(
        'word-table',
        listContainerSurfaceClass,
        selection && ['wt-selection-enabled', selectionLeadingScopeClass],
        className,
      )}
      style={variables satisfies CSSProperties}
    >
      <div
        className={mergeClassNames('word-table-header text-muted-foreground', wordTableGridClass)}
        style={tracks}
      >
        {columns.map(({ id, header, align }) => (
          <span key={id} className={mergeClassNames('truncate', headerAlign[align])}>
            {header}
          </span>
        ))}
      </div>
      <div ref={rowsRef}>
        {Array.from({ length: rowCount }, (_, index) => `row ${index}`).map((row) => (
          <div
            key={row}
            className={mergeClassNames('word-table-row-cells', wordTableGridClass)}
            style={tracks}
          >
            {columns.map(({ id }) => (
              <span key={id}>{textColumns.has(id) && <Skeleton className="h-4" />}</span>
            ))}
          </div>
        ))}
      </div>
    </div>
  )
}

/**
 * Read while rendering, by when the whole module has run, so it may stand below the component.
 */
const headerAlign = { start: undefined, center: 'text-center', end: 'text-end' }
/**
 * The other columns get an empty span, which must stay: without it, the cells after it would slide
 * into the wrong tracks.
 */
const textColumns = new Set(['word', 'phonetic', 'definition'])

function useSkeletonColumns({
  visibleColumns,
  wordHeader,
  selection,
  actionSlots,
}: Required<Omit<WordTableSkeletonProps, 'className'>>): readonly TableColumn[] {
  const rootFontSize = useRootFontSize()
  // One sample word stands for all rows, so the width doesn't depend on words that are still to
  // come.
  const word = measureTextColumnWidth(wordHeader, [{ text: 'responsible' }], rootFontSize)
  const phonetic = measurePhoneticColumnWidth(['/ˌʌndəˈstændɪŋ/'], rootFontSize)
  // With a definition, the word and the phonetic get the fixed `widths`; without one they share
  // the room by `preferredWidths`. At a root font size of 16 px, a word measured at 100 px has a
  // budget of 8 × 16 = 128, and so a track of 128fr. No column is sortable here, and the info
  // columns are measured without any values.
  return tableColumns({
    leading: selection ? 'selection' : undefined,
    step: 'full',
    showPhonetic: visibleColumns.includes('phonetic'),
    showDefinition: visibleColumns.includes('definition'),
    widths: { word, phonetic },
    preferredWidths: { word: wordBudget(word, rootFontSize), phonetic },
    headerLabels: {
      word: wordHeader,
      phonetic: listColumns.phonetic.label,
      definition: listColumns.definition.label,
    },
    sortable: [],
    infoColumns: visibleColumns.filter(isInfoColumn).map((id) => ({
      id,
      header: listColumns[id].label,
      align: listColumnAlign(id) === 'center' ? 'center' : 'end',
      widthPx: measureInfoColumnWidth(id, [], rootFontSize),
    })),
    hasActions: actionSlots > 0,
  })
}
