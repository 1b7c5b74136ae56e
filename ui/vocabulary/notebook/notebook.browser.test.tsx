/*
 * Runs the notebook and the search for an entry together as hooks, against a fake host that serves
 * 260 entries in pages. A test may put its own answer in front of the usual ones through answerOf,
 * hold it back with a promise, and look up afterwards what was asked for. Choices are planted in
 * the list view store before the hooks are drawn. The query client, the host and the store are
 * renewed before each test, since leftovers would change which requests are sent.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRouter,
  RouterContextProvider,
} from '@tanstack/react-router'
import { StrictMode, useState } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { drawHook } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import { patchVocabularyListCaches } from '@/ui/word/notebook/list-caches'
import { VOCABULARY_LIST_SCOPE } from './list-preferences'
import { useVocabularyLocate } from './use-vocabulary-locate'
import { useVocabularyNotebook } from './use-vocabulary-notebook'
import type { LocateSearch } from './vocabulary-search'

/**
 * With 260 entries the pages start at 0, 100 and 200, and the last one holds 60.
 */
const PAGE = 100

/** Entries e0, e1 … of the words w0, w1 …; every tenth is a prefix. */
const entries = Array.from({ length: 260 }, (_, nth) =>
  sampleEntry(`word${nth}`, { id: `e${nth}`, content_id: `w${nth}`, target_type_id: nth % 10 === 0 ? 2 : 1 }),
)

/**
 * Every tenth entry from e0 to e250 is a prefix, which makes 26, so 260 - 26 = 234 words remain.
 */
const figures = { all: 260, values: [{ value: 'word', count: 234 }] }
const counts = Object.fromEntries(
  ['books', 'target_types', 'mastered', 'reviewed', 'unknown_count'].map((name) => [name, figures]),
)

/**
 * Returning undefined leaves the request to serve; a promise keeps it open until the test resolves
 * it.
 */
let answerOf: (path: string, search: URLSearchParams) => FakeAnswer | Promise<FakeAnswer> | undefined
let host: ReturnType<typeof fakeHost>

/**
 * Of the filters just the prefix type is honoured; other parameters, such as a book or a search
 * text, leave the list whole.
 */
function serve(path: string, search: URLSearchParams): FakeAnswer {
  if (path === '/vocabulary') {
    const fitting =
      search.get('filter_target_type') === 'prefix'
        ? entries.filter((entry) => entry.target_type_id === 2)
        : entries
    // The cursor is the index of the first entry of the page: none means 0, and the first page
    // hands out '100'. The last page gives null, which ends the loading.
    const from = Number(search.get('cursor') ?? 0)
    const end = from + PAGE
    const hasMore = end < fitting.length
    return success({
      items: fitting.slice(from, end),
      total: fitting.length,
      cursor: hasMore ? String(end) : null,
      hasMore,
    })
  }
  if (path === '/vocabulary/locate') {
    // Counted in the whole list, which is right because the search begins after the filters are
    // gone.
    const position = entries.findIndex((entry) => entry.content_id === search.get('content_id'))
    return success({ found: position !== -1, position: position === -1 ? null : position })
  }
  if (path === '/vocabulary/filter-counts') return success(counts)
  return success({ books: [] })
}

/**
 * Endpoints are relative, and URL needs a base to parse them; the host in it has no other use.
 */
function addressOf(endpoint: string) {
  const { pathname, searchParams } = new URL(endpoint, 'http://api')
  return { path: pathname.replace('/api/v1/user', ''), search: searchParams }
}

/** What was asked for under a path. */
const reads = (path: string) =>
  host.sent
    .map(({ endpoint }) => addressOf(endpoint))
    .filter((read) => read.path === path)
    .map(({ search }) => search)

let client: QueryClient
/**
 * Gathers the flashed id at every render, because a flash ends by itself and polling could miss
 * it.
 */
const flashes = new Set<string | null>()

beforeEach(() => {
  flashes.clear()
  answerOf = () => undefined
  host = fakeHost(({ endpoint }) => {
    const { path, search } = addressOf(endpoint)
    return answerOf(path, search) ?? serve(path, search)
  })
  vi.stubGlobal('desktop', host)
  // The store outlives a drawn page, so choices of one test would filter the list of the next.
  useListViewStateStore.setState({ scopes: {} })
  // Without this the client would repeat a refused request, and the tests of failures would wait
  // for the repeats.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
})
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
})

const remember = (key: string, value: unknown) =>
  useListViewStateStore.getState().setValue(VOCABULARY_LIST_SCOPE, key, value)

/** The notebook opened by another screen; `setSearch` changes its address. */
function useOpenedNotebook(opened: LocateSearch) {
  const notebook = useVocabularyNotebook()
  const [search, setSearch] = useState(opened)
  // Emptying the state plays the part of clearing the address.
  const locate = useVocabularyLocate(notebook, search, () => setSearch({}))
  flashes.add(locate.locateFlashItemId)
  return { notebook, locate, search, setSearch }
}

/**
 * StrictMode runs effects twice on mounting in development, which puts to the test that an entry
 * is taken and its position asked for once.
 */
function open(search: LocateSearch = {}, history = createMemoryHistory()) {
  const router = createRouter({ routeTree: createRootRoute(), history })
  return drawHook(
    () => useOpenedNotebook(search),
    (content) => (
      <StrictMode>
        <QueryClientProvider client={client}>
          <RouterContextProvider router={router}>{content}</RouterContextProvider>
        </QueryClientProvider>
      </StrictMode>
    ),
  )
}

const find = (contentId: string): LocateSearch => ({ locate_word_id: contentId })

test('a word far down the list is found, whatever the list was filtered by', async () => {
  // The filter hides w251, a word, so the search can succeed only after resetting it.
  remember('target_type', ['prefix'])
  const shown = open(find('w251'))
  await expect.poll(() => shown().locate.locatedItemId).toBe('e251')
  expect(shown().locate.locateScrollIndex).toBe(251)
  // Nothing else may have flashed on the way, not even for one render.
  expect(flashes).toEqual(new Set([null, 'e251']))
  expect(shown().notebook.hasActiveFilters).toBe(false)
  expect(shown().search).toEqual({})
  expect(reads('/vocabulary/locate')).toHaveLength(1)
  // The filtered list is read first, then the whole one from its start. Position 251 lies beyond
  // 100 and then beyond 200 entries, so two more pages follow.
  expect(
    reads('/vocabulary').map((search) => search.get('cursor') ?? search.get('filter_target_type')),
  ).toEqual(['prefix', null, '100', '200'])

  // Once the list has scrolled, the index goes back to null, and the same word can be asked for a
  // second time.
  shown().locate.clearLocateScroll()
  await expect.poll(() => shown().locate.locateScrollIndex).toBeNull()
  shown().setSearch(find('w251'))
  await expect.poll(() => shown().locate.locateScrollIndex).toBe(251)
})

test.each([
  [
    'it has left the notebook',
    'gone',
    '/vocabulary/locate',
    success({ found: false, position: null }),
    ['该词已不在生词本'],
  ],
  ['nobody can say where it is', 'w251', '/vocabulary/locate', refusal(503), []],
  ['a page before it fails', 'w251', '/vocabulary?cursor=200', refusal(503), []],
])(
  'a word is given up when %s, and the list never jumps there later',
  async (_why, id, last, answer, notices) => {
    // Set when the answer under test is given. Without it the poll could pass in a quiet moment
    // before that request is sent.
    let isOver = false
    answerOf = (path, search) => {
      const cursor = search.get('cursor')
      // The cursor is part of the comparison, so the failing page at 200 leaves the pages at 0 and
      // 100 to be served as usual.
      if (last !== (cursor ? `${path}?cursor=${cursor}` : path)) return undefined
      isOver = true
      return answer
    }
    const shown = open(find(id))
    await expect.poll(() => isOver && client.isFetching() === 0).toBe(true)
    await expect
      .poll(() => toast.getToasts().map((notice) => 'title' in notice && notice.title))
      .toEqual(notices)

    // From here on the server answers normally, so an abandoned search that was still alive could
    // find w251 while the pages are loaded.
    answerOf = () => undefined
    const asked = host.sent.length
    const loadMore = async () => {
      await shown().notebook.handleLoadMore()
      return shown().notebook.vocabularyList?.items.length
    }
    await expect.poll(loadMore).toBe(260)
    // At most the pages at 100 and 200 were outstanding, so a third request would mean that the
    // search had gone on.
    expect(host.sent.length - asked).toBeLessThanOrEqual(2)
    expect(shown().locate.locatedItemId).toBeNull()
  },
)

test('the list keeps to the book of the last visit before the books are known, and is read once', async () => {
  // Held back so that the list must be read while the names of the books are unknown.
  const books = later<FakeAnswer>()
  answerOf = (path) => (path === '/books' ? books.promise : undefined)
  remember('book', ['b1'])
  const shown = open()
  await expect.poll(() => shown().notebook.vocabularyList?.total).toBe(260)
  books.resolve(
    success({
      books: [
        {
          id: 'b1',
          name: '四级',
          target_exam: null,
          total_words: 1,
          lifecycle_status: 'published',
          is_active: true,
        },
      ],
    }),
  )
  await expect.poll(() => shown().notebook.filterView.dimensions[0]?.valueLabel).toBe('四级')
  // The name changes the label but not the parameters, so it must not cause a second read.
  expect(reads('/vocabulary').map((search) => search.get('filter_book_id'))).toEqual(['b1'])
})

test('a further page waits until the pages before it are read anew', async () => {
  const shown = open()
  await expect.poll(() => shown().notebook.canLoadMore).toBe(true)
  const renewed = later<FakeAnswer>()
  // A request without a cursor is for the first page, so only its renewal is held back.
  answerOf = (path, search) => (path === '/vocabulary' && !search.has('cursor') ? renewed.promise : undefined)
  void client.invalidateQueries({ queryKey: queryKeys.vocabularyListPrefix() })
  await expect.poll(() => shown().notebook.listRefetching).toBe(true)
  // Called while the renewal is open and awaited after it: the call has to wait, not fail.
  const loaded = shown().notebook.handleLoadMore()
  const [first, ...others] = entries
  renewed.resolve(
    success({
      items: [{ ...first, spelling: 'renewed' }, ...others.slice(0, PAGE - 1)],
      total: 260,
      cursor: '100',
      hasMore: true,
    }),
  )
  expect(await loaded).toBe(true)
  await expect.poll(() => shown().notebook.vocabularyList?.items.length).toBe(200)
  // The new spelling shows that asking for page two didn't throw away the renewed first page.
  expect(shown().notebook.vocabularyList?.items[0]?.spelling).toBe('renewed')
})

test('an entry removed while other entries are awaited is gone at once', async () => {
  const shown = open()
  await expect.poll(() => shown().notebook.vocabularyList?.total).toBe(260)
  const next = later<FakeAnswer>()
  // The prefix list is kept waiting, so the entries of the unfiltered list stay on show as
  // outdated ones.
  answerOf = (_path, search) => (search.has('filter_target_type') ? next.promise : undefined)
  remember('target_type', ['prefix'])
  await expect.poll(() => shown().notebook.isListOutdated).toBe(true)
  // Changes the cached lists, while what is on show is borrowed from one of them; the removal must
  // come through there as well.
  patchVocabularyListCaches(client, ['e0'], { kind: 'remove' })
  await expect.poll(() => shown().notebook.vocabularyList?.items[0]?.id).toBe('e1')
  expect(shown().notebook.isListOutdated).toBe(true)
})

test('what is filtered, searched and ordered is what will be studied, unless it has no words', async () => {
  const history = createMemoryHistory()
  remember('target_type', ['prefix'])
  remember('sort', { basis: 'spelling', direction: 'ASC' })
  const shown = open({}, history)
  // Prefixes can't be studied, so this call must lead nowhere, as the unchanged address confirms
  // below.
  shown().notebook.startBatchStudy()
  shown().notebook.handleResetFilters()
  // The spaces around the text must not reach the request.
  shown().notebook.handleSearchQueryChange(' word1 ')
  await expect.poll(() => shown().notebook.listParams.q).toBe('word1')
  expect(history.location.href).toBe('/')
  shown().notebook.startBatchStudy()
  await expect
    .poll(() => history.location.href)
    .toBe('/vocabulary/batch-study?q=word1&sort_by=spelling&sort_order=ASC')
  // Chosen entries are added to the same filters and order, joined by a comma that the address
  // writes as %2C.
  shown().notebook.startBatchStudy(['e1', 'e2'])
  await expect.poll(() => history.location.search).toContain('&vocabulary_ids=e1%2Ce2')
})
