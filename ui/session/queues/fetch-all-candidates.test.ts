/*
 * Runs fetchAllCandidates against a fake host that hands out prepared pages, and checks both the
 * joined result and the requests that were sent. `serve` installs the host and returns a function
 * that lists those requests, while `more` describes a page that claims to have a successor.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { CandidatePage } from '@/shared/contracts/learning/practice'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { sampleCandidatePage, sampleId, samplePracticeWord } from '@/ui/session/endpoints/study.fixture'
import { fetchAllCandidates } from './fetch-all-candidates'

const params = { book_id: sampleId(900), side: 'review', hide_done: true }

afterEach(() => vi.unstubAllGlobals())

/** Answers with one page after the other, each of so many words. */
function serve(...pages: readonly (Partial<CandidatePage> & { readonly size: number })[]) {
  // `next` counts pages and `passed` counts words across all of them, so ids run on from page to
  // page and a lost or doubled word would show.
  let next = 0
  let passed = 0
  const host = fakeHost(() => {
    // Requests beyond the prepared pages get an empty one.
    const { size, ...fields } = pages[next++] ?? { size: 0 }
    const words = Array.from({ length: size }, () => samplePracticeWord(++passed))
    return success(sampleCandidatePage(words, fields))
  })
  vi.stubGlobal('desktop', host)
  return () =>
    host.sent.map(({ endpoint }) => {
      const asked = new URLSearchParams(endpoint.split('?')[1])
      // Gives '500 a' for a limit of 500 and the cursor 'a'. The first request has no cursor, and
      // the trim takes off the space left behind.
      return [asked.get('limit'), asked.get('cursor')].join(' ').trim()
    })
}

const more = (size: number, cursor: string | null, fields: Partial<CandidatePage> = {}) => ({
  size,
  cursor,
  hasMore: true,
  ...fields,
})

// For 502 words the first request asks for 500 and the second for the 2 left. Where the cursors
// run a, b, a, the third page leads back to one already used, so reading ends with three words and
// the fourth page is never asked for.
test.each([
  [
    'to the end',
    undefined,
    [more(2, 'a'), more(2, 'b'), { size: 1, cursor: 'c' }],
    5,
    ['500', '500 a', '500 b'],
  ],
  ['up to a count over several pages', 502, [more(500, 'a'), more(2, 'b')], 502, ['500', '2 a']],
  ['no further than asked, whatever the page holds', 3, [more(5, 'a')], 3, ['3']],
  [
    'until a cursor leads back',
    undefined,
    [more(1, 'a'), more(1, 'b'), more(1, 'a'), more(1, 'b')],
    3,
    ['500', '500 a', '500 b'],
  ],
  ['until there is no cursor', undefined, [more(1, null), more(1, 'b')], 1, ['500']],
  ['not at all when nothing is wanted', 0, [], 0, []],
])('candidates are read %s', async (_, count, pages, words, requests) => {
  const asked = serve(...pages)
  const all = await fetchAllCandidates(params, { count })
  expect(asked()).toEqual(requests)
  expect(all.words.map((word) => word.word_id)).toEqual(
    Array.from({ length: words }, (_, nth) => sampleId(nth + 1)),
  )
  expect(all).toMatchObject({ returned_candidates: words, cursor: null, hasMore: false })
})

test('what was skipped comes from the first page, how many words there are from the last', async () => {
  serve(more(1, 'a', { total_candidates: 9, skipped_total: 4, skipped_counts: { known: 4 } }), {
    size: 1,
    total_candidates: 8,
  })
  const all = await fetchAllCandidates(params)
  expect(all).toMatchObject({ total_candidates: 8, skipped_total: 4, skipped_counts: { known: 4 } })
  // Without a request there is no page to copy from, so book, side and `hide_done` come from the
  // params.
  expect(await fetchAllCandidates(params, { count: 0 })).toMatchObject({ ...params, total_candidates: 0 })
})

test('a read that nobody waits for any more asks for no further page', async () => {
  const leaving = new AbortController()
  const asked = serve(more(1, 'a'), more(1, 'b'))
  const reading = fetchAllCandidates(params, { signal: leaving.signal })
  // Aborted while the first page is under way; the second call below finds the signal aborted
  // before it sends anything, so one request remains in all.
  leaving.abort()
  await expect(reading).rejects.toMatchObject({ name: 'AbortError' })
  await expect(fetchAllCandidates(params, { signal: leaving.signal })).rejects.toThrow()
  expect(asked()).toEqual(['500'])
})
