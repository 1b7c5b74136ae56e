/*
 * Runs the round introduction, the review gate and the countdown in a real browser page. A fake
 * host put in place of the global `desktop` answers the requests, and the tests change its answers
 * to play a locked book, a failing server or a slow one. The query client is a variable shared by
 * the tests: those that need a cache replace it before they draw, then use it to seed, invalidate
 * or inspect what the components read.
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
import { type ReactNode, StrictMode } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { APIError } from '@/shared/contracts/failures/api-error'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { reviewAccessQueryOptions } from '@/ui/core/books/review-access'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { CountdownRing } from './CountdownRing'
import { FiveRoundIntroDialog } from './FiveRoundIntroDialog'
import { ReviewRouteGate } from './ReviewRouteGate'
import { useReviewRoundPath } from './use-review-round-path'

// Fake timers or a host left behind would reach into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Reads `client` when called, so a test has to assign its new client before it draws.
 */
const withCache = (content: ReactNode) => (
  <StrictMode>
    <QueryClientProvider client={client}>{content}</QueryClientProvider>
  </StrictMode>
)
let client = new QueryClient()

const onDismiss = vi.fn()

/**
 * The least screen that joins the hook to the dialog. The introduction depends on the round alone,
 * so one word without a sentence is enough.
 */
function Session({ round }: { readonly round: ReviewRound }) {
  const { introOpen, introRound, setIntroOpen, confirmIntro, settingsReady } = useReviewRoundPath({
    enabled: true,
    round,
    exampleSentence: undefined,
    currentWordId: 'word',
    // R1 and R2 show details upfront, so the hook does call this; the test has no use for it.
    revealDetails: () => {},
  })
  return (
    <FiveRoundIntroDialog
      round={introRound}
      open={introOpen}
      onOpenChange={setIntroOpen}
      onConfirm={confirmIntro}
      onDismiss={onDismiss}
      confirmEnabled={settingsReady}
    />
  )
}

test('each round is introduced once, even when the server does not learn of it', async () => {
  client = new QueryClient()
  // The acknowledgement fails and the server goes on listing no round as seen, so a renewed read
  // says that R1 is still due.
  const host = fakeHost(({ method }) =>
    method === 'PUT' ? refusal(503) : success({ guide_version: 1, seen_rounds: [], suppressed: false }),
  )
  vi.stubGlobal('desktop', host)
  const draw = (round: ReviewRound) => drawOnPage(withCache(<Session round={round} />))
  const intro = page.getByRole('dialog')
  draw('R1')
  await expect.element(intro).toHaveAccessibleName('第一遍精读')
  await expect.element(page.getByRole('button', { name: '知道了，开始本轮' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(intro).not.toBeInTheDocument()
  draw('R2')
  await expect.element(intro).toHaveAccessibleName('第二遍重读')
  // Only what the hook remembers on this screen can keep R1 closed here.
  draw('R1')
  await expect.element(intro).not.toBeInTheDocument()

  draw('R2')
  await expect.element(intro).toBeVisible()
  // Escape is reported through onDismiss but doesn't count as a confirmation: R2 stays due.
  await userEvent.keyboard('{Escape}')
  expect(onDismiss).toHaveBeenCalledOnce()
})

const books = (activeId: string) => ({
  books: ['gated', 'other'].map((id) => ({
    id,
    name: id,
    target_exam: null,
    total_words: 30,
    lifecycle_status: 'published',
    is_active: id === activeId,
  })),
})

/**
 * The gate looks at is_unlocked alone; the other fields merely complete the contract.
 */
const access = (is_unlocked: boolean): ReviewAccess => ({
  is_unlocked,
  uncompleted_study_days: [],
  lock_reason: null,
  study_stage_status: 'in_progress',
  current_study_day: 1,
})

const { queryKey } = reviewAccessQueryOptions('gated')

const drawReview = vi.fn(() => 'the review')

/** `known`: what the page before has read already. */
function drawGate(isUnlocked: () => boolean | Promise<boolean>, known?: ReviewAccess) {
  drawReview.mockClear()
  client = new QueryClient()
  if (known) client.setQueryData(queryKey, known)
  let active = 'other'
  // Each request waits for isUnlocked first, so a promise left pending holds back all answers
  // alike.
  const host = fakeHost(async ({ endpoint, method }) => {
    const is_unlocked = await isUnlocked()
    if (endpoint.endsWith('/ping')) return { body: { status: 'ok' } }
    if (endpoint.endsWith('/review-access')) return success(access(is_unlocked))
    if (method === 'GET') return success(books(active))
    // A write to any other endpoint is taken as the choice of the gated book, and later lists show
    // it as active.
    active = 'gated'
    return success({ book_id: active })
  })
  vi.stubGlobal('desktop', host)
  const root = createRootRoute({ component: Outlet })
  const gated = createRoute({
    getParentRoute: () => root,
    path: '/review',
    component: () => <ReviewRouteGate bookId="gated">{drawReview}</ReviewRouteGate>,
  })
  const plan = createRoute({ getParentRoute: () => root, path: '/book-plan', component: () => 'the plan' })
  // The history starts at its last entry, /review, with one page before it.
  const history = createMemoryHistory({ initialEntries: ['/before', '/review'] })
  const router = createRouter({ routeTree: root.addChildren([gated, plan]), history })
  drawOnPage(withCache(<RouterProvider router={router} />))
  return { history, active: () => active }
}

test('a locked book leads to its own plan, which takes the place of the page', async () => {
  const { history, active } = drawGate(() => false)
  const planKey = queryKeys.bookPlanDetail('gated', 'study')
  // Seeded only now, because drawGate replaces the client. It stands for a plan read before the
  // book was locked, which must not be trusted on arrival.
  client.setQueryData(planKey, 'every Day finished')
  await expect.poll(() => history.location.href).toBe('/book-plan?mode=study&review_locked=1')
  expect(client.getQueryState(planKey)?.isInvalidated).toBe(true)
  expect(active()).toBe('gated')
  // Two entries before and two after: the plan replaced /review, where a push would have made
  // three.
  expect(history.length).toBe(2)
})

test('the gate stays open while the answer that opened it gets old, and when it can’t be read again', async () => {
  drawGate(() => true, access(true))
  // Each step clears the mock first, so a new call proves that the gate rendered its children
  // again after the change.
  const isDrawnAnew = () => expect.poll(() => drawReview.mock.calls.length).toBeGreaterThan(0)
  await isDrawnAnew()
  drawReview.mockClear()
  // Marks the answer as stale without reading it again, so that age alone is tested.
  await client.invalidateQueries({ queryKey, refetchType: 'none' })
  await isDrawnAnew()
  vi.stubGlobal(
    'desktop',
    fakeHost(() => refusal(503)),
  )
  drawReview.mockClear()
  // The failed read leaves the earlier data in the cache, and the book stays confirmed, so the
  // gate has no reason to close.
  await client.refetchQueries({ queryKey })
  await isDrawnAnew()
  await expect.element(page.getByText('the review')).toBeVisible()
})

test('a gate that the network keeps closed says so, and opens by itself', async () => {
  const answer = later<boolean>()
  drawGate(() => answer.promise)
  await expect.element(page.getByText('加载中')).toBeInTheDocument()
  // The read is still pending at this point, so the message comes from the network status and not
  // from a failed request.
  window.dispatchEvent(new Event('offline'))
  await expect.element(page.getByText('网络连接已断开')).toBeVisible()
  window.dispatchEvent(new Event('online'))
  answer.resolve(true)
  await expect.element(page.getByText('the review')).toBeVisible()
})

test('a refusal from anywhere closes the gate of a book that has been locked since', async () => {
  let isUnlocked = true
  const { history } = drawGate(() => isUnlocked)
  await expect.element(page.getByText('the review')).toBeVisible()
  // Nothing tells the gate of this change yet; its cached answer still says unlocked.
  isUnlocked = false
  // The query has nothing to do with the access. Its refusal reaches the gate through the query
  // cache, the gate reads the access again, and the new answer leads to the plan. The rejection
  // itself is expected and swallowed.
  await client
    .fetchQuery({
      queryKey: ['judging'],
      queryFn: () => Promise.reject(new APIError('locked', 'REVIEW_MODE_LOCKED', 403)),
      retry: false,
    })
    .catch(() => {})
  await expect.poll(() => history.location.pathname).toBe('/book-plan')
})

test('the countdown goes by the clock, and starts anew with the next word', async () => {
  // Time moves only when the test advances it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  const onTimedOut = vi.fn()
  const draw = (word: string) =>
    drawOnPage(<CountdownRing seconds={3} resetKey={word} onTimedOut={onTimedOut} />)
  const ring = page.getByRole('timer')
  const shown = () => ring.element().textContent
  draw('one')
  expect(shown()).toBe('3')
  // Of 3 seconds, 2 are left after 1000 ms and none after 3000 ms, when the callback has run once.
  vi.advanceTimersByTime(1000)
  await expect.poll(shown).toBe('2')
  vi.advanceTimersByTime(2000)
  await expect.poll(shown).toBe('时间到，请判断')
  expect(onTimedOut).toHaveBeenCalledOnce()
  // Another resetKey starts from 3 at once, without any time passing.
  draw('two')
  expect(shown()).toBe('3')
})
