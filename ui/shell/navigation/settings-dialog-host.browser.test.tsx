/*
 * Draws the sidebar in a browser with a memory router and a fake desktop host, then opens the
 * settings dialog by key, by `openSettings` and from the account menu. Each test starts with the
 * notification list refused: the host reads the shared `isDown` flag at each request, so a test
 * can bring the list back midway. The router has only a root route, so a navigation shows in
 * `history` and not as a new page.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { AppSidebarProvider } from '@/ui/kit/sidebar/AppSidebarProvider'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { openSettings } from '@/ui/settings/entries/open-settings'
import { AppSidebar } from './AppSidebar'

signInForEachTest()

const item = (title: string, code: string, extra_data: object | null = null) => ({
  id: title,
  type: { code, name: '', icon: null, color: null },
  title,
  content: null,
  is_read: true,
  created_at: '2026-01-01T00:00:00Z',
  read_at: null,
  expires_at: null,
  extra_data,
})
const items = [
  item('密码', 'security'),
  item('洞察', 'content', { path: '/data-center' }),
  item('问候', 'greeting'),
]

const settings = page.getByRole('dialog', { name: '设置' })
/**
 * Matches the tab only while it is selected, so finding it proves which pane is open.
 */
const category = (name: string) => settings.getByRole('tab', { name, selected: true })
const notification = (title: string) => page.getByRole('button', { name: `打开通知：${title}` })

let isDown: boolean
let host: ReturnType<typeof fakeHost>
let history: ReturnType<typeof createMemoryHistory>

beforeEach(async () => {
  isDown = true
  host = fakeHost(({ endpoint }) => {
    if (endpoint.endsWith('/unread-count')) return success({ unread_count: 120 })
    // Requests for anything but the count and the list get an empty success, which keeps them out
    // of these tests.
    if (!endpoint.includes('/notifications?')) return success({})
    return isDown ? refusal(500) : success({ items, total: 3, cursor: null, hasMore: false })
  })
  vi.stubGlobal('desktop', host)
  const routeTree = createRootRoute({
    component: () => (
      <AppSidebarProvider>
        <AppSidebar />
      </AppSidebarProvider>
    ),
    notFoundComponent: () => null,
  })
  history = createMemoryHistory({ initialEntries: ['/dashboard'] })
  await page.viewport(1280, 832)
  // Without retries a refused list shows its failure at once, not after the query library's waits.
  drawOnPage(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
      <RouterProvider router={createRouter({ routeTree, history })} />
    </QueryClientProvider>,
  )
  // The router draws asynchronously, so the link is awaited before a test sends keys to the
  // sidebar.
  await expect.element(page.getByRole('link', { name: '首页' })).toBeVisible()
})

it('opens by its key, from any screen and from the account menu, where each of them leads', async () => {
  // Dispatched by hand because the check below must come just one microtask after the key.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: ',', ctrlKey: true, bubbles: true }))
  await Promise.resolve()
  // However long the dialog takes to load, the next key is not for the page behind it.
  expect(isOverlayOpen()).toBe(true)
  await expect.element(category('学习')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(settings).not.toBeInTheDocument()

  // `about` is expected to open on 学习, as the plain key does, while `display` switches a dialog
  // that is already open.
  openSettings('about')
  await expect.element(category('学习')).toBeVisible()
  openSettings('display')
  await expect.element(category('显示')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(settings).not.toBeInTheDocument()

  openSettings('general', '智能复习')
  const group = settings.getByRole('region', { name: '智能复习' })
  await expect.element(group).toHaveFocus()
  await expect.element(group).toBeInViewport()
  await userEvent.keyboard('{Escape}')
  await expect.element(settings).not.toBeInTheDocument()

  // The host's count of 120 is told in full in the button's name but capped at 99+ in the menu.
  await userEvent.click(page.getByRole('button', { name: /^打开账号菜单.*，120 条未读通知$/ }))
  await userEvent.click(page.getByRole('menuitem', { name: '消息通知 99+' }))
  await expect.element(category('通知')).toBeVisible()
  expect(page.getByRole('menu').elements()).toEqual([])
})

it('reads the notifications from the start, and leads from one to what it is about', async () => {
  // Waits until the list has been asked for while the host refuses, so that the pane starts from a
  // failure.
  await expect.poll(() => host.sent.some(({ endpoint }) => endpoint.includes('/notifications?'))).toBe(true)
  openSettings('notifications')
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  isDown = false
  await userEvent.click(page.getByRole('button', { name: '重试' }))

  // The three items cover three outcomes: `security` leads to the account pane, a greeting without
  // a path just closes the dialog, and an item with a path closes it and navigates there.
  await userEvent.click(notification('密码'))
  await expect.element(page.getByRole('tabpanel', { name: '我的账号' })).toHaveFocus()
  openSettings('notifications')
  await userEvent.click(notification('问候'))
  await expect.element(settings).not.toBeInTheDocument()
  expect(history.location.pathname).toBe('/dashboard')
  openSettings('notifications')
  await userEvent.click(notification('洞察'))
  await expect.element(settings).not.toBeInTheDocument()
  expect(history.location.pathname).toBe('/data-center')
})
