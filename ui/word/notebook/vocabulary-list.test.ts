/*
 * Runs the vocabulary list and batch code against a fake desktop host and checks the results and
 * the requests sent. Each request test installs its host through `serve`, as the global `desktop`,
 * and gives it a responder. The host records a request in `sent` before the responder answers, so
 * `sent.length - 1` is the index of the request being answered. The remaining tests call the pure
 * helpers for entries directly.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost, hostFailure, refusal, success } from '@/ui/core/api/host.fixture'
import { markVocabularyMastered, removeVocabularyBatch } from './batch-requests'
import { vocabularyFullListQuery } from './list-queries'
import { fetchVocabularyFilterCounts } from './list-requests'
import {
  normalizeVocabularyPage,
  sourceBookOfEntry,
  VocabularyListContractError,
  vocabularyErrorText,
} from './vocabulary-item'

/**
 * The cases spread their own fields over this entry. It has no spelling, meaning or content, so
 * whatever appears there in a result was filled in by the code under test.
 */
const entry = {
  id: 'e1',
  target_type_id: 1,
  content_id: 'w1',
  is_mastered: false,
  is_removed: false,
  unknown_count: 0,
  created_at: '2026-01-01T00:00:00Z',
  updated_at: '2026-01-01T00:00:00Z',
  reviewed_in_vocabulary: false,
}

function serve(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return host
}
// Without this the host of one test would still answer in the next.
afterEach(() => vi.unstubAllGlobals())

// Each row gives the fields added to `entry`, then those expected on top. A field of the entry
// wins over its content, even when it is null: `definition_cn: null` stays null although the
// content has a definition. A meaning that is not text, like 42, becomes null.
test.each<[string, object, object]>([
  ['without content', {}, { spelling: '' }],
  [
    'filled from its content',
    { target_type_id: 2, content: { spelling: 'ab-', meaning: '离开', pronunciation: 'æb' } },
    { spelling: 'ab-', definition_cn: '离开', pronunciation: 'æb', affix_type: 'prefix' },
  ],
  [
    'whose meaning is known to be missing',
    { spelling: 'up', definition_cn: null, content: { definition: '向上' } },
    { spelling: 'up', definition_cn: null },
  ],
  ['with a number for a meaning', { content: { definition: 42 } }, { spelling: '', definition_cn: null }],
])('an entry %s', (_name, given, expected) => {
  const page = normalizeVocabularyPage({ items: [{ ...entry, ...given }] })
  // The page was given items only, so the total of 0, the null cursor and `hasMore: false` are the
  // defaults. The total is not counted from the items.
  expect(page).toEqual({
    items: [{ ...entry, ...given, ...expected }],
    total: 0,
    cursor: null,
    hasMore: false,
  })
})

// The first entry is good and only the second is bad: it must not be dropped silently, nor its
// flag be read as a boolean.
test.each([undefined, null, 'true'])('one entry reviewed "%s" fails the whole list', async (reviewed) => {
  const items = [entry, { ...entry, reviewed_in_vocabulary: reviewed }]
  serve(() => success({ items, total: 2, cursor: null, hasMore: false }))
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  // The rejection is turned into a value so that both its class and its text can be checked. A
  // list that loads after all fails the class check.
  const failure = await client.fetchQuery(vocabularyFullListQuery({})).catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(VocabularyListContractError)
  expect(vocabularyErrorText(failure)).toBe('列表数据格式异常')
})

test.each([
  [
    'its last page',
    [
      { cursor: 'a', hasMore: true },
      { cursor: 'b', hasMore: false },
    ],
    2,
  ],
  ['a page that names no next one', [{ cursor: '', hasMore: true }], 1],
  [
    'a page that names itself',
    [
      { cursor: 'a', hasMore: true },
      { cursor: 'a', hasMore: true },
    ],
    2,
  ],
])('the whole list ends with %s', async (_name, pages, count) => {
  // Every page holds one entry, so the length of the list equals the number of pages read. The
  // total of 9 is never reached, which shows that the cursor and `hasMore` end the reading, not
  // the total.
  const { sent } = serve(() => success({ items: [entry], total: 9, ...pages[sent.length - 1] }))
  const list = await new QueryClient().fetchQuery(vocabularyFullListQuery({ q: 'a b' }))
  expect(list).toMatchObject({ total: 9, cursor: null, hasMore: false })
  expect(list.items).toHaveLength(count)
  // The first request carries no cursor, the second the one from the first answer. A page that
  // returns the cursor it was asked with still counts, but is not followed again.
  expect(sent.map(({ endpoint }) => endpoint.split('?')[1])).toEqual(
    ['limit=100&q=a+b', 'cursor=a&limit=100&q=a+b'].slice(0, count),
  )
})

// The batches are 100, 100 and 50 ids. The successes add up to 99 + 100 + 50 = 249 and the
// failures to 1. The second answer uses other field names and lists no ids, so the joined result
// can't list them either.
test('250 entries are removed by hundreds; one answer without ids leaves none', async () => {
  const ids = Array.from({ length: 250 }, (_, nth) => `e${nth}`)
  const answers = [
    { success_count: 99, failure_count: 1, removed_ids: ['e0'] },
    { success: 100, failed: 0 },
    { success_count: 50, failure_count: 0, removed_ids: ['e249'] },
  ]
  const { sent } = serve(() => success(answers[sent.length - 1]))
  expect(await removeVocabularyBatch(ids)).toEqual({ success: 249, failed: 1 })
  expect(sent.flatMap(({ body }) => JSON.parse(body ?? '').vocabulary_ids)).toEqual(ids)
  // An empty batch is answered without a request: `sent` still holds three.
  expect(await removeVocabularyBatch([])).toEqual({ success: 0, failed: 0, removed_ids: [] })
  expect(sent).toHaveLength(3)
})

// The first hundred succeed and the second request gets no answer, so the list is read to see what
// is left. With 101 ids only e100 is in doubt; it isn't listed, so all 101 are gone and there is
// no error. With 150, two of the last 50 are still listed, which leaves 148 and the error.
test.each([
  ['has removed them', 101, ['e101'], 101, undefined],
  ['has removed some of them', 150, ['e120', 'e149'], 148, 'SERVER_UNREACHABLE'],
  ['can not be asked', 150, null, 100, 'SERVER_UNREACHABLE'],
])(
  'when no answer comes from a server that %s, the notebook tells',
  async (_name, count, listed, gone, code) => {
    const ids = Array.from({ length: count }, (_, nth) => `e${nth}`)
    // `nth` counts requests from 0, so 1 is the second removal.
    serve(({ method, body }, nth) => {
      if (method === 'GET') {
        return listed
          ? success({ items: listed.map((id) => ({ ...entry, id })), hasMore: false })
          : refusal(503)
      }
      if (nth === 1) throw hostFailure('SERVER_UNREACHABLE')
      return success({
        success_count: 100,
        failure_count: 0,
        removed_ids: JSON.parse(body ?? '').vocabulary_ids,
      })
    })
    const { success: removed, removed_ids, error } = await removeVocabularyBatch(ids)
    expect([removed, removed_ids]).toEqual([
      gone,
      ids.filter((id, nth) => nth < 100 || (listed && !listed.includes(id))),
    ])
    expect(error).toEqual(code && expect.objectContaining({ code }))
  },
)

test('a word counts as known when the server says so, with data or without', async () => {
  // A success without data is enough, while a bare body that doesn't report success must reject.
  serve(() => success(undefined))
  await markVocabularyMastered('e1')
  serve(() => ({ body: [] }))
  await expect(markVocabularyMastered('e1')).rejects.toThrow()
})

test('counts without a filter are asked for by the bare path', async () => {
  const { sent } = serve(() => success(null))
  // What the call makes of null data doesn't matter here; only the path is checked, which must not
  // end in a question mark.
  await fetchVocabularyFilterCounts().catch(() => {})
  expect(sent.map(({ endpoint }) => endpoint)).toEqual(['/api/v1/user/vocabulary/filter-counts'])
})

// The entry's own book 'C' beats the preferred 'A'. Where the sources decide, the preferred book
// is taken if it is among them ('B'), otherwise the first one ('A'). With neither, there is no
// book.
test.each([
  [{ source_book_id: 'C', sources: [{ book_id: 'A' }] }, 'A', 'C'],
  [{ source_book_id: '', sources: [{ book_id: 'A' }, { book_id: 'B' }] }, 'B', 'B'],
  [{ source_book_id: '', sources: [{ book_id: 'A' }, { book_id: 'B' }] }, 'C', 'A'],
  [{ source_book_id: null }, 'C', undefined],
])('of %o with %s preferred the book is %s', (from, preferred, book) => {
  expect(sourceBookOfEntry(from, preferred)).toBe(book)
})
