/*
 * Runs findTodayLearning with a fresh QueryClient against a fake desktop host, and checks what it
 * returns, how many requests it sends and how it copes with disturbed reads. The host answers for
 * the books, the progress and the plan, which the run reads in that order. A hook in the host can
 * act while a chosen request is being answered; a switch of book or a dropped read is brought
 * about that way, in the middle of a run.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { UserProgress } from '@/shared/contracts/books/progress'
import { fakeHost, later, success } from '@/ui/core/api/host.fixture'
import { ActiveBookSupersededError } from '@/ui/core/books/active-book-scope'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { sampleBook, samplePlanDay, sampleProgress } from '@/ui/core/books/books.fixture'
import { booksQueryOptions } from '@/ui/core/books/books-query'
import { userProgressQueryOptions } from '@/ui/core/books/user-progress'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { findTodayLearning } from './today-learning'

let client: QueryClient
const activeBook = (id: string) =>
  [sampleBook('a'), sampleBook('b')].map((book) => ({ ...book, is_active: book.id === id }))

/** A server on which book "a" is active, until something happens at the request for the given path. */
function serverWith(progress: Partial<UserProgress>, at = '', happens: () => void = () => {}) {
  // The hook runs before the answer is given, so its effect is in place when the read ends. An
  // endpoint that ends in neither /books nor /progress gets the plan.
  const host = fakeHost(({ endpoint }) => {
    if (at && endpoint.includes(at)) happens()
    if (endpoint.endsWith('/books')) return success({ books: activeBook('a') })
    if (endpoint.endsWith('/progress')) return success(sampleProgress('a', progress))
    return success({
      days: [samplePlanDay(3), samplePlanDay(4, { mode: 'review' })],
      plan_align_prompt: null,
    })
  })
  vi.stubGlobal('desktop', host)
  return host
}

beforeEach(() => {
  client = new QueryClient()
})
afterEach(() => {
  client.clear()
  vi.unstubAllGlobals()
})

const task = (day_number: number) => ({ day_number, day_type: 'study', total: 20, completed: 0 })

// The last value is the number of requests: 3 when the plan is read, 2 when the run ends after the
// books and the progress. For task(9) the plan is read but holds just the Days 3 and 4, so a
// notice comes back.
test.each<[string, Partial<UserProgress>, object, number]>([
  ['a study Day', {}, { target: { params: { bookId: 'a', mode: 'study', dayNumber: '3' } } }, 3],
  [
    'a review Day',
    { current_period: 'review', today_task: task(4) },
    { target: { params: { bookId: 'a', mode: 'review', dayNumber: '4' } } },
    3,
  ],
  [
    'smart review, without a look at the plan',
    { current_period: 'maintenance', today_task: null },
    { target: { to: '/learn/fsrs/$bookId', params: { bookId: 'a' } } },
    2,
  ],
  [
    'no Day for today',
    { today_task: null },
    { title: '暂无学习任务', description: '今天没有对应的 Day 任务' },
    2,
  ],
  [
    'a Day that the plan lacks',
    { current_period: 'review', today_task: task(9) },
    { title: '暂无复习任务', description: '当前词书尚未配置对应 Day' },
    3,
  ],
])('today is %s', async (_name, progress, expected, requests) => {
  const host = serverWith(progress)
  expect(await findTodayLearning(client)).toMatchObject(expected)
  expect(host.sent).toHaveLength(requests)
})

test('without an active book it offers the books', async () => {
  // No host is stubbed here: the list comes from the cache, and no book in it has the id "none".
  client.setQueryData(booksQueryOptions().queryKey, activeBook('none'))
  expect(await findTodayLearning(client)).toMatchObject({ title: '暂无激活词书', offersBooks: true })
})

test('another book in between ends the run', async () => {
  const switchBook = () => client.setQueryData(booksQueryOptions().queryKey, activeBook('b'))
  // The switch falls into the plan read, the last of the three, so the check after that read has
  // to notice it.
  serverWith({}, '/plan', switchBook)
  await expect(findTodayLearning(client)).rejects.toThrow(ActiveBookSupersededError)
})

test('a read that the page has dropped is tried once more', async () => {
  let dropped = false
  const dropOnce = () => {
    // The read ends as cancelled while book "a" is still active, so it is worth a second request.
    // Without the flag that one would be dropped too.
    if (!dropped) void client.cancelQueries({ queryKey: queryKeys.bookPlan() })
    dropped = true
  }
  const host = serverWith({}, '/plan', dropOnce)
  expect(await findTodayLearning(client)).toMatchObject({ ok: true })
  expect(host.sent.filter(({ endpoint }) => endpoint.includes('/plan'))).toHaveLength(2)
})

test.each([
  ['the books', booksQueryOptions().queryKey],
  ['the progress', userProgressQueryOptions('a').queryKey],
  ['the plan', bookPlanQueryOptions('a').queryKey],
])('another read of %s that fails unseen does not end the run', async (_name, queryKey) => {
  serverWith({})
  const other = later<null>()
  const fails = () => other.promise.then(() => Promise.reject(new Error('offline')))
  void client.prefetchQuery({ queryKey, queryFn: fails })
  const read = vi.spyOn(client, 'fetchQuery')
  const today = findTodayLearning(client)
  // Letting the other read fail before the run has reached this key would leave nothing to join.
  await vi.waitFor(() => expect(read.mock.lastCall?.[0].queryKey).toEqual(queryKey))
  other.resolve(null)
  expect(await today).toMatchObject({ ok: true })
})
