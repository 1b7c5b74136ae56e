/*
 * Draws the search dialog around state it is handed: the query, the open flag and both columns
 * live in the search object, and this code itself keeps only refs. Typing goes out through
 * setSearchQuery and comes back as searchQuery; a blank query shows the recent views, any other
 * the words and roots side by side. Choosing a recent view writes its title into the query, which
 * turns the panel to results. Hooks on the panel and the columns move the highlight by arrow key,
 * hold it when rows come in, and bring it back once an opened result is closed.
 */
import { type RefObject, useRef } from 'react'
import { Command, CommandInput, CommandList, CommandPaletteDialog } from '@/ui/kit/command/command'
import { Empty } from '@/ui/kit/feedback/Empty'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { MarkupPopoverProvider } from '@/ui/roots/explorer/MarkupPopoverProvider'
import { noteChosenResult } from './chosen-result'
import { RecentSearchViews } from './RecentSearchViews'
import { SearchKeyboardHints } from './SearchKeyboardHints'
import { SearchResultSection } from './SearchResultSection'
import type { GlobalSearch } from './use-global-search'
import { useResultKeys, useReturnToRow, useSteadyHighlight } from './use-result-keys'

/**
 * Counted by maxLength in UTF-16 units, and it limits only what is typed: a query set through
 * setSearchQuery isn't cut.
 */
const LONGEST_QUERY = 100

interface GlobalSearchDialogProps {
  readonly search: GlobalSearch
  readonly onOpenChange: (open: boolean) => void
}

export function GlobalSearchDialog({ search, onOpenChange }: GlobalSearchDialogProps) {
  // Closing takes two calls: onOpenChange asks for it, and onOpenChangeComplete tells when the
  // transition has ended. Only then is the query cleared, so the results stay in place while the
  // dialog goes.
  return (
    <CommandPaletteDialog
      size="2xl"
      title="全局搜索"
      description="搜索单词、中文释义、词根词缀"
      open={search.isSearchOpen}
      onOpenChange={onOpenChange}
      onOpenChangeComplete={search.handleSearchOpenChangeComplete}
    >
      {/* What a result opens belongs to the dialog: a press there isn't one beside it. */}
      <MarkupPopoverProvider place={search.isSearchOpen}>
        <SearchPanel search={search} />
      </MarkupPopoverProvider>
    </CommandPaletteDialog>
  )
}

/**
 * One input serves recent views and results alike: a Chinese query begins as letters of an input method, and would
 * be lost if its first one brought another input.
 */
function SearchPanel({ search }: { readonly search: GlobalSearch }) {
  const { searchQuery, setSearchQuery, searchSections } = search
  const { words, rootFamilies } = searchSections
  // The same test as in useSettledQuery: spaces alone show the recent views, and settle to ''.
  const isBlank = searchQuery.trim() === ''
  // The hook runs at each render, as hooks must, but its handlers are attached only when there is
  // a query: the recent views are a single list, with no second column to go to.
  const resultKeys = useResultKeys()
  const panelRef = useRef<HTMLDivElement>(null)
  const inputRef = useRef<HTMLInputElement>(null)
  // Bound to the capture phase, so the highlighted row is noted before the row's own click handler
  // runs.
  const noteOpenedRow = useReturnToRow(panelRef, inputRef)
  return (
    <Command
      ref={panelRef}
      variant="embedded"
      inputValue={searchQuery}
      onInputValueChange={setSearchQuery}
      onClickCapture={noteOpenedRow}
      className="group/search"
      {...(!isBlank && resultKeys)}
    >
      <CommandInput
        ref={inputRef}
        surface="layered"
        aria-label="全局搜索关键词"
        placeholder="搜索单词、中文释义、词根词缀"
        aria-busy={words.isLoading || rootFamilies.isLoading}
        maxLength={LONGEST_QUERY}
        spellCheck={false}
        className="group-has-data-highlighted/search:group-data-[search-interaction=keyboard]/search:caret-transparent"
      />
      {isBlank ? (
        <RecentSearchViews onChoose={setSearchQuery} />
      ) : (
        <SearchResults search={search} inputRef={inputRef} />
      )}
      <SearchKeyboardHints hasColumns={!isBlank} />
    </Command>
  )
}

interface SearchResultsProps {
  readonly search: GlobalSearch
  readonly inputRef: RefObject<HTMLElement | null>
}

function SearchResults({ search, inputRef }: SearchResultsProps) {
  const { searchQuery: query, searchIntent: intent, searchSections } = search
  const { words, rootFamilies } = searchSections
  const columnsRef = useRef<HTMLDivElement>(null)
  // Only words are counted: they stand before the roots in the one list of options, so their
  // arrival is what shifts a highlighted root.
  useSteadyHighlight(columnsRef, words.items.length)
  // One message for the whole list needs both columns finished, empty and without failure. With 0
  // words and 2 roots this is false, and the column of words says for itself that it has none.
  const isEmpty = [words, rootFamilies].every(
    ({ items, isLoading, failure }) => items.length === 0 && !isLoading && failure === null,
  )
  const shared = {
    query,
    // The button that was pressed goes, and would take the focus with it.
    onRetry: () => inputRef.current?.focus(),
    // A row hands over only its result and rank; the query and intent are added here.
    onChoose: (result, rank) => noteChosenResult({ result, rank, query, intent }),
  } satisfies Partial<Parameters<typeof SearchResultSection>[0]>

  return (
    <CommandList aria-label="搜索结果" height="results">
      {isEmpty ? (
        <Empty
          fill
          icon={SearchIcon}
          title={`没有找到与「${query}」匹配的内容`}
          description="换一个拼写，或搜中文释义。"
        />
      ) : (
        <div ref={columnsRef} className="grid h-full grid-cols-2 divide-x">
          <SearchResultSection
            {...shared}
            heading="单词"
            label="单词搜索结果"
            emptyText="没有匹配的单词"
            column={words}
          />
          <SearchResultSection
            {...shared}
            heading="词根 / 词缀"
            label="词根 / 词缀搜索结果"
            emptyText="没有匹配的词根或词缀"
            column={rootFamilies}
          />
        </div>
      )}
    </CommandList>
  )
}
