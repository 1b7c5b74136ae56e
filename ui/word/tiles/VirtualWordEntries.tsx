/*
 * Draws a long collection as absolutely placed rows inside a `ul` as high as all the rows
 * together. The virtualizer counts rows while `entries` and the scroll requests count words, so
 * indexes are converted between the two with `perRow`. Rows start from an estimated height, are
 * measured once attached, and one measured height is passed to `rowHeight` to better the estimate.
 */
import { useVirtualizer } from '@tanstack/react-virtual'
import { memo, useCallback, useLayoutEffect } from 'react'
import { useScrollPaddingBottom, useScrollPaddingTop } from '@/ui/kit/selection/use-scroll-padding'
import { scrollVirtualToIndex } from '@/ui/kit/surfaces/scroll-to-item'
import { useLeanDrawing } from '@/ui/kit/surfaces/use-lean-drawing'
import { useTypicalRowHeight } from '@/ui/kit/surfaces/use-typical-row-height'
import { virtualListOptions } from '@/ui/kit/surfaces/virtual-list-options'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { CollectionEntries } from './collection-entries'
import { fillerCount } from './collection-form'
import { useCarriedFocus } from './use-carried-focus'
import { useKeptPlace } from './use-kept-place'
import { type ScrollRequests, useScrollToEntry } from './use-scroll-to-entry'
import { WordWallFillers } from './WordWallFillers'
import { wordWallClass, wordWallRowClass } from './word-wall'

interface VirtualWordEntriesProps extends ScrollRequests {
  readonly entries: CollectionEntries
  /** Null for a list. */
  readonly columnCount: number | null
  readonly rowEstimate: number
  /**
   * The virtualizer includes this in each row's `start`, so the transform takes it off again: a
   * start of 340 with a margin of 100 gives `translateY(240px)`.
   */
  readonly scrollMargin: number
  readonly viewport: HTMLElement | null
  readonly 'aria-label'?: string | undefined
}

/** Only the rows in sight and a few around them. */
export const VirtualWordEntries = memo(function VirtualWordEntries({
  entries,
  columnCount,
  rowEstimate,
  scrollMargin,
  viewport,
  'aria-label': label,
  ...scrollRequests
}: VirtualWordEntriesProps) {
  const isGrid = columnCount !== null
  // A list is treated as a wall with one word to a row, so the same arithmetic serves both.
  const perRow = columnCount ?? 1
  const { keyOf } = entries
  // A height holds only for a row of the same words under the same measures.
  const layoutKey = `${isGrid ? 'grid' : 'list'}:${perRow}:${rowEstimate}`
  const rowHeight = useTypicalRowHeight(rowEstimate, layoutKey)
  const rows = useVirtualizer<HTMLElement, HTMLDivElement>({
    count: Math.ceil(entries.count / perRow),
    estimateSize: rowHeight.estimate,
    getItemKey: useCallback(
      (row: number) => `${layoutKey}:${keyOf(row * perRow)}`,
      [layoutKey, keyOf, perRow],
    ),
    getScrollElement: () => viewport,
    ...virtualListOptions,
    overscan: isGrid ? 2 : 5,
    scrollMargin,
    scrollPaddingStart: useScrollPaddingTop(viewport),
    scrollPaddingEnd: useScrollPaddingBottom(viewport),
  })
  const hasJustLeapt = useLeanDrawing(rows)
  // A learner's scroll to the end or the top stops as soon as the page is moved for a row of unexpected height.
  rows.shouldAdjustScrollPositionOnItemSizeChange = ({ start }, _delta, { isScrolling, scrollOffset }) =>
    !isScrolling && start < (scrollOffset ?? 0)

  // Has no dependency list: it tries after each render until a height is learnt. With no rows, or
  // a first row not yet in the cache, the lookup gives undefined and the next render tries again.
  useLayoutEffect(() => {
    if (rowHeight.isMeasured()) return
    const height = rows.itemSizeCache.get(rows.getVirtualItems()[0]?.key ?? '')
    if (height !== undefined) rowHeight.learn(height, rows)
  })
  const keepInSight = useKeptPlace(rows, perRow, layoutKey)
  // Requests name a word, the virtualizer wants a row: word 9 at 4 to a row lies in row 2.
  useScrollToEntry(scrollRequests, entries.count, (index, mode) => {
    keepInSight(index)
    scrollVirtualToIndex(rows, Math.floor(index / perRow), mode)
  })

  const carryFocus = useCarriedFocus(viewport)
  // Must keep its identity between renders, or React would detach and attach each drawn row again,
  // running `carryFocus` each time.
  const attachRow = useCallback(
    (row: HTMLDivElement) => {
      rows.measureElement(row)
      // React runs this cleanup in place of a call with null, so the virtualizer has to be given
      // its null here to let go of rows that have left the page.
      return () => {
        carryFocus(row)
        rows.measureElement(null)
      }
    },
    [rows, carryFocus],
  )

  // Right after a leap, 12 rows in reach come down to the first 4; rounding up leaves at least one
  // if there are any.
  const rowsInReach = rows.getVirtualItems()
  // The same frame also takes away all the rows of before.
  const drawnRows = hasJustLeapt ? rowsInReach.slice(0, Math.ceil(rowsInReach.length / 3)) : rowsInReach
  return (
    <ul
      aria-label={label}
      className={mergeClassNames('relative box-content', isGrid && wordWallClass)}
      style={{ height: rows.getTotalSize() }}
    >
      {drawnRows.map(({ key, index: row, start }) => {
        // Ten words at 4 to a row make 3 rows. Row 2 starts at word 8 and draws min(4, 10 - 8) = 2
        // of them; without the limit it would ask for words past the end.
        const first = row * perRow
        const drawn = Math.min(perRow, entries.count - first)
        return (
          <div
            key={key}
            ref={attachRow}
            role="presentation"
            data-index={row}
            className={mergeClassNames('absolute inset-x-0 top-0', isGrid && wordWallRowClass)}
            style={{
              transform: `translateY(${start - scrollMargin}px)`,
              gridTemplateColumns: isGrid ? `repeat(${perRow}, minmax(0, 1fr))` : undefined,
            }}
          >
            {Array.from({ length: drawn }, (_, column) => entries.draw(first + column))}
            {isGrid && <WordWallFillers count={fillerCount(drawn, perRow)} />}
          </div>
        )
      })}
    </ul>
  )
})
