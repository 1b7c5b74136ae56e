/*
 * Draws preview words as a grid of tiles, adding selection, highlighting and follow scrolling when
 * the parent supplies them. Each tile is built in `renderTile`, which also decides whether the
 * word's text has to be fetched through `WordBody` first. The selected ids belong to the parent: a
 * toggle sends it a whole new set, and the tiles change when that set comes back through
 * `interaction`.
 */
import { useCallback } from 'react'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { selectionActiveProps } from '@/ui/kit/selection/selection-classes'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { WordCollection } from '@/ui/word/tiles/WordCollection'
import type { RenderWordItem } from '@/ui/word/tiles/WordCollectionEntry'
import { PreviewWordTile } from './PreviewWordTile'
import { lacksBody, type PreviewWord } from './preview-word'
import type { PreviewWordViewProps } from './preview-word-view'
import { WordBody } from './WordBody'

const idOf = ({ id }: PreviewWord) => id
/**
 * One shared empty set, because `selectedIds` is a dependency of `renderTile`: a new set on each
 * render would rebuild the callback every time nothing can be selected.
 */
const nothingSelected: ReadonlySet<string> = new Set()

/** The words of a preview as tiles. */
export function PreviewWordGrid({
  words,
  info,
  concealed,
  located,
  bodyFetch,
  interaction,
  canSelect,
}: PreviewWordViewProps) {
  useTableWidthFit({ fill: true })
  const openPopover = useOpenMarkupPopover()
  const bookId = bodyFetch?.bookId
  const activeId = interaction?.activeWordId
  const selectedIds = interaction?.selection.selectedIds ?? nothingSelected
  const isSelecting = selectedIds.size > 0
  const changeSelection = interaction?.selection.onSelectedIdsChange
  const followed = interaction?.followRequest

  const renderTile = useCallback<RenderWordItem<PreviewWord>>(
    (word, _index, state) => {
      // Ends up as a function only if the parent takes selection changes and `canSelect` accepts
      // the word; without `canSelect` every word qualifies. Otherwise it is `undefined` or
      // `false`, which the tile takes as no toggle.
      const toggle =
        changeSelection &&
        (canSelect?.(word.id) ?? true) &&
        (() => {
          // Works on a copy, as the current set belongs to the parent. `delete` returns false for
          // an id that was absent, and only then is it added: from {a, b}, toggling b gives {a},
          // and toggling c gives {a, b, c}.
          const next = new Set(selectedIds)
          if (!next.delete(word.id)) next.add(word.id)
          changeSelection(next)
        })
      const tile = {
        word,
        info,
        state,
        concealed,
        toggle,
        togglesOnPress: isSelecting,
        onOpen: (element: HTMLElement) =>
          openPopover({ identifier: word.spelling, targetType: 'word', targetId: word.id }, element),
      }
      // Without a book id there is nothing to fetch from, so the tile falls back to what the word
      // itself carries, even if it lacks a body.
      if (bookId === undefined || !lacksBody(word)) return <PreviewWordTile {...tile} />
      return (
        <WordBody word={word} bookId={bookId}>
          {(body) => <PreviewWordTile {...tile} body={body} />}
        </WordBody>
      )
    },
    [info, concealed, changeSelection, canSelect, selectedIds, isSelecting, openPopover, bookId],
  )
  return (
    <div className="h-full" {...selectionActiveProps(isSelecting)}>
      <WordCollection
        aria-label="预览单词"
        viewportTestId="day-preview-word-scrollport"
        displayMode="grid"
        items={words}
        itemKey={idOf}
        renderGridItem={renderTile}
        renderListItem={renderTile}
        getItemState={({ id }) => ({
          active: id === activeId,
          highlighted: id === located.highlighted,
          selected: selectedIds.has(id),
        })}
        scrollToItemIndex={located.scrollToIndex}
        onScrollToItemSettled={located.onScrolled}
        followItemIndex={followed ? words.findIndex(({ id }) => id === followed.wordId) : null}
        onFollowItemSettled={interaction && (() => interaction.onFollowSettled())}
      />
    </div>
  )
}
