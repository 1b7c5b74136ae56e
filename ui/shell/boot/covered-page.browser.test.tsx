/*
 * Checks in a browser what the learner sees when reads get no answer and the connection later
 * returns. Each test draws a small screen inside AppQueryProvider, over a fake desktop host that
 * answers or fails by one shared flag. Books says nothing of a failure, so the page gets covered
 * for it; Roots is marked with contentQueryMeta and shows its failure in place.
 */
import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { fakeHost, hostFailure, success } from '@/ui/core/api/host.fixture'
import { apiRequest } from '@/ui/core/api/request'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { AppQueryProvider } from './AppQueryProvider'

/**
 * The host looks at this on each request, so a test can bring the connection back while its page
 * is open. Each test starts without one.
 */
let isReachable: boolean

function Books() {
  // The error is left aside on purpose of the test: a failed read looks the same as one still
  // loading, since both leave `data` undefined.
  const { data } = useQuery({
    queryKey: ['books'],
    queryFn: async () => (await apiRequest('/api/v1/user/books')).data,
    retry: false,
  })
  return <p>{data === undefined ? '没有词书' : '有词书'}</p>
}

/** Tells of its failure itself. */
function Roots() {
  const { data, isError } = useQuery({
    queryKey: ['roots'],
    queryFn: async () => (await apiRequest('/api/v1/user/roots')).data,
    retry: false,
    meta: contentQueryMeta,
  })
  return <p>{isError ? '词根加载失败' : data === undefined ? '' : '有词根'}</p>
}

function openPage(content: ReactNode) {
  drawOnPage(<AppQueryProvider>{content}</AppQueryProvider>)
}

beforeEach(() => {
  isReachable = false
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const host = fakeHost(({ endpoint }) => {
    if (!isReachable) throw hostFailure('SERVER_UNREACHABLE')
    // An empty list is enough for both screens, because they only ask whether `data` is undefined.
    return endpoint === '/api/health/ping' ? { body: { status: 'ok' } } : success([])
  })
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('a page without connection is covered, refuses a retry in vain, and uncovers itself', async () => {
  openPage(<Books />)
  const dialog = page.getByRole('dialog')
  const retry = dialog.getByRole('button', { name: '重试' }).last()
  await expect.element(dialog).toHaveAccessibleName('无法连接服务器')
  await retry.click()
  // The dialog is visible during the retry too, so its visibility says something only after the
  // button has stopped being busy.
  await expect.element(retry).not.toHaveAttribute('aria-busy')
  await expect.element(dialog).toBeVisible()

  isReachable = true
  // Nothing is clicked here. The recovery has to notice the connection by itself, which is why the
  // wait may take up to ten seconds.
  await expect.element(page.getByText('有词书', { exact: true }), { timeout: 10_000 }).toBeVisible()
  await expect.element(dialog).not.toBeInTheDocument()
})

test('what covered the page of one learner is gone for the next', async () => {
  openPage(<Books />)
  const dialog = page.getByRole('dialog')
  await expect.element(dialog).toBeVisible()
  // The host stays unreachable in this test, so the dialog can't go away because a read succeeded;
  // only the account has changed.
  useAuthStore.setState({ user: { id: '43', role: 'user' } })
  await expect.element(dialog).not.toBeInTheDocument()
})

test('what a screen could not read is read by itself once the connection is back, and covers nothing', async () => {
  openPage(<Roots />)
  await expect.element(page.getByText('词根加载失败')).toBeVisible()
  // Asked only after the failure is on screen. Before that, no dialog would be there in any case.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  isReachable = true
  await expect.element(page.getByText('有词根'), { timeout: 10_000 }).toBeVisible()
})
