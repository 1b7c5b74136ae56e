/*
 * Shows one column in each of its states: placeholders while the first page loads, then rows, with
 * a failure or a note of emptiness below them. Rows already there stay when a later page fails.
 * Reaching the last row asks for the next page, and after a failure only the button does. The
 * column's data and its loadMore and retry come from outside, so nothing is fetched here directly.
 */
import { useRef } from 'react'
import { CommandGroup } from '@/ui/kit/command/command'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'
import { WordEntryRowSkeleton } from '@/ui/word/tiles/WordEntryRowSkeleton'
import { SearchResultItem } from './SearchResultItem'
import type { SearchResult } from './search-requests'
import { useLastRowReached } from './use-last-row-reached'
import type { SearchColumn } from './use-search-column'

interface SectionContentProps {
  readonly heading: string
  readonly emptyText: string
  readonly column: SearchColumn
  readonly query: string
  readonly onChoose: (result: SearchResult, rank: number) => void
  /**
   * Called after the column's own retry; in the dialog it moves the focus and asks for nothing.
   */
  readonly onRetry: () => void
}

/** One column of the results, which scrolls by itself. */
export function SearchResultSection({ label, ...content }: SectionContentProps & { readonly label: string }) {
  return (
    <ScrollView role="region" aria-label={label} tabIndex={-1} gutter="overlay" height="full">
      <CommandGroup heading={content.heading} headingSticky>
        <SectionContent {...content} />
      </CommandGroup>
    </ScrollView>
  )
}

function SectionContent({ heading, emptyText, column, query, onChoose, onRetry }: SectionContentProps) {
  const { items, hasMore, isLoading, isLoadingMore, failure, loadMore, retry } = column
  const rowsRef = useRef<HTMLDivElement>(null)
  // The row count makes the watch move on to the new last row after each page. It rests while a
  // page is under way, so that one page isn't asked for twice.
  useLastRowReached({
    rowsRef,
    rowCount: items.length,
    // A page that failed is asked for again by the learner, not by the row that is still in sight.
    enabled: hasMore && !isLoadingMore && failure === null,
    onReached: loadMore,
  })

  // This return has to stay below the hooks, whose order must not change between renders. While it
  // applies, rowsRef has no element and the watch finds no row.
  if (isLoading) return <LoadingRows label={`正在加载${heading}`} />
  // Ranks start at 1 in each column and must match the row's place, since the arrow keys count on
  // it: from rank 3 they look up index 2 in the other column.
  return (
    <>
      <div ref={rowsRef}>
        {items.map((result, index) => (
          <SearchResultItem
            key={result.id}
            result={result}
            rank={index + 1}
            query={query}
            onChoose={onChoose}
          />
        ))}
      </div>
      {failure !== null && (
        <InlineFeedback
          message={failure}
          onAction={() => {
            retry()
            onRetry()
          }}
          className="px-control-inset-md"
        />
      )}
      {failure === null && items.length === 0 && (
        <div className="px-control-inset-md py-1.5">
          <Empty variant="compact" title={emptyText} />
        </div>
      )}
    </>
  )
}

function LoadingRows({ label }: { readonly label: string }) {
  const rowsRef = useRef<HTMLDivElement>(null)
  const rowCount = useFillRowCount(rowsRef, 3)
  return (
    <div ref={rowsRef} role="status" aria-label={label}>
      {Array.from({ length: rowCount }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
        <div key={row} className="px-control-inset-md py-1.5">
          <WordEntryRowSkeleton />
        </div>
      ))}
    </div>
  )
}
