/*
 * Shows the words skipped for one reason as a virtual list that reads further pages as the learner
 * nears its end. One hook supplies the loaded words, another picks the rows to draw, and the last
 * drawn row decides when to read on. A failed first load replaces the list with a retry, while a
 * failed later page keeps the words and offers its retry below them.
 */
import { useEffect } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { ListReadAloudScope } from '@/ui/session/facts/ListReadAloudScope'
import { useVirtualWordList } from '@/ui/session/facts/use-virtual-word-list'
import { WordListRow } from '@/ui/session/facts/WordListRow'
import { WordListRowSkeleton } from '@/ui/session/facts/WordListRowSkeleton'
import { wordListGridClass } from '@/ui/session/facts/word-list-grid'
import type { SkippedGroup, SkippedList, SkippedListWord } from './skipped-list'
import type { SkippedListScroll } from './skipped-list-scroll'
import { useSkippedGroup } from './use-skipped-group'

/** So many rows around those in sight are drawn; as many before the end, the next words are read. */
const ROWS_AHEAD = 8

const scrollHeights = { none: 'auto', capped: 'max', fill: 'full' } as const

/**
 * These stand outside the component so that the list hook gets the same functions on every render.
 */
const keyOf = (word: SkippedListWord) => word.word_id
const spellingOf = (word: SkippedListWord) => word.spelling
const meaningOf = (word: SkippedListWord) => word.definition_cn

interface SkippedGroupWordsProps {
  readonly listId: string
  readonly list: SkippedList
  readonly group: SkippedGroup
  readonly label: string
  readonly scroll: SkippedListScroll
  readonly alignSpellings?: readonly string[] | undefined
}

/** Reads the words of a group while the learner scrolls through them. */
export function SkippedGroupWords({
  listId,
  list,
  group,
  label,
  scroll,
  alignSpellings,
}: SkippedGroupWordsProps) {
  const query = useSkippedGroup(listId, list, group.reason)
  const { words, hasNextPage, isFetching, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = query
  const { rows, rowRef, listProps, sizer } = useVirtualWordList({
    words,
    getKey: keyOf,
    getSpelling: spellingOf,
    getMeaning: meaningOf,
    overscan: ROWS_AHEAD,
    alignSpellings,
  })

  const lastDrawn = rows.at(-1)?.index ?? -1
  // With 50 words loaded, the next page is due once index 42 is drawn, as 42 + 8 reaches 50. An
  // empty list counts as near its end, so a page without words still leads on to the next.
  const isNearEnd = words.length === 0 || lastDrawn + ROWS_AHEAD >= words.length
  // Holds back during any fetch, and after a failed page, which would otherwise be requested over
  // and over; the retry takes over then.
  const readsOn = isNearEnd && hasNextPage && !isFetching && !isFetchNextPageError
  // Depending on a boolean, the effect doesn't fetch for each row scrolled. It turns false during
  // a fetch and true again if the list is still near its end.
  useEffect(() => {
    if (readsOn) void fetchNextPage()
  }, [readsOn, fetchNextPage])

  // An error with words already loaded doesn't end up here, so they stay in sight.
  if (query.isError && words.length === 0) {
    return (
      <InlineFeedback
        message={`${label}的词加载失败`}
        onAction={() => query.refetch()}
        actionPending={isFetching}
      />
    )
  }
  // Only some rows are in the document, so each states its own position. A set size of -1 tells
  // assistive technology that the total is unknown while more pages remain.
  return (
    <ListReadAloudScope>
      <ScrollView
        aria-label={`${label}的词`}
        height={scrollHeights[scroll]}
        gutter={scroll === 'none' ? 'overlay' : 'reserve'}
        className="-mx-1"
        contentClassName="px-1"
      >
        <ul {...listProps} aria-busy={isFetching} className={wordListGridClass}>
          {sizer}
          {query.isPending && [1, 2, 3].map((row) => <WordListRowSkeleton key={row} />)}
          {rows.map(({ index, key, word }) => (
            <WordListRow
              key={key}
              ref={rowRef}
              data-testid="skipped-word"
              aria-posinset={index + 1}
              aria-setsize={hasNextPage ? -1 : words.length}
              spelling={word.spelling}
              wordId={word.word_id}
              meaning={word.definition_cn}
              trailing={word.change_note}
            />
          ))}
        </ul>
        {isFetchingNextPage && (
          <p role="status" className="py-1 text-body text-muted-foreground">
            加载中…
          </p>
        )}
        {isFetchNextPageError && !isFetchingNextPage && (
          <InlineFeedback message="下一页加载失败" onAction={() => fetchNextPage()} />
        )}
        {hasNextPage && !isFetching && !isFetchNextPageError && (
          <InlineFeedbackAction label="取下一页" onClick={() => fetchNextPage()} />
        )}
      </ScrollView>
    </ListReadAloudScope>
  )
}
