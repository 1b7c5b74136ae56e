/*
 * Checks in a real browser that both screens of a Day tell the learner when the network goes while
 * the Day is still loading. The host never delivers the Day, so the loading text stays until the
 * offline event brings the dialog.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type FakeAnswer, fakeHost, hostFailure, later } from '@/ui/core/api/host.fixture'
import { PlannedDayBrowsePage } from '@/ui/day/browse/PlannedDayBrowsePage'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { StudyModePageContent } from './StudyModePageContent'

signInForEachTest()
// Takes back the offline event, so that the next case does not begin without a network.
afterEach(() => {
  window.dispatchEvent(new Event('online'))
})

const day = { bookId: sampleId(900), mode: 'study', dayNumber: '1' } as const

test.each<[string, ReactNode]>([
  ['judged', <StudyModePageContent key="judged" {...day} passMethod="judgment" />],
  ['read', <PlannedDayBrowsePage key="read" {...day} />],
])('a Day that is to be %s says so when the network keeps it back', async (_, screen) => {
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      // The ping fails at once, while other requests stay pending, so loading neither ends nor
      // fails by itself.
      if (endpoint.endsWith('/ping')) throw hostFailure('SERVER_UNREACHABLE')
      return later<FakeAnswer>().promise
    }),
  )
  const router = createRouter({
    routeTree: createRootRoute({ component: () => screen }),
    history: createMemoryHistory(),
  })
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  // Waiting for the loading text makes sure that the screen is mounted before the event is sent.
  await expect.element(page.getByText(/加载中/)).toBeInTheDocument()
  window.dispatchEvent(new Event('offline'))
  const lost = page.getByRole('alertdialog', { name: '网络已断开' })
  await expect.element(lost).toHaveTextContent('学习需要联网加载')
  await expect.element(lost.getByRole('button', { name: '退出会话' })).toBeVisible()
})
