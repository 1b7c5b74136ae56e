/*
 * Tries the support contact block and the blocked state dialog in a real browser, since the checks
 * depend on clicks at a position, on focus and on pictures that load or fail. The tests draw
 * through one helper, which puts a contact into a new query cache before anything mounts. Only the
 * reload test replaces fetch, and a hook restores it afterwards.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { SupportContact } from '@/shared/contracts/account/settings'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { BlockedStateDialog } from './BlockedStateDialog'
import { blockedStateForCode } from './blocked-states-by-code'
import { SupportContactBlock } from './SupportContactBlock'
import { supportContactQueryOptions } from './support-contact'

const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90"/>'

function drawWithContact(url: string, content: ReactNode) {
  // Without this, a failing query would be tried again with delays before it reports an error.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  // The contact query never goes stale, so this entry is used as it is and mounting sends no
  // request.
  client.setQueryData<SupportContact>(supportContactQueryOptions().queryKey, {
    customer_service_qr_url: url,
    enabled: true,
    fallback_message: '',
    updated_at: null,
  })
  drawOnPage(<QueryClientProvider client={client}>{content}</QueryClientProvider>)
}

afterEach(() => vi.restoreAllMocks())

it('opens the support code as large as the window, and closes it beside the picture', async () => {
  drawWithContact(picture, <SupportContactBlock />)
  await userEvent.click(page.getByRole('button', { name: '放大查看客服二维码' }))
  await expect.element(page.getByRole('dialog', { name: '放大查看客服二维码' })).toBeVisible()
  // A click on the picture itself must leave the dialog open.
  await userEvent.click(page.getByRole('dialog').getByRole('img'))
  await expect.element(page.getByRole('dialog')).toBeVisible()
  // A point 4 pixels from the dialog's left edge lies beside the picture, and a click there closes
  // it.
  await userEvent.click(page.getByRole('dialog'), { position: { x: 4, y: 200 } })
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
})

it('loads a support code again that did not load', async () => {
  // A data URL that holds no image fails to load without any network.
  drawWithContact('data:image/png,broken', <SupportContactBlock />)
  await expect.element(page.getByText('客服二维码没有加载出来。')).toBeVisible()
  expect(page.getByRole('img').elements()).toEqual([])

  const contact = { enabled: true, customer_service_qr_url: picture }
  // The answer carries a different address from the seeded one, so the test passes only if the
  // button fetches the contact again; loading the old address once more wouldn't do.
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ code: 0, data: contact }))
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  await expect.element(page.getByRole('img', { name: '客服二维码' })).toHaveAttribute('src', picture)
})

it('gives the focus to the action that helps, and offers none without a handler', async () => {
  const draw = (code: string, open: boolean) =>
    drawWithContact(
      picture,
      <BlockedStateDialog
        state={open ? blockedStateForCode(code, { userMessage: '账号已合并' }) : null}
        open={open}
        onRetry={() => {}}
      />,
    )
  draw('NETWORK_TIMEOUT', true)
  await expect.poll(() => document.activeElement?.textContent).toBe('重试')
  draw('NETWORK_TIMEOUT', false)
  // The state is already null, yet the closing dialog must keep its words until it is gone. The
  // document is read at once, without polling, to catch it before it leaves.
  expect(document.querySelector('[role=dialog]')?.textContent).toContain('网络超时')
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
  draw('ACCOUNT_MERGED', true)
  await expect.element(page.getByText('账号已合并')).toBeVisible()
  // The state asks for acknowledge, but the dialog was given only `onRetry`.
  expect(page.getByText('知道了').elements()).toEqual([])
})
