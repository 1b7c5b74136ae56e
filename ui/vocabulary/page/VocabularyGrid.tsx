/*
 * Lays the entries out as tiles in the shared word collection. The ids that are active, flashing
 * or ticked become the state of each item, which comes back to the tile through renderTile
 * together with the callbacks. A single tick puts the whole grid into selecting, and a press on a
 * tile then means something else.
 */
import { useCallback } from 'react'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { selectionActiveProps } from '@/ui/kit/selection/selection-classes'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { WordCollection } from '@/ui/word/tiles/WordCollection'
import type { RenderWordItem } from '@/ui/word/tiles/WordCollectionEntry'
import { VocabularyGridTile } from './VocabularyGridTile'
import type { VocabularyEntriesProps } from './vocabulary-entries'

const idOf = ({ id }: VocabularyItem) => id

/** The entries as tiles. */
export function VocabularyGrid({
  entries,
  conceal,
  selectedIds,
  onToggleItem,
  onShowDetail,
  activeId,
  visibleColumns,
  flashItemId,
  onMarkKnown,
  onRemove,
  scrollToItemIndex,
  onScrollToItemSettled,
  followItemIndex,
  onFollowItemSettled,
  footer,
  viewportRef,
}: VocabularyEntriesProps) {
  useTableWidthFit({ fill: true })
  const isSelecting = selectedIds.size > 0
  // Depends on isSelecting and not on the ids: going from 0 ticks to 1 makes a new function, going
  // from 1 to 2 doesn't, since a tile learns of its own tick through its state. Whatever else a
  // tile is given has to be among the dependencies, or it would be drawn with an old value.
  const renderTile = useCallback<RenderWordItem<VocabularyItem>>(
    (entry, _index, state) => (
      <VocabularyGridTile
        entry={entry}
        state={state}
        concealed={conceal}
        visibleColumns={visibleColumns}
        togglesOnPress={isSelecting}
        onToggleItem={onToggleItem}
        onShowDetail={onShowDetail}
        onMarkKnown={onMarkKnown}
        onRemove={onRemove}
      />
    ),
    [conceal, visibleColumns, isSelecting, onToggleItem, onShowDetail, onMarkKnown, onRemove],
  )
  // The three states don't exclude each other: one entry can be active, flashing and ticked at
  // once.
  return (
    <div className="h-full px-4" {...selectionActiveProps(isSelecting)}>
      <WordCollection
        aria-label="生词网格"
        displayMode="grid"
        items={entries}
        itemKey={idOf}
        renderGridItem={renderTile}
        renderListItem={renderTile}
        getItemState={({ id }) => ({
          active: id === activeId,
          highlighted: id === flashItemId,
          selected: selectedIds.has(id),
        })}
        scrollToItemIndex={scrollToItemIndex}
        onScrollToItemSettled={onScrollToItemSettled}
        followItemIndex={followItemIndex}
        onFollowItemSettled={onFollowItemSettled}
        footer={footer}
        viewportRef={viewportRef}
      />
    </div>
  )
}
