/*
 * Checks the explorer adapter in a real browser against a fake host: the menu it offers, the
 * content it reads and the refusals it explains. Requests go through the stubbed `desktop` global
 * to `answerTo`, which remembers in `entryId` whether something was put into the notebook. Later
 * reads of the word carry that id, so a test can see a change come back from the server's side.
 * Client, adapter and host are new for each test, while the router and its history are shared by
 * the whole file.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRouter,
  RouterContextProvider,
} from '@tanstack/react-router'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { APIError } from '@/shared/contracts/failures/api-error'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useBlockedSurfaceStore } from '@/ui/core/connectivity/blocked-surface'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/kit/popups/dropdown-menu'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleWordDetail } from '@/ui/word/content/words.fixture'
import type { ActionMenuParameters, ExploredTarget } from '@/ui/word/links/content-explorer'
import { createContentExplorerAdapter } from './create-content-explorer-adapter'

const word = { targetType: 'word', targetId: 'act', source: null } as const
const root = { targetType: 'root', targetId: 'ag', source: null } as const

let client: QueryClient
let adapter: ReturnType<typeof createContentExplorerAdapter>
let entryId: string | null
let sent: ReturnType<typeof fakeHost>['sent']

/**
 * The order of the checks matters: a request about mnemonic marks is answered first, so that even
 * a POST there creates no notebook entry. Any other POST sets `entryId`, and a word read
 * afterwards comes with it as vocabulary_id. What remains is answered as the root "ag", whose
 * memory_method is null on purpose for the test that reads it.
 */
function answerTo(method: string, endpoint: string): unknown {
  if (endpoint.includes('/mnemonic-marks')) return { items: [] }
  if (method === 'POST') {
    entryId = 'entry'
    return { id: entryId }
  }
  if (endpoint.includes('/content/word/')) return sampleWordDetail('act', { vocabulary_id: entryId })
  return {
    id: 'ag',
    spelling: 'ag',
    root_type: 'root',
    meaning: '做',
    memory_method: null,
    markup_links: [],
    vocabulary_id: null,
    word_count: 2,
    quota_deferrals: [],
  }
}

beforeEach(async () => {
  await moveMouseAway()
  entryId = null
  const host = fakeHost(({ method, endpoint }) => success(answerTo(method, endpoint)))
  sent = host.sent
  vi.stubGlobal('desktop', host)
  // Without retries a failed read shows at once. The stale time of a minute outlasts a test, so
  // content read again comes from the cache unless something has refreshed or invalidated it.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, staleTime: 60_000 } } })
  adapter = createContentExplorerAdapter(client)
})
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
})

/**
 * A memory history starts with the single entry "/". The notebook test goes back to it at its end.
 */
const history = createMemoryHistory()
const router = createRouter({ routeTree: createRootRoute(), history })

const draw = (content: React.ReactNode) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <RouterContextProvider router={router}>{content}</RouterContextProvider>
    </QueryClientProvider>,
  )

function Menu(
  parameters: Pick<ActionMenuParameters, keyof ExploredTarget | 'vocabularyId'> &
    Partial<Pick<ActionMenuParameters, 'closePopover'>>,
) {
  // The defaults stand before the spread, so a `closePopover` given by a test replaces the empty
  // one. The adapter supplies only the items; the dropdown around them belongs to this helper.
  return adapter.renderActionMenu(
    { title: 'act', contentBookId: 'book', closePopover() {}, ...parameters },
    (items) => (
      <DropdownMenu>
        <DropdownMenuTrigger>更多操作</DropdownMenuTrigger>
        <DropdownMenuContent>{items}</DropdownMenuContent>
      </DropdownMenu>
    ),
  )
}

/**
 * Reads the page anew at each call, which lets `expect.poll` wait for the menu to open.
 */
const items = () =>
  page
    .getByRole('menuitem')
    .elements()
    .map((item) => item.textContent)

// vocabularyId has three states here: an id for an entry, null for no entry, and undefined for not
// known. In the last case neither adding nor removing is offered, since either could be wrong. A
// root has no item for mnemonic marks.
it.each([
  ['a word', word, null, ['加入生词本', '添加巧记标记']],
  ['a word in the notebook', word, 'entry', ['从生词本移除', '在生词本中查看', '添加巧记标记']],
  ['a word of which nobody knows', word, undefined, ['添加巧记标记']],
  ['a root', root, null, ['加入生词本']],
])('offers for %s what can be done with it', async (_what, target, vocabularyId, expected) => {
  draw(<Menu {...target} vocabularyId={vocabularyId} />)
  await userEvent.click(page.getByRole('button', { name: '更多操作' }))
  await expect.poll(items).toEqual(expected)
})

it('shows a root in the notebook, in one step of the history, and leaves its popover', async () => {
  const closePopover = vi.fn()
  draw(<Menu {...root} vocabularyId="entry" closePopover={closePopover} />)
  async function showInNotebook() {
    await userEvent.click(page.getByRole('button', { name: '更多操作' }))
    await userEvent.click(page.getByRole('menuitem', { name: '在生词本中查看' }))
    await expect
      .poll(() => history.location.href)
      .toBe('/vocabulary?locate_word_id=ag&locate_target_type=root')
  }
  await showInNotebook()
  expect(closePopover).toHaveBeenCalledOnce()
  // Takes the locate parameters away again, as if the notebook had used them up. The history is
  // changed directly, so the router has to load before it knows the new address.
  history.replace('/vocabulary')
  await router.load()
  // The second showing starts from the notebook and must replace its entry. Were it pushed, the
  // history would be "/", "/vocabulary" and the located address, and one step back would end at
  // "/vocabulary" instead of "/".
  await showInNotebook()
  history.back()
  await expect.poll(() => history.location.pathname).toBe('/')
})

/** As a popover reads and keeps its content. */
function Popover() {
  const { data } = useQuery({
    queryKey: queryKeys.markupPopoverRequest('word', 'act', ''),
    // The menu is drawn only once this has answered, so a visible button means that the word has
    // been read.
    queryFn: () => adapter.fetchContent(word),
  })
  return (
    <div role="dialog" aria-label="act">
      {data && <Menu {...word} vocabularyId={data.data.vocabulary_id} />}
    </div>
  )
}

it('puts a word into the notebook by key, and knows of it when it is opened again', async () => {
  draw(<Popover />)
  await expect.element(page.getByRole('button', { name: '更多操作' })).toBeVisible()
  await userEvent.keyboard('s')
  await expect.poll(() => entryId).toBe('entry')
  // The POST alone is not enough: reads that follow it must also end before the popover is closed,
  // or the next one could open on the old answer.
  await expect.poll(() => client.isFetching()).toBe(0)
  draw(null)
  draw(<Popover />)
  // The popover's answer is still fresh by the stale time, so "remove" comes first only if adding
  // the word also reached this cached copy.
  await userEvent.click(page.getByRole('button', { name: '更多操作' }))
  expect(items()[0]).toBe('从生词本移除')
})

it('reads a word with the sentences of the book in study, and a root without an empty memory', async () => {
  const read = async (target: ExploredTarget) => {
    // Emptied in place, because `sent` is the very array that the fake host exposes. Each read
    // then lists its own requests only.
    sent.length = 0
    const { data } = await adapter.fetchContent(target)
    return { data, asked: sent.map(({ endpoint }) => endpoint.replace('/api/v1/user/content/', '')) }
  }
  expect((await read(word)).asked).toEqual(['word/act?accent=us'])
  // Drops the word read just before, which would otherwise be answered from the cache and send
  // nothing.
  client.clear()
  client.setQueryData(queryKeys.books(), [{ id: 'b1', is_active: true }])
  // The sentences are asked for first, since their prefetch starts before the word is fetched.
  expect((await read(word)).asked).toEqual([
    'word/act/sentence-zone?book_id=b1&projection=free',
    'word/act?accent=us',
  ])
  // The host answered null, which toMatchObject would not accept for undefined.
  expect((await read(root)).data).toMatchObject({ spelling: 'ag', memory_method: undefined })
})

it('explains a refusal and leads on from there, and leaves other failures to the popover', async () => {
  const refusal = (code: string) => adapter.renderAccessBlocked(new APIError('', code, 403))
  // Null tells the popover that this failure isn't an access refusal and is its own to show.
  expect(refusal('NETWORK_OFFLINE')).toBeNull()
  draw(refusal('CONTENT_BOOK_REQUIRED'))
  await expect.element(page.getByRole('alert')).toHaveTextContent('需要先选择一本词书')
  // No name is given, so the click also needs this to be the only button on the page.
  await userEvent.click(page.getByRole('button'))
  expect(useBookSelectionStore.getState().stageOpen).toBe(true)
  draw(refusal('CONTENT_ACCESS_SUSPENDED'))
  await userEvent.click(page.getByRole('button', { name: '点击联系客服' }))
  expect(useBlockedSurfaceStore.getState().requestedError?.code).toBe('CONTENT_ACCESS_SUSPENDED')
})
