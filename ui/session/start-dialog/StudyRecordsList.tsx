/*
 * Lists the learner's sessions in pages that are loaded on demand. The state is the list of
 * cursors asked for so far; each has its own query, so pages load and fail separately. The button
 * for more appends the cursor that the last page points to, and it is there just when that page
 * has arrived and has a successor.
 */
import { useQueries } from '@tanstack/react-query'
import { useState } from 'react'
import { nextCursor } from '@/shared/contracts/content/paging'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { sessionRecordPageQuery } from '@/ui/session/endpoints/session-record-queries'
import { StudyRecordRow, StudyRecordRowSkeleton } from './StudyRecordRow'
import { restartableRecords } from './study-record-texts'

/**
 * Also the number of skeleton rows, so a page to come takes up as much room as a full one.
 */
const PAGE_SIZE = 10
const placeholders = Array.from({ length: PAGE_SIZE }, (_, index) => index)

/** The button that asked for a further page is gone, and the keyboard goes on from what it brought. */
const takeFocus = (page: HTMLElement | null) => page?.focus({ preventScroll: true })

interface StudyRecordsListProps {
  readonly unfinishedOnly: boolean
  readonly onClose: () => void
  readonly onLeave: () => void
}

/** Page after page of the learner's sessions. A page that fails leaves those before it standing. */
export function StudyRecordsList({ unfinishedOnly, onClose, onLeave }: StudyRecordsListProps) {
  // One entry for each page, with null for the first. After two presses of the button it holds
  // null and two cursors, which makes three queries.
  const [cursors, setCursors] = useState<readonly (string | null)[]>([null])
  // The results come in the order of the cursors. The keys of the drawn pages rely on it, as they
  // pair both by index.
  const pages = useQueries({
    queries: cursors.map((cursor) => sessionRecordPageQuery({ limit: PAGE_SIZE, cursor, unfinishedOnly })),
  })
  // Judged over all loaded pages together, so a further page can change the answer for rows above
  // it. Pages without data count as empty.
  const restartable = restartableRecords(pages.flatMap(({ data }) => data?.items ?? []))
  const firstPage = pages[0]
  // While the last page is loading or has failed without data, this is undefined and the button is
  // gone. No page can be asked for before the one ahead of it is there.
  const next = pages.at(-1)?.data
  const cursor = next ? nextCursor(next, cursors) : null

  // takeFocus has to stay one and the same function: React calls a new ref function on each
  // render, which would pull the focus back to the page again and again. A page that has data
  // keeps its rows even if a later fetch fails; the error line is for pages without data.
  return (
    <ScrollView gutter="overlay" className="-mx-3" viewportClassName="max-h-96" contentClassName="px-3">
      {firstPage?.isPending && (
        <span role="status" className="sr-only">
          学习记录加载中
        </span>
      )}
      {firstPage?.data?.items.length === 0 && (
        <Empty variant="compact" title={unfinishedOnly ? '没有未结束的学习记录' : '还没有学习记录'} />
      )}
      {pages.map((page, index) => (
        <ul
          key={cursors[index] ?? 'first'}
          ref={index > 0 ? takeFocus : undefined}
          tabIndex={-1}
          aria-label="学习记录"
          className="flex flex-col outline-none"
        >
          {page.data?.items.map((record) => (
            <StudyRecordRow
              key={record.id}
              record={record}
              isRestartable={restartable.has(record.id)}
              onClose={onClose}
              onLeave={onLeave}
            />
          ))}
          {page.isPending && placeholders.map((line) => <StudyRecordRowSkeleton key={line} />)}
          {page.isError && !page.data && (
            <li>
              <InlineFeedback message="学习记录加载失败" onAction={() => page.refetch()} />
            </li>
          )}
        </ul>
      ))}
      {cursor !== null && (
        <Button
          type="button"
          variant="ghost-muted"
          size="sm"
          className="w-full"
          onClick={() => setCursors([...cursors, cursor])}
        >
          加载更多
        </Button>
      )}
    </ScrollView>
  )
}
