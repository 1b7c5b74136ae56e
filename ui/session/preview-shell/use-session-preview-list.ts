/*
 * Joins the filters and column choices of one preview page, both kept under the scope of its host.
 * The words go through the filters to become `visibleWords`, while `display` tells the list which
 * columns to draw and `controls` gives the toolbar what it changes. Filters and facts can both
 * cause columns to be revealed, so the column preferences are set up before either.
 */
import { useMemo } from 'react'
import type { ListFilterDimension, ListViewState } from '@/ui/kit/lists/list-filters'
import { localFilterExecution } from '@/ui/kit/lists/local-filters'
import { useListViewState } from '@/ui/kit/lists/use-list-view-state'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { type ListColumnId, type ListColumnPage, parseListColumns } from '@/ui/word/columns/list-columns'
import {
  type ColumnPreferences,
  useColumnPreferences,
  useRevealColumnsForFacts,
} from '@/ui/word/columns/use-column-preferences'
import { type PreviewHost, sessionPreviewScope } from './preview-view-state'
import type { PreviewWord } from './preview-word'

interface SessionPreviewListInput<Word extends PreviewWord> {
  readonly host: PreviewHost
  readonly words: readonly Word[]
  /** Keep the same list of them between renders, as well as the columns and `factsOf`. */
  readonly dimensions?: readonly ListFilterDimension<Word>[]
  readonly columns: Pick<ListColumnPage, 'available' | 'defaults'>
  readonly factsOf: FactsOf
}

/** What is shown of each word. */
export interface PreviewListDisplay {
  readonly visible: readonly ListColumnId[]
  readonly factsOf: FactsOf
}

/** What the toolbar over the list changes. */
export interface PreviewListControls {
  readonly host: PreviewHost
  readonly filters: Pick<ListViewState<unknown>, 'dimensions' | 'activeCount' | 'clearFilters'>
  readonly columns: ColumnPreferences
}

/**
 * One shared list, because a default written as `[]` in the parameters would be a new one on each
 * render.
 */
const noDimensions: readonly ListFilterDimension<PreviewWord>[] = []

/** The words of a preview as the learner has them filtered, and the columns that the learner wants to see. */
export function useSessionPreviewList<Word extends PreviewWord>({
  host,
  words,
  dimensions = noDimensions,
  columns: { available, defaults },
  factsOf,
}: SessionPreviewListInput<Word>) {
  const scope = sessionPreviewScope(host)
  // Built from the parts of `columns`, so a caller may pass a new object around the same
  // `available` and `defaults` without changing the page.
  const page = useMemo(() => ({ scope, available, defaults }), [scope, available, defaults])
  const columns = useColumnPreferences(page)
  // Looks at all words and not just the filtered ones, so the filters don't decide which facts
  // count here.
  useRevealColumnsForFacts(
    columns,
    useMemo(() => words.map(({ id }) => id), [words]),
    factsOf,
  )
  const filters = useListViewState({
    scope,
    dimensions,
    execution: useMemo(() => localFilterExecution(words), [words]),
    // When parseListColumns gives nothing back, an empty list is revealed.
    onRevealColumns: (revealed) => columns.reveal(parseListColumns(revealed) ?? []),
  })

  const { visible } = columns
  // Only `display` is kept between renders, until `visible` or `factsOf` changes; `controls` is a
  // new object each time.
  return {
    visibleWords: filters.result,
    display: useMemo((): PreviewListDisplay => ({ visible, factsOf }), [visible, factsOf]),
    hasActiveFilters: filters.hasActiveFilters,
    clearFilters: filters.clearFilters,
    overrideFilter: filters.overrideFilter,
    controls: { host, filters, columns } satisfies PreviewListControls,
  }
}
