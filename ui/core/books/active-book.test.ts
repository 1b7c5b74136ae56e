/*
 * Checks that the cached book list, and the reads that count only for the active book, stay right
 * when another book becomes active or a new business day begins. The tests start from a new client
 * whose list marks 'a' as active. Where a server is needed, the global `desktop` is replaced by a
 * host that answers by endpoint and records what was sent. Expectations look at the cache as well
 * as at those records, since a needless or absent request counts as much as a wrong value.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { ActiveBookSupersededError, isSuperseded } from './active-book-scope'
import { bookPlanQueryOptions } from './book-plan'
import { useBookSelectionStore } from './book-selection-store'
import { sampleBook, sampleProgress } from './books.fixture'
import { booksQueryOptions, getCachedActiveBook } from './books-query'
import { activeBookSelectionCount, selectActiveBook } from './select-active-book'
import { userProgressQueryOptions } from './user-progress'

const books = (active: string | null) =>
  ['a', 'b', 'c'].map((id) => sampleBook(id, { is_active: id === active }))
const bookList = (active: string | null) => success({ books: books(active) })

let client: QueryClient

function serverThat(answer: (endpoint: string) => FakeAnswer | Promise<FakeAnswer>) {
  const host = fakeHost(({ endpoint }) => answer(endpoint))
  vi.stubGlobal('desktop', host)
  return host
}

beforeEach(() => {
  client = new QueryClient()
  // A list set by hand counts as read just now, so a test that wants a request for it must ask
  // with a `staleTime` of 0.
  client.setQueryData(booksQueryOptions().queryKey, books('a'))
})
afterEach(() => {
  client.clear()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('the server decides which book is active, and a list read before does not undo it', async () => {
  const earlierList = later<FakeAnswer>()
  serverThat((endpoint) => (endpoint.endsWith('/select') ? success({ book_id: 'c' }) : earlierList.promise))
  // `selectActiveBook` cancels this read, which may end it with a rejection; that is expected here
  // and must not fail the test.
  const reading = client.fetchQuery({ ...booksQueryOptions(), staleTime: 0 }).catch(() => {})
  const countsAtChanges = new Set<number>()
  // Subscribed before the selection, so a cache change made ahead of the count would add 0 to the
  // set. Only 1 may appear: whoever sees the list change can already tell that a selection went
  // through.
  client.getQueryCache().subscribe(() => countsAtChanges.add(activeBookSelectionCount(client)))
  await selectActiveBook(client, 'b')
  earlierList.resolve(bookList('a'))
  await reading
  // Three ids compete: 'b' was asked for, the late list says 'a', and the server's answer to the
  // selection says 'c'.
  expect(getCachedActiveBook(client)?.id).toBe('c')
  expect([...countsAtChanges]).toEqual([1])
})

test('a refused selection changes nothing', async () => {
  serverThat(() => refusal(403, 'BOOK_NOT_RELEASED'))
  await expect(selectActiveBook(client, 'b')).rejects.toMatchObject({ code: 'BOOK_NOT_RELEASED' })
  expect([getCachedActiveBook(client)?.id, activeBookSelectionCount(client)]).toEqual(['a', 0])
})

test.each([
  { name: 'asked for a book that is not active', asked: 'b', requests: ['/books'] },
  {
    name: 'when the book changes meanwhile',
    asked: 'a',
    activeAtAnswer: 'b',
    requests: ['/progress', '/books'],
  },
  { name: 'for another book', asked: 'a', answered: 'b', requests: ['/progress', '/books'] },
])('progress $name is dropped, and the books are read anew', async ({ asked, requests, ...answer }) => {
  const host = serverThat((endpoint) => {
    if (endpoint.endsWith('/books')) return bookList('b')
    // Runs while the progress is being read. In the second case the list turns to 'b' before the
    // answer for 'a' arrives; in the third the list stays at 'a' and the answer itself belongs to
    // 'b'.
    client.setQueryData(booksQueryOptions().queryKey, books(answer.activeAtAnswer ?? 'a'))
    return success(sampleProgress(answer.answered ?? asked))
  })
  const options = { ...userProgressQueryOptions(asked), retry: false }
  const failure = await client.fetchQuery(options).catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(ActiveBookSupersededError)
  expect(isSuperseded(failure)).toBe(true)
  expect(client.getQueryData(options.queryKey)).toBeUndefined()
  // The new list may land after the progress read has failed, hence the wait. In the second case
  // the cache says 'b' already, so there only the recorded requests below prove that the list was
  // read.
  await vi.waitFor(() => expect(getCachedActiveBook(client)?.id).toBe('b'))
  expect(host.sent.map(({ endpoint }) => endpoint.replace('/api/v1/user', ''))).toEqual(requests)
})

test.each([
  ['progress', sampleProgress('a'), () => client.fetchQuery(userProgressQueryOptions('a'))],
  ['plan', { days: [], plan_align_prompt: null }, () => client.fetchQuery(bookPlanQueryOptions('a'))],
])('the %s of yesterday is read anew at the first look today', async (_, answer, read) => {
  // Only `Date` is faked; the timers stay real, so that waiting code still runs.
  vi.useFakeTimers({ now: Date.parse('2026-03-01T15:58:00Z'), toFake: ['Date'] })
  const host = serverThat(() => success(answer))
  const readAt = async (moment: string) => {
    vi.setSystemTime(Date.parse(moment))
    await read()
    return host.sent.length
  }
  // The requests are counted in total. At 15:59:59 the data is 119 seconds old and fresh. At
  // 16:00:00 the next business day starts, so data from 15:58 is stale although only two minutes
  // old. At 16:04:59 the second answer is 299 seconds old, just under the limit of 300.
  expect(await readAt('2026-03-01T15:58:00Z')).toBe(1)
  expect(await readAt('2026-03-01T15:59:59Z')).toBe(1)
  expect(await readAt('2026-03-01T16:00:00Z')).toBe(2)
  expect(await readAt('2026-03-01T16:04:59Z')).toBe(2)
})

test('the picker closes when another learner signs in', () => {
  useBookSelectionStore.getState().setStageOpen(true)
  switchStorageAccount('42')
  expect(useBookSelectionStore.getState().stageOpen).toBe(false)
  // Signs the account out again, so that '42' does not stay for later tests.
  switchStorageAccount(null)
})
