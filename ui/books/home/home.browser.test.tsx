import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { StartTodayLearningProvider } from '@/ui/books/day-actions/start-today-learning'
import { fakeHost, success } from '@/ui/core/api/fake-host'
import { sampleBook, sampleProgress, sampleScope } from '@/ui/core/books/book-fixtures'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { HomePage } from './HomePage'

afterEach(() => vi.unstubAllGlobals())

const bookId = '0b9d3c1e-5f1f-4c55-9a39-6b0a4c4f2d10'
const start = vi.fn(async () => {})

/** Of the pages that the home screen leads to, the application has the whole-book recap only. */
function drawHome() {
  const rootRoute = createRootRoute({
    component: () => (
      <StartTodayLearningProvider value={{ start, isPending: false }}>
        <HomePage />
      </StartTodayLearningProvider>
    ),
  })
  const routeTree = rootRoute.addChildren([
    createRoute({ getParentRoute: () => rootRoute, path: '/recap/sweep' }),
  ])
  const router = createRouter({ routeTree, history: createMemoryHistory() })
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  return router
}

test('one question comes after the other, then Enter starts the day', async () => {
  const prompt = { book_id: bookId, book_title: '高考核心', box_day: 9, first_unfinished: 3, total_days: 20 }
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
  const router = drawHome()
  await expect.element(page.getByRole('dialog', { name: '对齐学习计划' })).toBeVisible()
  const news = page.getByRole('alertdialog', { name: '复习阶段开放了' })
  await expect.element(news).not.toBeInTheDocument()
  await userEvent.keyboard('{Escape}')
  await expect.element(news).toBeVisible()
  await userEvent.keyboard('{Enter}')
  await expect.element(news).not.toBeInTheDocument()
  expect(start).not.toHaveBeenCalled()

  await expect.element(page.getByRole('button', { name: '继续今日学习' })).toBeVisible()
  await userEvent.keyboard('{Enter}')
  expect(start).toHaveBeenCalledTimes(1)

  await userEvent.click(page.getByRole('button', { name: '扫荡复盘' }))
  await expect.poll(() => router.latestLocation.href).toBe(`/recap/sweep?book_id=${bookId}&mode=study`)
})
