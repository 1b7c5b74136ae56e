/*
 * Puts a complete list page together from sample words: the words pass through search and filters,
 * and the result feeds the selection and either the table or the grid. All state is held here or
 * in the hooks called here, so changing the view keeps the filters, the ticks and the columns.
 * Edits from a row or from the action bar change the words, and the filtered result follows from
 * them.
 */
import { useMemo, useRef } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { booleanParser, oneOfParser, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import { Empty } from '@/ui/kit/feedback/Empty'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import { CheckIcon, ListBulletsIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { localFilterExecution } from '@/ui/kit/lists/local-filters'
import { useListViewState } from '@/ui/kit/lists/use-list-view-state'
import { SelectionActionBar } from '@/ui/kit/selection/SelectionActionBar'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { SelectionBarButton } from '@/ui/kit/selection/SelectionBarButton'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { type ListColumnPage, parseListColumns } from '@/ui/word/columns/list-columns'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import { sampleFilters } from './filters.fixture'
import type { ListedWord } from './list.fixture'
import { SampleListToolbar } from './SampleListToolbar.fixture'
import { SampleWordGrid } from './SampleWordGrid.fixture'
import { type SampleListViewProps, SampleWordTable } from './SampleWordTable.fixture'
import { useSampleWords } from './use-sample-words.fixture'
import { useTextColumnWidths } from './use-text-column-widths.fixture'
import { matchesWordQuery } from './word-query'

/**
 * View, concealing, columns and filters are all kept under this one scope, so a second page needs
 * a scope of its own to have separate settings.
 */
const SCOPE = 'sample-list'

/**
 * The defaults are a subset of what is available; marks, source day and frequency start out
 * hidden.
 */
const columnPage: ListColumnPage = {
  scope: SCOPE,
  available: ['phonetic', 'definition', 'marks', 'sourceDay', 'missCount', 'frequency', 'status'],
  defaults: ['phonetic', 'definition', 'missCount', 'status'],
}

const parseView = oneOfParser(['list', 'grid'] as const)
const idOf = ({ id }: ListedWord) => id

/**
 * Renames the fields to what the query matcher expects: the word is the spelling, the phonetic the
 * pronunciation.
 */
function searchMatch({ word, definition, phonetic }: ListedWord, searchText: string): boolean {
  return matchesWordQuery({ spelling: word, definition, pronunciation: phonetic }, searchText)
}

/** A whole list as a page of the application has it, to filter, arrange and tick. */
export function SampleWordList({ length }: { readonly length: number }) {
  const { words, ids, factsOf, edits } = useSampleWords(length)
  const [view, setView] = useListViewStateValue(SCOPE, 'display_mode', 'list', parseView)
  const [concealed, setConcealed] = useListViewStateValue(SCOPE, 'conceal', false, booleanParser)
  const columns = useColumnPreferences(columnPage)
  const info = useInfoColumns({ visible: columns.visible, ids, factsOf })
  // The filter dimensions are built once, while the execution is built anew whenever the words
  // change, so that a word just marked or removed is filtered by its new state.
  const list = useListViewState({
    scope: SCOPE,
    dimensions: useMemo(sampleFilters, []),
    execution: useMemo(() => localFilterExecution(words, { searchMatch }), [words]),
    // Columns that can't be parsed reveal nothing, rather than passing a missing value on.
    onRevealColumns: (revealed) => columns.reveal(parseListColumns(revealed) ?? []),
  })
  // The selection works on the filtered result, not on all the words.
  const selection = useSelectionMode(list.result, idOf)
  const { selectedIds, clearSelection, replaceSelection } = selection
  // Bound only while something is ticked, so that the key stays free for others at other times.
  useKeyBindings({
    enabled: selectedIds.size > 0,
    bindings: useMemo(() => [bindingFromCatalog('browse.clear', clearSelection)], [clearSelection]),
  })
  // Takes the rows that passed the filters and replaces the selection with them: with 3 of 50
  // words showing, exactly those 3 are ticked. The binding is rebuilt with each new result, or it
  // would tick the rows of an earlier one.
  useKeyBindings({
    enabled: true,
    bindings: useMemo(
      () => [bindingFromCatalog('list.selectAll', () => replaceSelection(list.result.map(idOf)))],
      [list.result, replaceSelection],
    ),
  })

  // Covers a result emptied by search or filters and offers to clear them. Where this gives
  // nothing, the message for a list without words is shown below.
  const empty = narrowedEmptyState({
    hasActiveFilters: list.hasActiveFilters,
    clearFilters: list.clearFilters,
    search: { query: list.deferredSearchQuery, clear: () => list.setSearchQuery('') },
    noun: '单词',
  })
  const insetRef = useRef<HTMLDivElement>(null)
  const viewportRef = useRef<HTMLDivElement>(null)
  // One set of props serves both views. The text widths come from all words and not from the
  // result, so typing a query doesn't change the column widths.
  const viewProps: SampleListViewProps = {
    words: list.result,
    textWidths: useTextColumnWidths(words),
    info,
    selection,
    edits,
    concealed,
    insetRef,
    viewportRef,
  }
  // The two are different components, so React mounts the other one afresh on a switch; whatever
  // has to survive it belongs up here.
  const View = view === 'list' ? SampleWordTable : SampleWordGrid
  // When the action bar gives the focus back, it goes to the viewport without scrolling, so the
  // learner's place is kept. The call is optional because the ref may be empty, as when no view is
  // mounted. The bar's capacity counts all words, including those filtered out.
  return (
    <div ref={insetRef} className="flex h-full flex-col gap-3 px-inset-page">
      <SampleListToolbar
        list={list}
        columns={columns}
        view={view}
        onViewChange={setView}
        concealed={concealed}
        onConcealedChange={setConcealed}
      />
      <SelectionActionBarScope
        className="min-h-0 flex-1"
        onReturnFocus={() => viewportRef.current?.focus({ preventScroll: true })}
        bar={
          <SelectionActionBar
            label="已选单词操作"
            selectedCount={selectedIds.size}
            selectionCapacity={words.length}
            onClear={clearSelection}
            clearShortcut="browse.clear"
          >
            <SelectionBarButton onClick={() => edits.markKnown(selectedIds)}>
              <CheckIcon />
              标记为认识
            </SelectionBarButton>
            <SelectionBarButton tone="destructive" onClick={() => edits.remove(selectedIds)}>
              <TrashIcon />
              移除
            </SelectionBarButton>
          </SelectionActionBar>
        }
      >
        {list.result.length > 0 ? (
          <View {...viewProps} />
        ) : (
          <Empty fill {...(empty ?? { icon: ListBulletsIcon, title: '还没有单词' })} />
        )}
      </SelectionActionBarScope>
    </div>
  )
}
