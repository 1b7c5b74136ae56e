/*
 * Runs the whole home page in a browser, with a fake `desktop` host in place of the real one. Each
 * test stubs the host first and draws afterwards, because the page asks for its data as soon as it
 * is drawn. The host answers by the ending or a part of the endpoint, and whatever matches nothing
 * gets the list of books. The tests then act through keys, clicks and focus, and look at dialogs,
 * buttons and addresses.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { StartTodayLearningProvider } from '@/ui/books/day-actions/start-today-learning'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { sampleBook, samplePlanDay, sampleProgress, sampleScope } from '@/ui/core/books/books.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { HomePage } from './HomePage'

// A fake clock or a stubbed host left in place would carry over into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const bookId = '0b9d3c1e-5f1f-4c55-9a39-6b0a4c4f2d10'
/**
 * Takes the place of really starting the day, so that a test can count the calls.
 */
const start = vi.fn(async () => {})

function drawHome(client = new QueryClient()) {
  const rootRoute = createRootRoute({
    component: () => (
      <StartTodayLearningProvider value={{ start, isPending: false }}>
        <HomePage />
      </StartTodayLearningProvider>
    ),
    // The links lead to addresses that have no route here. Nothing needs to be drawn there, as
    // only the address is checked.
    notFoundComponent: () => null,
  })
  const router = createRouter({ routeTree: rootRoute, history: createMemoryHistory() })
  drawOnPage(
    <QueryClientProvider client={client}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  return router
}

test('one question comes after the other, then Enter starts the day', async () => {
  const prompt = { book_id: bookId, book_title: '高考核心', box_day: 9, first_unfinished: 3, total_days: 20 }
  // The notice is there from the beginning, together with the prompt, so only the page can put
  // them in order.
  const scope = sampleScope({
    exempt_total: 12,
    promotion_notice: { unlocked_at: '2026-03-01T00:00:00Z', exempt_total: 12, reference_names: ['四级'] },
  })
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      if (endpoint.endsWith('/scope')) return success(scope)
      if (endpoint.endsWith('/progress'))
        return success(sampleProgress(bookId, { plan_align_prompt: prompt }))
      return success({ books: [sampleBook(bookId, { is_active: true })] })
    }),
  )
  drawHome()
  await expect.element(page.getByRole('dialog', { name: '对齐学习计划' })).toBeVisible()
  const news = page.getByRole('alertdialog', { name: '复习阶段开放了' })
  await expect.element(news).not.toBeInTheDocument()
  await userEvent.keyboard('{Escape}')
  // The next Enter goes to whatever has the focus, so the test waits until that is the button of
  // the notice.
  await expect.element(news.getByRole('button')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(news).not.toBeInTheDocument()
  // The Enter that closed the notice must not count as the shortcut as well.
  expect(start).not.toHaveBeenCalled()

  await expect.element(page.getByRole('button', { name: '继续今日学习' })).toBeVisible()
  // With both dialogs gone the same key begins the day, once.
  await userEvent.keyboard('{Enter}')
  expect(start).toHaveBeenCalledTimes(1)
})

test('today’s task stays while it can’t be renewed, and yesterday’s doesn’t pass for it', async () => {
  // `setTimeout` stays real, so whatever waits on it still runs; only the date and the intervals
  // obey the test.
  vi.useFakeTimers({
    toFake: ['Date', 'setInterval', 'clearInterval'],
    now: Date.parse('2026-03-01T12:00:00+08:00'),
  })
  // Read at each request, so the host can fail and recover without being stubbed again.
  let isDown = false
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      if (endpoint.endsWith('/scope')) return success(sampleScope())
      if (endpoint.endsWith('/progress')) return isDown ? refusal(503) : success(sampleProgress(bookId))
      return success({ books: [sampleBook(bookId, { is_active: true })] })
    }),
  )
  // Without retries a refusal counts as a failure at once, not after several delayed attempts.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawHome(client)
  const startButton = page.getByRole('button', { name: '继续今日学习' })
  const failure = page.getByText('今日任务加载失败')
  await expect.element(startButton).toBeVisible()

  isDown = true
  // A failed refetch leaves the earlier data in the query cache, and on the same day that is still
  // good enough to show.
  await client.invalidateQueries({ queryKey: queryKeys.dashboardStats() })
  await expect.element(failure).not.toBeInTheDocument()
  await expect.element(startButton).toBeVisible()

  // Exactly 24 hours later the kept data belongs to yesterday, so the failure has to show instead.
  vi.setSystemTime(Date.parse('2026-03-02T12:00:00+08:00'))
  window.dispatchEvent(new Event('focus'))
  await expect.element(failure).toBeVisible()
  isDown = false
  // Nobody presses retry: thirty seconds of faked intervals are enough to bring the day back.
  vi.advanceTimersByTime(30_000)
  await expect.element(startButton).toBeVisible()
})

test('a finished day leads on to what else makes sense', async () => {
  // 20 of 20 words make the day finished; the unjudged words and the two unfinished days are what
  // remains to offer.
  const progress = sampleProgress(bookId, {
    today_task: { day_number: 3, day_type: 'study', total: 20, completed: 20 },
    latest_judgment_stats: { unjudged: 5 },
    book_progress: {
      book_id: bookId,
      total_words_learned: 48,
      study_mode_completed_days: 2,
      unfinished_study_days: [2, 1],
    },
  })
  // Its `d3` comes back in the first address expected below.
  const days = [samplePlanDay(3, { status: 'completed', day_progress_id: 'd3' })]
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      if (endpoint.endsWith('/scope')) return success(sampleScope())
      if (endpoint.endsWith('/progress')) return success(progress)
      if (endpoint.includes('/plan?')) return success({ days, plan_align_prompt: null })
      return success({ books: [sampleBook(bookId, { is_active: true })] })
    }),
  )
  const router = drawHome()
  // The third label carries a 2 while its address leads to day 1, although the list above names
  // day 2 first.
  for (const [name, href] of [
    ['突击复盘', `/recap/assault/d3?book_id=${bookId}&mode=study`],
    ['扫荡复盘', `/recap/sweep?book_id=${bookId}&mode=study`],
    ['补学 2', `/learn/preview/${bookId}/study/1?filter=unlearned`],
    ['未判断的词 5', `/learn/unjudged/${bookId}`],
  ] as const) {
    await userEvent.click(page.getByRole('button', { name }))
    // Navigation is not finished when the click returns, so the address is polled.
    await expect.poll(() => router.latestLocation.href).toBe(href)
    // The next button is on the home page, so each round has to end there.
    await router.navigate({ to: '/' })
  }
})
