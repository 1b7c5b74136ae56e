/*
 * Draws the real `rage` route in a small tree of its own and follows its address from opening to
 * the report that the record is open.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import type { PracticeModeSessionGateProps } from '@/ui/practice/gate/PracticeModeSessionGate'
import { parseDaySessionSearch } from '@/ui/session/records/session-searches'
import { RagePracticeRoute } from './RagePracticeRoute'

vi.mock('@/ui/practice/gate/PracticeModeSessionGate', () => ({
  PracticeModeSessionGate: ({ onRecordOpened }: PracticeModeSessionGateProps) => (
    <button type="button" onClick={onRecordOpened}>
      开场
    </button>
  ),
}))

test('the wish to begin anew leaves the address once the record is open, and no step behind', async () => {
  const root = createRootRoute()
  // The id has to be `_app`, because the route looks up its params and search under
  // `/_app/learn/rage/$bookId`.
  const app = createRoute({ getParentRoute: () => root, id: '_app' })
  const rage = createRoute({
    getParentRoute: () => app,
    path: 'learn/rage/$bookId',
    validateSearch: parseDaySessionSearch,
    component: RagePracticeRoute,
  })
  const history = createMemoryHistory({ initialEntries: ['/learn/rage/b?side=study&open=restart'] })
  const router = createRouter({ routeTree: root.addChildren([app.addChildren([rage])]), history })
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <RouterProvider router={router} />
    </QueryClientProvider>,
  )
  const open = page.getByRole('button', { name: '开场' })
  await expect.element(open).toBeVisible()
  // Drawing the page alone leaves `open=restart` in place, so its removal below is due to the
  // click.
  expect(router.latestLocation.href).toBe('/learn/rage/b?side=study&open=restart')
  await userEvent.click(open)
  await expect.poll(() => router.latestLocation.href).toBe('/learn/rage/b?side=study')
  // The history began with one entry; a push in place of a replacement would have made it two.
  expect(history.length).toBe(1)
})
