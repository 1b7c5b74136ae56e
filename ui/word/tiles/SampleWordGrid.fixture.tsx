/*
 * Shows the sample words as a grid of tiles that can be ticked, with the same props as the table
 * view except for the text widths, which tiles don't need. The selection comes from the owner: the
 * collection turns it into a state for each word, the tile draws that state, and a click on the
 * tile or its checkbox goes back through the selection's toggle.
 */
import { useCallback } from 'react'
import { ListCheckbox } from '@/ui/kit/fields/ListCheckbox'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import {
  selectionActiveProps,
  selectionRevealHostClass,
  wordTileSelectionSlotClass,
} from '@/ui/kit/selection/selection-classes'
import { concealProps } from '@/ui/word/columns/conceal'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import type { ListedWord } from './list.fixture'
import { SampleWordActions } from './SampleWordActions.fixture'
import type { SampleListViewProps } from './SampleWordTable.fixture'
import { WordCollection } from './WordCollection'
import type { RenderWordItem } from './WordCollectionEntry'
import { WordTile } from './WordTile'
import { WordTilePaper, WordTilePrimaryButton, WordTileShell } from './word-tile-surface'

/**
 * Defined once outside the component, so the collection gets the same function on every render.
 */
const idOf = ({ id }: ListedWord) => id

export function SampleWordGrid({
  words,
  info,
  selection,
  edits,
  concealed,
  viewportRef,
}: Omit<SampleListViewProps, 'textWidths'>) {
  const { selectedIds, toggleItem } = selection
  useTableWidthFit({ fill: true })
  // The tile learns from its state argument whether it is ticked and doesn't read the set of ids.
  // So a new selection alone is no reason for a new render function; new info, edits or concealing
  // are.
  const renderTile = useCallback<RenderWordItem<ListedWord>>(
    (word, _index, { selected }) => (
      <WordTileShell
        className={selectionRevealHostClass}
        data-selected={selected || undefined}
        {...concealProps(concealed)}
      >
        <WordTilePrimaryButton
          aria-label={`${selected ? '取消选择' : '选择'}「${word.word}」整张卡`}
          onClick={() => toggleItem(word.id, !selected)}
        />
        <WordTilePaper>
          <WordTile
            variant="grid"
            spelling={word.word}
            definition={info.showDefinition ? word.definition : null}
            phonetic={info.showPhonetic && <PhoneticLabel value={word.phonetic} />}
            statusRow={info.gridBand(word.id, <SampleWordActions word={word} edits={edits} />)}
          />
        </WordTilePaper>
        <SelectionReveal className={wordTileSelectionSlotClass}>
          <ListCheckbox
            aria-label={`选择 ${word.word}`}
            checked={selected}
            onCheckedChange={(checked) => toggleItem(word.id, checked)}
          />
        </SelectionReveal>
      </WordTileShell>
    ),
    [info, edits, concealed, toggleItem],
  )
  // The wrapper is marked as soon as one word is ticked, for all tiles together. Only the function
  // that gives an item's state depends on the set of ids and changes with every new selection. The
  // display mode is fixed to the grid, and the list renderer is given the same tile.
  return (
    <div className="h-full" {...selectionActiveProps(selectedIds.size > 0)}>
      <WordCollection
        aria-label="单词网格"
        displayMode="grid"
        items={words}
        itemKey={idOf}
        renderGridItem={renderTile}
        renderListItem={renderTile}
        getItemState={useCallback(
          (word: ListedWord) => ({ selected: selectedIds.has(word.id) }),
          [selectedIds],
        )}
        viewportRef={viewportRef}
      />
    </div>
  )
}
