import {
  type FetchQueryOptions,
  isCancelledError,
  type QueryClient,
  type QueryKey,
} from '@tanstack/react-query'
import { ActiveBookSupersededError } from '@/ui/core/books/active-book-scope'
import { findActiveBook } from '@/ui/core/books/book'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { booksQueryOptions, getCachedActiveBook } from '@/ui/core/books/books-query'
import { userProgressQueryOptions } from '@/ui/core/books/user-progress'
import { awaitedQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { type DayActionTarget, resolveDayActionTarget, subjectOfPlanDay } from './day-actions'

/** Where today's learning begins, or what to tell the learner instead. */
export type TodayLearning = DayActionTarget & {
  /** All that is missing is a book. */
  readonly offersBooks?: true
}

function assertActive(client: QueryClient, bookId: string): void {
  if (getCachedActiveBook(client)?.id !== bookId) throw new ActiveBookSupersededError()
}

/**
 * A read can be dropped because something on screen is being read anew; it is then worth a second try. So is one that
 * joins a read under way: nobody hears of its failure when it is a preload, or renews what a screen shows.
 */
async function readTwice<Data, Key extends QueryKey>(
  client: QueryClient,
  options: FetchQueryOptions<Data, Error, Data, Key>,
  assertStillWanted: () => void,
): Promise<Data> {
  const query = { ...options, meta: awaitedQueryMeta }
  const joins = client.isFetching({ queryKey: options.queryKey, exact: true }) > 0
  const stopWhenCancelled = (error: unknown) => {
    if (!isCancelledError(error)) throw error
    assertStillWanted()
  }
  try {
    return await client.fetchQuery(query)
  } catch (error) {
    if (!joins) stopWhenCancelled(error)
  }
  try {
    // What it joined has tried as often as any read.
    return await client.fetchQuery(joins ? { ...query, retry: false } : query)
  } catch (error) {
    stopWhenCancelled(error)
    throw error
  }
}

/**
 * Finds today's Day of the active book. Fails with `ActiveBookSupersededError` when another book becomes the
 * active one on the way.
 */
export async function findTodayLearning(client: QueryClient): Promise<TodayLearning> {
  const books = await readTwice(client, booksQueryOptions(), () => {})
  const book = findActiveBook(books)
  if (!book) {
    return {
      ok: false,
      title: '暂无激活词书',
      description: '请先选择一本词书后再开始学习',
      offersBooks: true,
    }
  }
  const bookId = book.id
  const assertStillActive = () => assertActive(client, bookId)

  const progress = await readTwice(client, userProgressQueryOptions(bookId), assertStillActive)
  assertStillActive()
  const { current_period: period, today_task: task } = progress
  if (period === 'maintenance') {
    return { ok: true, target: { to: '/learn/fsrs/$bookId', params: { bookId } } }
  }

  const title = period === 'review' ? '暂无复习任务' : '暂无学习任务'
  const dayNumber = task?.day_number
  if (!dayNumber) return { ok: false, title, description: '今天没有对应的 Day 任务' }

  const plan = await readTwice(client, bookPlanQueryOptions(bookId, period), assertStillActive)
  assertStillActive()
  const day = plan.days.find((planned) => planned.day_number === dayNumber)
  if (!day) return { ok: false, title, description: '当前词书尚未配置对应 Day' }
  return resolveDayActionTarget({ bookId, day: subjectOfPlanDay(day), action: 'study' })
}
