/*
 * Tests the plan page in a real browser against a fake host, with a real router and query client.
 * Each test starts serve with a ReviewAccess, draws the page with drawPlan, and then changes the
 * returned server object to alter later answers. Holding back single reads makes the order of
 * requests visible, and the log of reads shows what was asked for.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  Outlet,
  RouterProvider,
} from '@tanstack/react-router'
import { toast } from 'sonner'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { fakeHost, hostFailure, later, success } from '@/ui/core/api/host.fixture'
import { sampleBook, samplePlanDay, sampleScope } from '@/ui/core/books/books.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { BookPlanPage } from './BookPlanPage'
import { validateBookPlanSearch } from './book-plan-search'

afterEach(() => {
  // Toasts live outside the React tree, so they would stay on into the next test.
  toast.dismiss()
  vi.unstubAllGlobals()
})

/**
 * The first book is active at the start; the second is there for tests that switch books.
 */
const [first, second] = ['0b9d3c1e-5f1f-4c55-9a39-6b0a4c4f2d10', '1c8e4d2f-6a2a-4d66-8b4a-7c1b5d5a3e21']

const locked: ReviewAccess = {
  is_unlocked: false,
  uncompleted_study_days: [2, 3],
  lock_reason: null,
  study_stage_status: 'on_track',
  current_study_day: 3,
}
/**
 * Differs from locked in just these two fields, so the stage status stays on_track.
 */
const unlocked: ReviewAccess = { ...locked, is_unlocked: true, uncompleted_study_days: [] }
/**
 * Three study Days against two review Days: the number of cards alone tells which side is drawn.
 */
const plans = {
  study: [1, 2, 3].map((day) => samplePlanDay(day)),
  review: [1, 2].map((day) => samplePlanDay(day, { mode: 'review', total_words: 100 })),
}

/** A server whose answers wait as long as `held` resolves to. It notes what is read of the plan. */
function serve(access: ReviewAccess) {
  // Tests may replace these fields at any time, because the handler looks them up anew with each
  // request.
  const server = { access, activeBook: first, reads: [] as string[], hold: async (_read: string) => {} }
  vi.stubGlobal(
    'desktop',
    fakeHost(async ({ endpoint }) => {
      // Catches the end of the endpoint, such as plan?mode=study, and leaves out which book was
      // asked for. Both books therefore get the same access and the same plans.
      const read = /(review-access|plan\?mode=\w+)$/.exec(endpoint)?.[1]
      if (read) {
        // Noted before the wait, so a test can see a request that has no answer yet.
        server.reads.push(read)
        // A hold that throws makes this read fail, which is how a test lets one read fail and
        // another succeed.
        await server.hold(read)
        if (read === 'review-access') return success(server.access)
        return success({
          days: read.endsWith('review') ? plans.review : plans.study,
          plan_align_prompt: null,
        })
      }
      if (endpoint.endsWith('/scope')) return success(sampleScope())
      if (endpoint.endsWith('/latest-judgment')) return success({ available: false })
      return success({
        books: [first, second].map((id) => sampleBook(id, { is_active: id === server.activeBook })),
      })
    }),
  )
  return server
}

/**
 * The pages the practices lead to. The test of old links registers them, so that there is
 * somewhere to go.
 */
const practicePaths = ['learn/rage/$bookId', 'learn/speed/$bookId', 'learn/fsrs/$bookId', 'recap/sweep']

function drawPlan(search = '', otherPages: readonly string[] = []) {
  const rootRoute = createRootRoute({ component: Outlet })
  // Has an id and no path, so it adds nothing to the address: the plan lies at /book-plan.
  const appRoute = createRoute({ getParentRoute: () => rootRoute, id: '_app', component: Outlet })
  const planRoute = createRoute({
    getParentRoute: () => appRoute,
    path: 'book-plan',
    validateSearch: validateBookPlanSearch,
    component: BookPlanPage,
  })
  // These routes have no component, since the tests look only at the address they lead to.
  const others = otherPages.map((path) => createRoute({ getParentRoute: () => appRoute, path }))
  const router = createRouter({
    routeTree: rootRoute.addChildren([appRoute.addChildren([planRoute, ...others])]),
    history: createMemoryHistory({ initialEntries: [`/book-plan${search}`] }),
  })
  // A new client for each drawing starts with an empty cache, and without retries a failed read
  // shows at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <RouterProvider router={router} />
      <Toaster />
    </QueryClientProvider>,
  )
  return { router, client }
}

/**
 * Looked up anew at each use. The fillers of the wall are aria-hidden and so not found by role,
 * which makes the count that of the Days.
 */
const days = page.getByRole('region', { name: 'Day 计划', exact: true }).getByRole('listitem')
const sideOption = (name: string) => page.getByRole('radio', { name })

test('the review side is read once it is known to be open, and each side stays until the other is there', async () => {
  const access = later<void>()
  const review = later<void>()
  const server = serve(unlocked)
  server.hold = (read) => (read === 'review-access' ? access.promise : Promise.resolve())
  const { router } = drawPlan()
  // The access read is still held, and no plan has been asked for yet.
  await expect.poll(() => server.reads).toEqual(['review-access'])
  access.resolve()
  await expect.element(sideOption('复习阶段')).toBeChecked()
  await expect.poll(() => days.elements().length).toBe(2)
  // The address names no side, so the open review side was chosen, and the study plan was never
  // read on the way.
  expect(server.reads).toEqual(['review-access', 'plan?mode=review'])

  // The same kind of gate now holds the study plan: the address changes at once, yet the two
  // review cards stay until the gate opens, and then there are three.
  server.hold = () => review.promise
  await userEvent.click(sideOption('学习阶段'))
  await expect.poll(() => router.latestLocation.href).toBe('/book-plan?mode=study')
  await expect.poll(() => server.reads.at(-1)).toBe('plan?mode=study')
  expect(days.elements()).toHaveLength(2)
  review.resolve()
  await expect.poll(() => days.elements().length).toBe(3)
})

test('a locked review side says why, and only to the book that it belongs to', async () => {
  const server = serve(locked)
  const access = later<void>()
  server.hold = (read) => (read === 'review-access' ? access.promise : Promise.resolve())
  drawPlan('?mode=study')
  // The fake host answers that no judgment is available, so this text shows that the page is drawn
  // while the access is still open.
  await expect.element(page.getByText('开始学习后显示本书已学进度')).toBeVisible()
  // Until it is known whether reviewing is open, a press could lead nowhere.
  await expect.element(sideOption('复习阶段')).not.toBeInTheDocument()
  access.resolve()
  await expect.element(sideOption('复习阶段')).toBeVisible()

  drawOnPage(null)
  // The address asks for the review side, but the lock wins: study is checked and the review plan
  // is not read.
  const { router, client } = drawPlan('?mode=review&review_locked=1')
  await expect.element(sideOption('学习阶段')).toBeChecked()
  const fact = page.getByRole('button', { name: '复习阶段未开放 · 还有 2 个 Day 没学完' })
  await expect.element(fact).toBeVisible()
  expect(server.reads).not.toContain('plan?mode=review')

  await userEvent.click(sideOption('复习阶段'))
  const reasons = page.getByRole('dialog', { name: '复习阶段还没解锁' })
  await expect.element(reasons).toBeVisible()

  // The second book is just as locked, since the server's access is the same. The notice and the
  // dialog must therefore go because the book changed, and review_locked leaves the address with
  // them.
  server.activeBook = second
  await client.invalidateQueries({ queryKey: queryKeys.books() })
  await expect.poll(() => router.latestLocation.href).toBe('/book-plan?mode=review')
  await expect.element(fact).not.toBeInTheDocument()
  await expect.element(reasons).not.toBeInTheDocument()
})

test('why reviewing is locked is told at once, even without the plan, and with its Days of now', async () => {
  const server = serve(locked)
  // Only the access can be read, so the dialog opens without knowing its Days.
  server.hold = async (read) => {
    if (read !== 'review-access') throw hostFailure('SERVER_UNREACHABLE')
  }
  drawPlan()
  const reasons = page.getByRole('dialog', { name: '复习阶段还没解锁' })
  await userEvent.click(sideOption('复习阶段'))
  await expect.element(reasons).toBeVisible()
  // Unknown Days must not pass for finished ones.
  await expect.element(reasons.getByText(/已完成/)).not.toBeInTheDocument()
  await userEvent.keyboard('{Escape}')
  await expect.element(reasons).not.toBeInTheDocument()

  server.hold = async () => {}
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  await expect.poll(() => days.elements().length).toBe(3)
  // The Days have arrived by now, but a closed dialog doesn't come back because of that.
  await expect.element(reasons).not.toBeInTheDocument()

  // Day 2 has been finished meanwhile. Opening the dialog reads access and plan again, so it lists
  // one Day and not the two known before.
  server.access = { ...locked, uncompleted_study_days: [3] }
  server.reads.length = 0
  await userEvent.click(sideOption('复习阶段'))
  await expect.poll(() => reasons.getByRole('listitem').elements().length).toBe(1)
  // Sorted, because the order of the two reads isn't part of what is promised.
  expect(server.reads.toSorted()).toEqual(['plan?mode=study', 'review-access'])
})

test('a plan that has begun meanwhile no longer says when it will', async () => {
  const server = serve({ ...locked, study_stage_status: 'unanchored' })
  const { router } = drawPlan('', ['dashboard'])
  const start = page.getByText('计划从你学第一个词那天开始，每天往后推一个 Day')
  await expect.element(start).toBeVisible()
  // Leaving and coming back keeps the same query client, so the old status may still be cached
  // when the plan opens again.
  await router.navigate({ to: '/dashboard' })
  server.access = { ...locked, study_stage_status: 'on_track' }
  await router.navigate({ to: '/book-plan' })
  await expect.poll(() => days.elements().length).toBe(3)
  await expect.element(start).not.toBeInTheDocument()
})

test('every learner hears once of a Day that it lies behind, however often the plan is opened', async () => {
  const server = serve({ ...locked, study_stage_status: 'overdue_backfill' })
  // The history also holds toasts that are already dismissed, so the count only grows.
  const toldSoFar = () =>
    toast.getHistory().filter((shown) => 'title' in shown && /^DAY \d 尚未完成$/.test(`${shown.title}`))
      .length
  // The last column is the running total. Repeating a row adds nothing, while another Day, book or
  // account adds one. The final row goes back to the first account, book and Day and stays at 4,
  // so what was told before is still remembered after others came between.
  for (const [account, activeBook, day, told] of [
    ['one', first, 3, 1],
    ['one', first, 3, 1],
    ['one', first, 4, 2],
    ['one', second, 3, 3],
    ['other', second, 3, 4],
    ['one', first, 3, 4],
  ] as const) {
    server.access = { ...server.access, current_study_day: day }
    switchStorageAccount(account)
    server.activeBook = activeBook
    // Takes the old page away, so that the next drawing opens the plan anew.
    drawOnPage(null)
    drawPlan()
    await expect.poll(() => days.elements().length).toBe(3)
    expect(toldSoFar()).toBe(told)
  }
})

test('an old link leads on to its practice, and the plan offers the others', async () => {
  serve(unlocked)
  // The link names no book, so the active one is used. The record intent travels as JSON in the
  // address and arrives as an object.
  const { router } = drawPlan(
    `?practice=rage&record_intent=${encodeURIComponent('{"id":"r1","intent":"continue"}')}`,
    practicePaths,
  )
  await expect.poll(() => router.latestLocation.pathname).toBe(`/learn/rage/${first}`)
  expect(router.latestLocation.search).toEqual({
    side: 'review',
    record_intent: { id: 'r1', intent: 'continue' },
  })
  for (const [name, href] of [
    ['竞速模式', `/learn/speed/${first}?side=review`],
    ['智能复习', `/learn/fsrs/${first}`],
    ['扫荡复盘', `/recap/sweep?book_id=${first}&mode=review`],
  ] as const) {
    // Each press leaves the plan, so every round starts by going back to it.
    await router.navigate({ to: '/book-plan' })
    await userEvent.click(page.getByRole('button', { name }))
    await expect.poll(() => router.latestLocation.href).toBe(href)
  }
})
