/*
 * Draws the scrolling part of a word table, with a virtualizer that picks the rows to mount and
 * their places. Heights measured on drawn rows flow back into its estimate, and its caches serve
 * the hooks for moving rows and scrolling to them. The rest is worked out per row while drawing:
 * whether it can be ticked, opened, expanded or played. Rows reach their callbacks through one
 * lasting ref. An empty list leaves out the scroll view altogether.
 */
import './word-table-rows.css'
import { useVirtualizer } from '@tanstack/react-virtual'
import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { Empty } from '@/ui/kit/feedback/Empty'
import {
  selectionBarPaddingClass,
  selectionBarScrollPaddingClass,
} from '@/ui/kit/selection/selection-classes'
import { useScrollPaddingBottom, useScrollPaddingTop } from '@/ui/kit/selection/use-scroll-padding'
import { longListKeys } from '@/ui/kit/surfaces/long-list-keys'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { useLeanDrawing } from '@/ui/kit/surfaces/use-lean-drawing'
import { useTypicalRowHeight } from '@/ui/kit/surfaces/use-typical-row-height'
import { virtualListOptions } from '@/ui/kit/surfaces/virtual-list-options'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRedrawBeforePaint } from './use-redraw-before-paint'
import { useRowMoves } from './use-row-moves'
import { useScrollRequests } from './use-scroll-requests'
import { WordTableRowFrame } from './WordTableRowFrame'
import type { WordTableBodyProps, WordTableRowRecord } from './word-table'

/**
 * The height useTypicalRowHeight starts from, before the effect below has a measured row to teach
 * it.
 */
const FIRST_ROW_HEIGHT_PX = 44

/** Keeps the place of a checkbox. */
const emptyLeading = () => null

/** The rows of a word table, of which only those in sight exist. */
export function WordTableBody<Row extends WordTableRowRecord>({
  items,
  reducedMotion,
  canExpand,
  isExpanded,
  toggleExpanded,
  selectedIds,
  canSelect,
  toggleSelected,
  onWordClick,
  onPhoneticClick,
  canOpenWord,
  getRowClassName,
  getRowState,
  emptyText = '这一批还没有单词',
  fillHeight = false,
  bodyHeightClassName,
  scrollContentNote,
  footer,
  viewportRef,
  scrollToItemIndex,
  onScrollToItemSettled,
  followItemIndex,
  followRequestKey,
  onFollowItemSettled,
  ...rowOptions
}: WordTableBodyProps<Row>) {
  // Held in state and not just in a ref, so that attaching the element causes another draw, in
  // which the virtualizer and the scroll hooks receive it. On the first draw it is null.
  const [viewport, setViewport] = useState<HTMLDivElement | null>(null)
  // Serves the state here and the caller's ref, be it a function or an object. A new identity
  // would make React detach and attach the element again, so it changes only with viewportRef.
  const attachViewport = useCallback(
    (element: HTMLDivElement | null) => {
      setViewport(element)
      if (typeof viewportRef === 'function') viewportRef(element)
      else if (viewportRef) viewportRef.current = element
    },
    [viewportRef],
  )

  const rowHeight = useTypicalRowHeight(FIRST_ROW_HEIGHT_PX)
  const redrawBeforePaint = useRedrawBeforePaint()
  // Sizes are cached by row id, so a measured height goes along with its word when the order
  // changes; the index is a key only where there is no item. The key function is kept stable
  // because a new one makes the virtualizer work out its measurements again. Options written after
  // the spread of virtualListOptions win over it, those before it can be replaced by it.
  const list = useVirtualizer<HTMLDivElement, HTMLDivElement>({
    count: items.length,
    getScrollElement: () => viewport,
    getItemKey: useCallback((index: number) => items[index]?.id ?? index, [items]),
    ...virtualListOptions,
    estimateSize: rowHeight.estimate,
    overscan: 8,
    scrollPaddingStart: useScrollPaddingTop(viewport),
    scrollPaddingEnd: useScrollPaddingBottom(viewport),
    // The virtualizer reports a changed row size with the flag false. Those are the changes for
    // which a redraw is asked for here.
    onChange: (_list, isDrawn) => {
      // A row that grows would lie over the next one for a frame.
      if (!isDrawn) redrawBeforePaint()
    },
  })
  useLeanDrawing(list)
  const virtualRows = list.getVirtualItems()

  // Any other row is as high as one without a panel.
  useLayoutEffect(() => {
    // Without a dependency list the effect runs after every draw, and this ends it early once a
    // height is known.
    if (rowHeight.isMeasured()) return
    // Passes over row 0, rows not measured yet and expanded ones. If rows 0 to 3 are drawn, row 1
    // is open and row 2 is measured, the height of row 2 is learned. If none qualifies, a later
    // draw tries again.
    const typical = virtualRows.find(
      ({ index, key }) => index > 0 && list.itemSizeCache.has(key) && !isExpanded(String(key)),
    )
    const height = typical && list.itemSizeCache.get(typical.key)
    if (height !== undefined) rowHeight.learn(height, list)
  })

  // A row that has not been drawn has no element in the cache, so the callers below have to live
  // with undefined.
  const frameOf = (id: string | undefined) => (id === undefined ? undefined : list.elementsCache.get(id))
  useRowMoves({
    order: items,
    rows: virtualRows.map(({ key, start }) => {
      const id = String(key)
      return { id, start, isExpanded: isExpanded(id) }
    }),
    reducedMotion,
    elementOf(id) {
      // The cached element is the one the virtualizer measures. Moves are given the box inside it,
      // so they don't act on the measured element itself.
      const box = frameOf(id)?.firstElementChild
      return box instanceof HTMLElement ? box : undefined
    },
  })
  useScrollRequests({
    scrollToItemIndex,
    onScrollToItemSettled,
    followItemIndex,
    followRequestKey,
    onFollowItemSettled,
    rowCount: items.length,
    viewport,
    list,
    // Yields nothing for an index without an item or a row that is not mounted.
    rowElementAt: (index) => frameOf(items[index]?.id)?.querySelector<HTMLElement>('[role=row]'),
  })

  // Rows that stay as they are take the latest of these without being drawn again.
  const handlers = { toggleExpanded, toggleSelected, onWordClick, onPhoneticClick }
  const handlersRef = useRef(handlers)
  // Runs once the draw is committed, so the ref does not pick up callbacks from a draw that React
  // has thrown away. The ref object stays the same, and passing it down changes no prop of a row.
  useLayoutEffect(() => {
    handlersRef.current = handlers
  })

  // Has to stay below all the hooks, since React needs the same ones in the same order when the
  // list turns empty or fills again. In this case neither the note nor the footer is shown.
  if (items.length === 0) return <NoRows title={emptyText} />

  return (
    <ScrollView
      ref={attachViewport}
      gutter="overlay"
      height={fillHeight ? 'full' : 'auto'}
      className={mergeClassNames('flex flex-col', bodyHeightClassName)}
      viewportClassName={mergeClassNames(
        'min-h-0 focus-visible:outline-none',
        selectionBarScrollPaddingClass,
      )}
      contentClassName={selectionBarPaddingClass}
      tabIndex={-1}
      onKeyDown={longListKeys}
    >
      {/* biome-ignore lint/a11y/useSemanticElements: rows placed by their height can't stand in a real table. */}
      <div role="rowgroup" className="relative" style={{ height: list.getTotalSize() }}>
        {virtualRows.map(({ index, start }) => {
          const item = items[index]
          if (!item) return null
          const { id, row } = item
          const state = getRowState?.(row)
          // Without canOpenWord every word counts as known. If it says no, the word becomes plain
          // text and the phonetic loses its button, even when both callbacks are there.
          const isKnownWord = canOpenWord?.(row) ?? true
          // Needs a selection on the table and no objection from canSelect. Where there is a
          // selection but this row can't be ticked, emptyLeading takes the place of any
          // renderLeading, so the row keeps its leading cell. Its selected look then comes from
          // getRowState and not from selectedIds.
          const isSelectable = selectedIds !== undefined && (canSelect?.(id) ?? true)
          return (
            <WordTableRowFrame
              key={id}
              {...rowOptions}
              {...item}
              start={start}
              measure={list.measureElement}
              handlersRef={handlersRef}
              isLast={index === items.length - 1}
              isExpandable={canExpand(row)}
              isExpanded={isExpanded(id)}
              {...(selectedIds && !isSelectable && { renderLeading: emptyLeading })}
              isSelectable={isSelectable}
              isSelected={isSelectable ? selectedIds.has(id) : state?.selected === true}
              isActive={state?.active === true}
              isHighlighted={state?.highlighted === true}
              isDimmed={state?.dimmed === true}
              className={getRowClassName?.(row)}
              opensWord={isKnownWord && onWordClick !== undefined}
              playsPhonetic={isKnownWord && onPhoneticClick !== undefined}
            />
          )
        })}
      </div>
      {scrollContentNote}
      {footer}
    </ScrollView>
  )
}

/**
 * Keeps the roles of a row and a cell around the message, so that the table still holds a valid
 * structure when it has no words.
 */
function NoRows({ title }: { readonly title: string }) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: as the rows that will stand here.
    <div role="rowgroup" className="h-24">
      {/* biome-ignore lint/a11y/useSemanticElements: as the rows that will stand here. */}
      {/* biome-ignore lint/a11y/useFocusableInteractive: there is nothing to do with it. */}
      <div role="row" className="h-full">
        {/* biome-ignore lint/a11y/useSemanticElements: as the rows that will stand here. */}
        <div role="cell" className="flex h-full items-center justify-center">
          <Empty variant="compact" title={title} />
        </div>
      </div>
    </div>
  )
}
