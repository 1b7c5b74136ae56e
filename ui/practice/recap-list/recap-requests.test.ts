/*
 * Checks how the recap requests page through a server, and when they stop. A fake host cuts a list
 * by the cursor and limit in each address, and records what was asked, so the tests can compare
 * both the joined result and the exact order of requests.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { sampleBookId as id } from '@/ui/session/practice-run/practice.fixture'
import { sampleRecapWord } from './recap.fixture'
import { fetchAssaultRecapWords, fetchSweepRecapWords } from './recap-requests'

/** A server that cuts what it has into pages as asked. */
function serve<Item>(items: readonly Item[], answerWith: (page: Item[]) => unknown) {
  // The endpoint is a bare path, which `URL` can't parse without some base; the host name in it is
  // never used.
  const host = fakeHost(({ endpoint }) => {
    const asked = new URL(endpoint, 'http://server').searchParams
    const cursor = Number(asked.get('cursor'))
    return success(answerWith(items.slice(cursor, cursor + Number(asked.get('limit')))))
  })
  vi.stubGlobal('desktop', host)
  // Read late, after the fetch, so that it holds all requests sent by then.
  return () => host.sent.map(({ endpoint }) => endpoint)
}
afterEach(() => vi.unstubAllGlobals())

// Each row ends the paging differently: a page of 99 is not full, 250 words end with a page of 50,
// and a count of 100 is reached by the first page although the server has more.
test.each([
  { learned: 99, completed: 500, cursors: [0] },
  { learned: 250, completed: 250, cursors: [0, 100, 200] },
  { learned: 250, completed: 100, cursors: [0] },
])('a Day of $learned words that counts $completed', async (day) => {
  const words = Array.from({ length: day.learned }, (_, nth) => sampleRecapWord(nth))
  const asked = serve(words, (page) => ({
    day_id: id,
    day_number: 3,
    book_id: id,
    completed_words: day.completed,
    words: page,
  }))
  const result = await fetchAssaultRecapWords('a/b', 'review')
  expect(result.words).toEqual(words.slice(0, day.cursors.length * 100))
  expect(asked()).toEqual(
    day.cursors.map((at) => `/api/v1/user/recap/assault/a%2Fb?mode=review&cursor=${at}&limit=100`),
  )
})

test('a book is read by Days, until a page is not full or comes again', async () => {
  // Exactly 100 Days fill one page, so a second request is needed to learn that nothing follows.
  const days = Array.from({ length: 100 }, (_, nth) => ({
    day_number: nth + 1,
    words: [nth, nth + 1].map((number) => sampleRecapWord(number)),
  }))
  const asked = serve(days, (page) => ({ words_by_day: page, total_words: page.length * 2 }))
  expect(await fetchSweepRecapWords(id, 'study')).toEqual({ words_by_day: days, total_words: 200 })
  expect(asked()).toEqual(
    [0, 100].map((at) => `/api/v1/user/recap/sweep?book_id=${id}&mode=study&cursor=${at}&limit=100`),
  )

  // This server ignores the cursor. Its second page begins with Day 1 again and is dropped whole,
  // so the total stays 200.
  const askedAgain = serve([], () => ({ words_by_day: days, total_words: 200 }))
  expect(await fetchSweepRecapWords(id, 'study')).toEqual({ words_by_day: days, total_words: 200 })
  expect(askedAgain().length).toBe(2)
})

test('a Day is not shown in part, nor read from another address', async () => {
  const words = Array.from({ length: 100 }, (_, nth) => sampleRecapWord(nth))
  const day = { day_id: id, day_number: 3, book_id: id, completed_words: 200, words }
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => (endpoint.includes('cursor=0') ? success(day) : refusal(403))),
  )
  // 100 of 200 words are there when the page at cursor 100 is refused, and the whole fetch fails.
  await expect(fetchAssaultRecapWords(id, 'study')).rejects.toMatchObject({ statusCode: 403 })
  await expect(fetchAssaultRecapWords('..', 'study')).rejects.toThrow('没有这样的地址')
})
