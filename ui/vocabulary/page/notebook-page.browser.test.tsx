/*
 * Runs the whole notebook page in a browser against a host that answers from memory, and checks
 * what is shown, what has the focus and how far the page is scrolled. Each test calls
 * `drawNotebook`, which serves numbered words in pages of a hundred, and then finds rows, details
 * and the scrolled element through the small locators below it. Width matters: tests start at 1400
 * px, where the first entry's detail opens by itself, and one goes down to 1000 px, where it does
 * not.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import { VocabularyPage } from './VocabularyPage'

beforeEach(async () => {
  vi.unstubAllGlobals()
  // The store outlives a test, so scopes left over from one would shape the page of the next.
  useListViewStateStore.setState({ scopes: {} })
  await page.viewport(1400, 800)
  await moveMouseAway()
})

const PAGE_SIZE = 100

/** A notebook of so many pages, of which each further one is refused at those moments before it comes. */
function drawNotebook({ pages = 1, refusals = [] as readonly Promise<void>[] } = {}) {
  // A copy, since the handler takes refusals off the front as further pages are requested.
  const refusalsLeft = [...refusals]
  vi.stubGlobal(
    'desktop',
    fakeHost(async ({ endpoint }) => {
      const { pathname, searchParams } = new URL(endpoint, 'http://api')
      if (!pathname.endsWith('/vocabulary')) return refusal(404)
      // The first request has no cursor and gets page 0, word0 to word99. Cursor 1 gives page 1,
      // which begins at word100.
      const pageIndex = Number(searchParams.get('cursor') ?? 0)
      // Page 0 is never refused and uses up no refusal. Once none are left, `shift` gives
      // undefined and the page is served.
      const refused = pageIndex > 0 && refusalsLeft.shift()
      if (refused) {
        // The request hangs until its promise resolves, so a test can look at the page in the
        // meantime.
        await refused
        return refusal(500)
      }
      return success({
        items: Array.from({ length: PAGE_SIZE }, (_, index) =>
          sampleEntry(`word${pageIndex * PAGE_SIZE + index}`),
        ),
        total: pages * PAGE_SIZE,
        cursor: String(pageIndex + 1),
        hasMore: pageIndex + 1 < pages,
      })
    }),
  )
  const root = createRootRoute()
  const notebook = createRoute({
    getParentRoute: () => root,
    path: '/vocabulary',
    component: VocabularyPage,
  })
  const router = createRouter({
    routeTree: root.addChildren([notebook]),
    history: createMemoryHistory({ initialEntries: ['/vocabulary'] }),
  })
  // A new client for each drawing brings no cached pages along from an earlier test.
  drawOnPage(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
      <div className="h-screen">
        <RouterProvider router={router} />
      </div>
    </QueryClientProvider>,
  )
}

/**
 * Exact, or word1 would also match word10.
 */
const row = (index: number) => page.getByRole('row').getByText(`word${index}`, { exact: true })
const detail = (index: number) => page.getByRole('heading', { name: `word${index}`, exact: true })
/**
 * Looked up anew at each call, because list and grid have separate viewports and the list's may be
 * a new element after a visit to the grid.
 */
const viewport = () => {
  const element = document.querySelector('[aria-label=生词本] [data-scroll-view-viewport]')
  if (!element) throw new Error('There is no list')
  return element
}

it('shows the first entry by itself only where there is room', async () => {
  await page.viewport(1000, 800)
  drawNotebook()
  await expect.element(row(0)).toBeVisible()
  await expect.element(detail(0)).not.toBeInTheDocument()
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(detail(0)).toBeVisible()
  await page.viewport(1400, 800)
  await expect.element(detail(0)).toBeVisible()
  // Narrowing drops the request that the arrow key made, so the detail that survived the widening
  // goes now.
  await page.viewport(1000, 800)
  await expect.element(detail(0)).not.toBeInTheDocument()
  await page.getByRole('checkbox', { name: '选择 word5', exact: true }).click()
  // The step lands on word5, the row just ticked, and not on word0, which was open before.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(detail(5)).toBeVisible()
})

it('goes through the list by keyboard, which is never without a place', async () => {
  drawNotebook()
  await expect.element(detail(0)).toBeVisible()
  // From word0 there is nothing further up, so the two steps down end at word2.
  await userEvent.keyboard('{ArrowUp}{ArrowDown}{ArrowDown}')
  await expect.element(detail(2)).toBeVisible()
  await expect.element(page.getByRole('row', { name: 'word2', exact: true })).toHaveFocus()
  await page.getByRole('button', { name: '关闭生词详情' }).click()
  await expect.element(detail(2)).not.toBeInTheDocument()
  await expect.poll(() => document.activeElement).toBe(viewport())
  // Closing keeps the entry's place, so one step from word2 leads to word3.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(detail(3)).toBeVisible()
})

it('tells of every further page that fails, and keeps what is there', async () => {
  const second = later<void>()
  drawNotebook({ pages: 2, refusals: [Promise.resolve(), second.promise] })
  await expect.element(row(0)).toBeVisible()
  // The browser clamps this to the end of the list, where the next page is called for.
  viewport().scrollTop = 1e6
  const failure = page.getByText('继续加载生词失败')
  const retry = page.getByRole('table').getByRole('button', { name: '重试' })
  await expect.element(failure).toBeVisible()
  await retry.click()
  await expect.element(failure).not.toBeInTheDocument()
  second.resolve()
  await expect.element(failure).toBeVisible()
  await expect.element(row(99)).toBeVisible()
  // Both refusals are used up, so the third request for page 1 succeeds and brings word100.
  await retry.click()
  await expect.element(row(100)).toBeInTheDocument()
})

it('finds list and grid where each was left', async () => {
  drawNotebook()
  await expect.element(row(0)).toBeVisible()
  viewport().scrollTop = 2000
  await expect.element(row(50)).toBeVisible()
  await page.getByRole('radio', { name: '网格' }).click()
  const grid = page.getByRole('region', { name: '生词网格' })
  // The key must neither bring the list back nor scroll the grid, which starts at 0 whatever the
  // list's offset.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(grid).toBeVisible()
  expect(grid.element().scrollTop).toBe(0)
  grid.element().scrollTop = 600
  await page.getByRole('radio', { name: '列表' }).click()
  await expect.element(row(50)).toBeVisible()
  expect(viewport().scrollTop).toBe(2000)
  await page.getByRole('radio', { name: '网格' }).click()
  await expect.poll(() => grid.element().scrollTop).toBe(600)
})
