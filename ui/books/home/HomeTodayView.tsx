/*
 * Turns one `HomeData` object into the home screen: a hidden heading and status line, two dialogs,
 * and a block that shows the skeleton, the failure, the choice of a book or the day itself. Data
 * only flows down from `data`; closing a dialog, retrying and starting go back through its
 * callbacks. The Enter key is bound here too, under conditions taken from the same object.
 */
import { useMemo } from 'react'
import { PlanAlignDialog } from '@/ui/books/day-actions/PlanAlignDialog'
import { BookScopeNewsDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { BooksIcon } from '@/ui/kit/icons/icons'
import { HomeStage } from './HomeStage'
import { HomeStageLayout } from './HomeStageLayout'
import { HomeStageSkeleton } from './HomeStageSkeleton'
import { completedHeadline, type HomeToday } from './today'
import type { HomeData } from './use-home-data'

const LOAD_FAILED = '今日任务加载失败'

/** What the screen says aloud by itself. A load and its failure are announced where they are drawn. */
function statusLine({ isLoading, error, today }: HomeData): string {
  if (isLoading || error) return ''
  // Asked only after loading and failure are ruled out. Asked earlier, a day that is still on its
  // way would be announced as a missing book.
  if (!today) return bookSelectionCopy.none
  if (today.phase === 'completed') return completedHeadline(today)
  // Every phase besides `completed` and `calm` gets the ready sentence, `noPlan` included.
  return today.phase === 'calm' ? '今天没有到期的词' : `今日${today.periodWord}已就绪`
}

/** Enter begins the task, as long as there is one to begin. */
function useStartKey({ today, isLoading, error, isStarting, start }: HomeData): void {
  // The list is remembered, so the bindings change only when `start` itself does.
  const bindings = useMemo(() => [bindingFromCatalog('home.start', () => void start())], [start])
  // Without a day both comparisons are false, so the key stays off.
  const hasTask = today?.phase === 'task' || today?.phase === 'maintenance'
  // While a start is under way the key is off, so a second Enter does not begin the task again.
  useKeyBindings({ enabled: hasTask && !isLoading && !error && !isStarting, bindings })
}

export function HomeTodayView({ data }: { readonly data: HomeData }) {
  const { bookId, today, isLoading, error, planAlignPrompt } = data
  useStartKey(data)
  return (
    <>
      <h1 className="sr-only">{`今日${today?.periodWord ?? '学习'}`}</h1>
      {planAlignPrompt && (
        <PlanAlignDialog
          bookId={planAlignPrompt.book_id}
          prompt={planAlignPrompt}
          onOpenChange={(open) => {
            // Only closing is passed on. Whether the dialog is there at all depends on
            // `planAlignPrompt`.
            if (!open) data.onPlanAlignClosed()
          }}
        />
      )}
      <BookScopeNewsDialog notice={data.promotionNotice} onAcknowledge={data.acknowledgeNotice} />
      <p role="status" className="sr-only">
        {statusLine(data)}
      </p>
      <QueryBlock<HomeToday>
        // Another book's day is another page, not news about this one.
        key={bookId}
        samePlaceholderShape
        state={{ isLoading, isError: Boolean(error), errorMessage: LOAD_FAILED }}
        data={today ?? undefined}
        loadingLabel="今日任务加载中"
        loadingFallback={<HomeStageSkeleton />}
        errorFallback={
          <HomeStageLayout>
            <InlineFeedback
              message={LOAD_FAILED}
              detail={normalizeError(error).userMessage}
              onAction={data.retry}
              className="justify-center text-center"
            />
          </HomeStageLayout>
        }
        emptyFallback={
          <HomeStageLayout>
            <ChooseBook />
          </HomeStageLayout>
        }
      >
        {(shown) => <HomeStage today={shown} data={data} />}
      </QueryBlock>
    </>
  )
}

/**
 * Stands in the empty state of the block. It chooses nothing itself: the button sets a flag in the
 * shared selection store.
 */
function ChooseBook() {
  const setStageOpen = useBookSelectionStore((state) => state.setStageOpen)
  return (
    <Empty
      icon={BooksIcon}
      title={bookSelectionCopy.none}
      description="学习计划按所选词书生成，之后可以更换。"
      action={
        <Button variant="outline" onClick={() => setStageOpen(true)}>
          {bookSelectionCopy.select}
        </Button>
      }
    />
  )
}
