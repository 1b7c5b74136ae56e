/*
 * Chooses how a collection of words is drawn and supplies what either way of drawing needs. The
 * probes and the scroller feed `useCollectionMeasures`, whose measures, together with the number
 * of items, decide the form: measuring, plain or virtual. Both drawing components receive the same
 * `entries`, which turn an index into a key or a finished `WordCollectionEntry`, so they know
 * nothing of the item type.
 */
import { type ReactNode, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react'
import {
  selectionBarAnchorProps,
  selectionBarPaddingClass,
  selectionBarScrollPaddingClass,
} from '@/ui/kit/selection/selection-classes'
import { longListKeys } from '@/ui/kit/surfaces/long-list-keys'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { CollectionProbes } from './CollectionProbes'
import { collectionForm, type WordDisplayMode } from './collection-form'
import { PlainWordEntries } from './PlainWordEntries'
import { useCollectionMeasures } from './use-collection-measures'
import type { ScrollRequests } from './use-scroll-to-entry'
import { VirtualWordEntries } from './VirtualWordEntries'
import { type RenderWordItem, WordCollectionEntry, type WordItemState } from './WordCollectionEntry'
import { wordWallCellClass } from './word-wall'

export interface WordCollectionProps<Item> extends ScrollRequests {
  readonly displayMode: WordDisplayMode
  readonly items: readonly Item[]
  /**
   * Has to be unique within `items`, since it becomes the React key and part of the virtual row's
   * key.
   */
  readonly itemKey: (item: Item) => string
  readonly renderListItem: RenderWordItem<Item>
  readonly renderGridItem: RenderWordItem<Item>
  /**
   * May leave out flags or return undefined; what is missing counts as false. A new function here
   * rebuilds `entries`, which is how a changed state reaches the tiles, so it should change only
   * when some state does.
   */
  readonly getItemState?: ((item: Item) => Partial<WordItemState> | undefined) | undefined
  /** Draws all items, however many there are. */
  readonly allowUnvirtualizedFallback?: boolean
  readonly footer?: ReactNode
  readonly className?: string
  readonly viewportClassName?: string
  readonly viewportRef?: Ref<HTMLDivElement>
  readonly viewportTestId?: string
  readonly 'aria-label'?: string
}

/** A scrolling list of words, or a wall of tiles. */
export function WordCollection<Item>({
  displayMode,
  items,
  itemKey,
  renderListItem,
  renderGridItem,
  getItemState,
  allowUnvirtualizedFallback = false,
  footer,
  className,
  viewportClassName,
  viewportRef,
  viewportTestId,
  'aria-label': label,
  ...scrollRequests
}: WordCollectionProps<Item>) {
  const scrollerRef = useRef<HTMLDivElement>(null)
  // The component needs the scroller for itself and the caller may want it too, so the same
  // element is passed on to `viewportRef`.
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(
    viewportRef,
    () => scrollerRef.current,
    [],
  )
  const { viewport, measures, gridProbeRef, listProbeRef } = useCollectionMeasures(scrollerRef)
  const isGrid = displayMode === 'grid'
  const render = isGrid ? renderGridItem : renderListItem
  // Kept apart from `entries` so that a change of state leaves it as it was, and the virtualizer's
  // row keys with it.
  const keyOf = useCallback(
    (index: number) => {
      // An index past the end gets its own number as key, so `itemKey` is never called without an
      // item.
      const item = items[index]
      return item === undefined ? String(index) : itemKey(item)
    },
    [items, itemKey],
  )
  const entries = useMemo(
    () => ({
      count: items.length,
      keyOf,
      // Returns false for an index without an item, which React draws as nothing.
      draw: (index: number) => {
        const item = items[index]
        return (
          item !== undefined && (
            <WordCollectionEntry
              key={keyOf(index)}
              itemKey={keyOf(index)}
              item={item}
              index={index}
              entryCount={items.length}
              state={getItemState?.(item)}
              render={render}
              className={isGrid ? wordWallCellClass : undefined}
            />
          )
        )
      },
    }),
    [items, keyOf, getItemState, render, isGrid],
  )
  // The fallback wins before any measure is looked at. While the form is `measuring`, only the
  // probes are drawn: no words and no footer. The probes stay in every form, outside the choice
  // between them.
  const form = allowUnvirtualizedFallback ? 'plain' : collectionForm(items.length, measures)
  // Nothing can be scrolled to in a hidden list.
  const list = {
    ...(measures.hasWidth && scrollRequests),
    entries,
    columnCount: isGrid ? measures.columnCount : null,
  }

  return (
    <ScrollView
      {...selectionBarAnchorProps}
      ref={scrollerRef}
      role={label === undefined ? undefined : 'region'}
      aria-label={label}
      height="full"
      gutter="overlay"
      className={className}
      viewportClassName={mergeClassNames(selectionBarScrollPaddingClass, viewportClassName)}
      viewportTestId={viewportTestId}
      contentClassName={selectionBarPaddingClass}
      onKeyDown={longListKeys}
    >
      <div
        aria-busy={form === 'measuring' || undefined}
        data-virtual-measuring={form === 'measuring' ? '' : undefined}
        data-virtualized={form === 'virtual' ? '' : undefined}
        className="relative"
      >
        <CollectionProbes gridRef={gridProbeRef} listRef={listProbeRef} />
        {form === 'plain' && <PlainWordEntries {...list} />}
        {form === 'virtual' && (
          <VirtualWordEntries
            {...list}
            rowEstimate={isGrid ? measures.gridRowEstimate : measures.listRowEstimate}
            scrollMargin={measures.scrollMargin}
            viewport={viewport}
          />
        )}
      </div>
      {form !== 'measuring' && footer}
    </ScrollView>
  )
}
