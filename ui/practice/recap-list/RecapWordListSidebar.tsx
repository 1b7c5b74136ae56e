/*
 * Joins the toolbar, the count row, the word list and the judging footer into one sidebar. The
 * words pass through the filter hook first, and what comes out feeds the counts, the selection,
 * the list and the report to the parent. Columns, filters, selection and rows are each kept by a
 * hook here and handed down, so the parts below share one state. The selected word stays with the
 * parent, while ticked words belong to the selection.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Empty } from '@/ui/kit/feedback/Empty'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import { FilterIcon } from '@/ui/kit/icons/icons'
import { parseListColumns } from '@/ui/word/columns/list-columns'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { RecapCountRow } from './RecapCountRow'
import { RecapJudgeFooter } from './RecapJudgeFooter'
import { RecapListToolbar } from './RecapListToolbar'
import { RecapWordList } from './RecapWordList'
import { recapColumns } from './recap-word-list-view'
import { useRecapListKeys } from './use-recap-list-keys'
import { useRecapRows } from './use-recap-rows'
import { useRecapSelection } from './use-recap-selection'
import { useRecapWordFilters } from './use-recap-word-filters'

export interface RecapWordListSidebarProps {
  /** After the word count. */
  readonly heading?: string | undefined
  /**
   * The full list, before search and filters.
   */
  readonly words: readonly RecapWord[]
  readonly mode?: Side
  readonly selectedWordId?: string | undefined
  /**
   * Choosing a word only reports it; the highlight moves when the parent passes a new
   * selectedWordId.
   */
  readonly onSelectWord: (word: RecapWord) => void
  /** Of words without a book of their own. */
  readonly fallbackBookId?: string | undefined
  readonly disabled?: boolean
  /** Without it no words can be ticked. */
  readonly onJudgeSelected?: ((words: readonly RecapWord[]) => void) | undefined
  /** Any change of it ends the selection mode. */
  readonly selectionResetSignal?: number
  readonly onSelectionModeChange?: ((selecting: boolean) => void) | undefined
  /** Is told the words as filtered and sorted. */
  readonly onVisibleWordsChange?: ((words: readonly RecapWord[]) => void) | undefined
}

/** The words to look back on: one is shown beside the list, and several can be ticked to be judged. */
export function RecapWordListSidebar({
  heading,
  words,
  mode = 'study',
  selectedWordId,
  onSelectWord,
  fallbackBookId,
  disabled = false,
  onJudgeSelected,
  selectionResetSignal = 0,
  onSelectionModeChange,
  onVisibleWordsChange,
}: RecapWordListSidebarProps) {
  // Has to come before the filters, whose callback reveals columns through it.
  const columns = useColumnPreferences(recapColumns)
  // The filter hook can ask for columns to be shown. What it names is parsed first, and a value
  // that doesn't parse reveals none.
  const list = useRecapWordFilters(words, mode, (revealed) =>
    columns.reveal(parseListColumns(revealed) ?? []),
  )
  const { filteredWords, deferredSearchQuery, setSearchQuery, hasActiveFilters, clearFilters } = list
  // Works on the filtered words, so select-all means the current result: with 8 of 50 words left
  // by the filter, it is about those 8. Ticking needs both a judge callback and an enabled list.
  const selection = useRecapSelection({
    words: filteredWords,
    isAvailable: onJudgeSelected !== undefined && !disabled,
    resetSignal: selectionResetSignal,
    onJudge: onJudgeSelected,
    onModeChange: onSelectionModeChange,
  })
  // Shared by the toolbar, which attaches it to the search field, and by the keyboard handling.
  const searchRef = useRef<HTMLInputElement>(null)
  useRecapListKeys(searchRef, selection)

  // An effect event calls the newest callback without being a dependency. A parent that passes a
  // new function on each render is therefore not told the same words again, which could otherwise
  // loop if it stores them.
  const tellVisibleWords = useEffectEvent(() => onVisibleWordsChange?.(filteredWords))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the words are what there is to tell
  useLayoutEffect(() => tellVisibleWords(), [filteredWords])

  // Takes the unfiltered words, unlike the selection and the list. The search text is the deferred
  // one, so typing stays responsive while the rows catch up.
  const rows = useRecapRows({
    words,
    mode,
    selection,
    fallbackBookId,
    visibleColumns: columns.visible,
    onChoose: onSelectWord,
    isDisabled: disabled,
    searchQuery: deferredSearchQuery,
  })
  // Uses the same deferred search text as the rows, so the empty state doesn't speak of a query
  // that the list hasn't got to yet.
  const narrowed = narrowedEmptyState({
    hasActiveFilters,
    clearFilters,
    search: { query: deferredSearchQuery, clear: () => setSearchQuery('') },
  })
  // When this gives nothing to explain the empty list, the plain message about filters takes its
  // place. The footer is there only in selection mode, and takes its height from the list above.
  return (
    <aside aria-label="单词列表侧边栏" className="workspace-panel flex h-full flex-col">
      <div className="flex shrink-0 flex-col gap-1 p-2">
        <RecapListToolbar list={list} columns={columns} searchRef={searchRef} />
        <RecapCountRow wordCount={filteredWords.length} heading={heading} selection={selection} />
        <span role="status" className="sr-only">
          共 {formatCount(filteredWords.length)} 个词
        </span>
      </div>
      <div className="min-h-0 flex-1">
        {filteredWords.length > 0 ? (
          <RecapWordList
            words={filteredWords}
            rows={rows}
            selectedWordId={selectedWordId}
            tickedIds={selection.selectedIds}
          />
        ) : (
          <Empty fill {...(narrowed ?? { icon: FilterIcon, title: '没有符合筛选条件的词' })} />
        )}
      </div>
      {selection.isSelecting && (
        <RecapJudgeFooter tickedCount={selection.selectedIds.size} onJudge={selection.judge} />
      )}
    </aside>
  )
}
