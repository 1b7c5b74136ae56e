/*
 * Runs the roots page in a real router with an address kept in memory, and checks that the shown
 * root and the address follow each other. The faked host answers by the end of the path, and two
 * promises let a test hold back the list of roots or the arrival at another page. The tests read
 * the router's latest location as well as the page, since a navigation changes the one before the
 * other.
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
import { page } from 'vitest/browser'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { sampleBook } from '@/ui/core/books/books.fixture'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleItem, samplePage, sampleRoot, sampleSection } from '@/ui/roots/family/family.fixture'
import { RootsPage } from './RootsPage'
import { validateRootsSearch } from './roots-search'

// Stubs, the list view store and the mouse position outlive a test, so each is put back before the
// next.
beforeEach(async () => {
  vi.unstubAllGlobals()
  useListViewStateStore.setState({ scopes: {} })
  await moveMouseAway()
})

/**
 * The meaning holds the id, so the text on the page tells which root is drawn.
 */
const rootOf = (id: string) => sampleRoot({ id, spelling: id, meaning: `${id} 的意思` })

/** Three roots, each with two sections of which one has nothing to show. `beforeList` holds their list back. */
function serve(beforeList?: Promise<void>) {
  vi.stubGlobal(
    'desktop',
    fakeHost(async ({ endpoint }) => {
      const { pathname } = new URL(endpoint, 'http://api')
      if (pathname.endsWith('/books')) return success({ books: [sampleBook('b1', { is_active: true })] })
      if (pathname.endsWith('/outline')) {
        // The id is the second part from the end: a path that ends in /act/outline gives act.
        const id = decodeURIComponent(pathname.split('/').at(-2) ?? '')
        return success({
          content: { ...rootOf(id), sections: ['来源', '拓展'].map((name) => sampleSection(name)) },
        })
      }
      if (pathname.endsWith('/items')) {
        // The URL keeps Chinese text percent-encoded, so the name is found only after decoding.
        const isEmpty = decodeURIComponent(pathname).includes('拓展')
        return success(samplePage(isEmpty ? [] : [sampleItem('再看一眼：[[respect]]')]))
      }
      if (!pathname.endsWith('/roots')) return refusal(404)
      // Without a promise this waits for undefined and goes on directly.
      await beforeList
      return success({ items: ['spect', 'act', 'agr'].map(rootOf), cursor: null })
    }),
  )
}

/**
 * The loader of the other page holds a navigation there until beforeOther settles. Until then the
 * roots page stays drawn.
 */
function drawPage(address: string, beforeOther?: Promise<void>) {
  const root = createRootRoute()
  const routeTree = root.addChildren([
    createRoute({
      getParentRoute: () => root,
      path: '/root-quorvane',
      validateSearch: validateRootsSearch,
      component: RootsPage,
    }),
    createRoute({ getParentRoute: () => root, path: '/other', loader: () => beforeOther }),
  ])
  const router = createRouter({ routeTree, history: createMemoryHistory({ initialEntries: [address] }) })
  drawOnPage(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  return { router, goTo: (href: string) => router.navigate({ href }) }
}

const detail = (text: string) => page.getByRole('region', { name: '构词元素详情' }).getByText(text)
const row = (spelling: string) => page.getByRole('button', { name: `查看词根 ${spelling}` })

it('keeps the shown root and the address together', async () => {
  serve()
  const { router, goTo } = drawPage('/root-quorvane')
  await expect.element(detail('spect 的意思')).toBeVisible()
  // An address without a root gets the first of the list, spect.
  expect(router.latestLocation.href).toBe('/root-quorvane?root_id=spect')
  await row('act').click()
  await expect.element(detail('act 的意思')).toBeVisible()
  expect(router.latestLocation.href).toBe('/root-quorvane?root_id=act')
  await goTo('/root-quorvane?root_id=agr')
  await expect.element(detail('agr 的意思')).toBeVisible()
  await expect.element(row('agr')).toHaveAttribute('aria-pressed', 'true')
  // The page stays drawn and keeps agr, so it writes that id back into the bare address.
  await goTo('/root-quorvane')
  await expect.poll(() => router.latestLocation.href).toBe('/root-quorvane?root_id=agr')
  await goTo('/other')
  await goTo('/root-quorvane')
  // Leaving has dropped the kept root, so the choice starts again with the first of the list.
  await expect.poll(() => router.latestLocation.href).toBe('/root-quorvane?root_id=spect')
})

it('selects nothing once the learner is on the way to another page', async () => {
  const list = later<void>()
  const other = later<void>()
  serve(list.promise)
  const { router, goTo } = drawPage('/root-quorvane', other.promise)
  await expect.element(page.getByRole('region', { name: '词根列表' })).toBeVisible()
  // Not awaited, because the arrival can't end before the loader is released below.
  const arrival = goTo('/other')
  list.resolve()
  await expect.element(row('spect')).toBeVisible()
  // Selecting the first root would have written the address of the roots page over this one.
  expect(router.latestLocation.href).toBe('/other')
  other.resolve()
  await arrival
  expect(router.latestLocation.href).toBe('/other')
})

it('shows a picked word beside its root until there is no room for both', async () => {
  await page.viewport(1300, 800)
  serve()
  drawPage('/root-quorvane?root_id=spect')
  await expect.element(detail('来源')).toBeVisible()
  // The items of this section come back empty, so its heading must go too.
  await expect.element(detail('拓展')).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'respect' }).click()
  const card = page.getByRole('region', { name: '单词 Inspector' })
  await expect.element(card.getByRole('heading', { name: 'respect' })).toBeVisible()
  await page.viewport(1000, 800)
  await expect.element(card).not.toBeInTheDocument()
})

// Two dots are a non-empty string, so validateRootsSearch passes them on as an id and the page has
// to report the failure. Picking a row must still lead out of it.
it('explains an address that names no root', async () => {
  serve()
  drawPage('/root-quorvane?root_id=..')
  await expect.element(detail('构词元素加载失败')).toBeVisible()
  await row('act').click()
  await expect.element(detail('act 的意思')).toBeVisible()
})
