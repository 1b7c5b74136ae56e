/*
 * Feeds a list of sample words into `WordTable`, passing on the state and refs its parent owns and
 * keeping none itself. The column widths arrive measured in `textWidths`, the ticked ids go in
 * through `selection`, and the table's changes come back through `replaceSelection`. Each word's
 * buttons are drawn by `actions.render`, which hands `edits` on to `SampleWordActions`.
 */
import { type RefObject, useMemo } from 'react'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import type { SelectionMode } from '@/ui/kit/selection/use-selection-mode'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'
import { WordTable } from '@/ui/word/table/WordTable'
import type { ListedWord } from './list.fixture'
import { SAMPLE_ACTION_SLOTS, SampleWordActions } from './SampleWordActions.fixture'
import type { WordEdits } from './use-sample-words.fixture'
import type { SampleColumnWidths } from './use-text-column-widths.fixture'

export interface SampleListViewProps {
  readonly words: readonly ListedWord[]
  readonly textWidths: SampleColumnWidths
  readonly info: InfoColumnsView
  readonly selection: SelectionMode<ListedWord>
  readonly edits: WordEdits
  readonly concealed: boolean
  /** The page's padding, which the table's width leaves room for. */
  readonly insetRef: RefObject<HTMLElement | null>
  readonly viewportRef: RefObject<HTMLDivElement | null>
}

export function SampleWordTable({
  words,
  textWidths,
  info,
  selection,
  edits,
  concealed,
  insetRef,
  viewportRef,
}: SampleListViewProps) {
  // Keeps one `actions` object until `edits` changes, so a new selection or a toggled `concealed`
  // doesn't hand the table a new `render`.
  const actions = useMemo(
    () => ({
      slots: SAMPLE_ACTION_SLOTS,
      render: (word: ListedWord) => <SampleWordActions word={word} edits={edits} />,
    }),
    [edits],
  )
  // `useTableWidthFit` is a hook called inside the JSX, so no early return may come before this
  // one.
  return (
    <WordTable
      label="单词列表"
      rows={words}
      selection={{ selectedIds: selection.selectedIds, onSelectedIdsChange: selection.replaceSelection }}
      selectAllLabel="全选单词"
      selectAllShortcut="list.selectAll"
      {...textWidths}
      showPhonetic={info.showPhonetic}
      showDefinition={info.showDefinition}
      infoColumns={info.infoColumns}
      actions={actions}
      conceal={concealed}
      fillHeight
      viewportRef={viewportRef}
      {...useTableWidthFit({ fill: false, insetRef })}
    />
  )
}
