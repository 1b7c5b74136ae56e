import { useMemo } from 'react'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { DEFAULT_VOCABULARY_SORT, type VocabularySort } from '@/ui/vocabulary/notebook/vocabulary-sort'
import { measurePhoneticColumnWidth, measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import { isInfoColumn } from '@/ui/word/columns/list-columns'
import { useGrowOnlyWidth } from '@/ui/word/columns/use-grow-only-width'
import { useTableInfoColumns } from '@/ui/word/columns/use-info-columns'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { WordTable } from '@/ui/word/table/WordTable'
import type { WordTableSort, WordTableSortColumn } from '@/ui/word/table/word-table'
import { VOCABULARY_ACTION_SLOTS, VocabularyRowActions } from './VocabularyRowActions'
import type { VocabularyEntriesProps } from './vocabulary-entries'
import { toVocabularyTableRow, type VocabularyTableRow } from './vocabulary-entry'

export const VOCABULARY_WORD_HEADER = '词条'
const headerLabels = { word: VOCABULARY_WORD_HEADER }
const sortableColumnIds: readonly WordTableSortColumn[] = ['word']
const rowClassName = () => 'vocabulary-word-tile'
const factsOfRow = ({ facts }: VocabularyTableRow) => facts
const typeLabelOf = ({ entry: { affix_type } }: VocabularyTableRow) =>
  affix_type && <RootTypeLabel rootType={affix_type} />

/** The entries as rows. */
export function VocabularyTable({
  entries,
  conceal,
  selectedIds,
  onSelectedIdsChange,
  onShowDetail,
  activeId,
  visibleColumns,
  sort,
  onSortChange,
  flashItemId,
  onMarkKnown,
  onRemove,
  onToggleItem: _,
  ...rest
}: VocabularyEntriesProps) {
  const rows = useMemo(() => entries.map(toVocabularyTableRow), [entries])
  const infoColumns = useTableInfoColumns(
    useMemo(() => visibleColumns.filter(isInfoColumn), [visibleColumns]),
    useMemo(() => rows.map(factsOfRow), [rows]),
    factsOfRow,
  )
  const actions = useMemo(
    () => ({
      slots: VOCABULARY_ACTION_SLOTS,
      render: ({ entry }: VocabularyTableRow) => (
        <VocabularyRowActions entry={entry} onMarkKnown={onMarkKnown} onRemove={onRemove} />
      ),
    }),
    [onMarkKnown, onRemove],
  )
  return (
    <WordTable
      {...rest}
      label="生词本"
      rows={rows}
      fillHeight
      manualSorting
      sortableColumnIds={sortableColumnIds}
      headerLabels={headerLabels}
      sort={tableSortOf(sort)}
      onSortChange={(chosen) => onSortChange(vocabularySortOf(chosen))}
      {...useTextWidths(rows)}
      showPhonetic={visibleColumns.includes('phonetic')}
      showDefinition={visibleColumns.includes('definition')}
      infoColumns={infoColumns}
      conceal={conceal}
      renderWordSuffix={typeLabelOf}
      actions={actions}
      selection={{ selectedIds, onSelectedIdsChange }}
      selectAllShortcut="list.selectAll"
      getRowClassName={rowClassName}
      getRowState={({ id }) => ({ active: id === activeId, highlighted: id === flashItemId })}
      onWordClick={({ entry }) => onShowDetail(entry)}
      {...useTableWidthFit({ fill: false })}
    />
  )
}

function tableSortOf({ basis, direction }: VocabularySort): WordTableSort | null {
  if (basis !== 'spelling') return null
  return { columnId: 'word', direction: direction === 'ASC' ? 'asc' : 'desc' }
}

function vocabularySortOf(chosen: WordTableSort | null): VocabularySort {
  if (chosen?.columnId !== 'word') return DEFAULT_VOCABULARY_SORT
  return { basis: 'spelling', direction: chosen.direction === 'asc' ? 'ASC' : 'DESC' }
}

function useTextWidths(rows: readonly VocabularyTableRow[]) {
  const rootFontSizePx = useRootFontSize()
  const needed = useMemo(() => {
    const words = rows.map(({ word, entry }) => ({
      text: word,
      hasTypeLabel: entry.affix_type !== undefined,
    }))
    const phonetics = rows.flatMap(({ phonetic }) => phonetic || [])
    return {
      word: measureTextColumnWidth(VOCABULARY_WORD_HEADER, words, rootFontSizePx),
      phonetic: measurePhoneticColumnWidth(phonetics, rootFontSizePx),
    }
  }, [rows, rootFontSizePx])
  return {
    wordColumnWidth: useGrowOnlyWidth(needed.word, rootFontSizePx),
    phoneticColumnWidth: useGrowOnlyWidth(needed.phonetic, rootFontSizePx),
  }
}
