/*
 * Shows the words left by a filter in a `WordTable`, with the spelling and phonetic columns sized
 * from the unfiltered list. `words` goes only into the measuring and `shown` only into the rows.
 * The ticked ids, the edits and both refs belong to the parent; ticks travel back to it through
 * `replaceSelection`.
 */
import { type RefObject, useMemo } from 'react'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import type { SelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'
import { WordTable } from '@/ui/word/table/WordTable'
import { SAMPLE_ACTION_SLOTS, SampleWordActions } from './SampleWordActions'
import type { ListedWord } from './sample-list'
import type { WordEdits } from './use-sample-words'

export interface SampleListViewProps {
  /** All words, whose longest one gives a column its width. */
  readonly words: readonly ListedWord[]
  /** Those that the learner has not filtered out. */
  readonly shown: readonly ListedWord[]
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
  shown,
  info,
  selection,
  edits,
  concealed,
  insetRef,
  viewportRef,
}: SampleListViewProps) {
  const rootFontSizePx = useRootFontSize()
  // Depends on `words` and not on `shown`, so filtering neither measures again nor shifts the
  // columns. With 300 words of which 5 are shown, the widths still come from all 300. A new root
  // font size measures anew, and so does a new `words` array, even one with the same content, so
  // the parent should keep its identity.
  const widths = useMemo(() => {
    const spellings = words.map(({ word }) => ({ text: word }))
    const phonetics = words.map(({ phonetic }) => ({ text: phonetic }))
    return {
      wordColumnWidth: measureTextColumnWidth('单词', spellings, rootFontSizePx),
      phoneticColumnWidth: measureTextColumnWidth('音标', phonetics, rootFontSizePx, 400),
    }
  }, [words, rootFontSizePx])
  // `render` closes over `edits`, which must therefore stay in the dependencies, or the buttons
  // would go on calling old edits.
  const actions = useMemo(
    () => ({
      slots: SAMPLE_ACTION_SLOTS,
      render: (word: ListedWord) => <SampleWordActions word={word} edits={edits} />,
    }),
    [edits],
  )
  return (
    <WordTable
      label="单词列表"
      rows={shown}
      selection={{ selectedIds: selection.selectedIds, onSelectedIdsChange: selection.replaceSelection }}
      selectAllLabel="全选单词"
      selectAllShortcut="list.selectAll"
      {...widths}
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
