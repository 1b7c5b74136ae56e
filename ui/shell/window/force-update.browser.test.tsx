/*
 * Draws the window around a small page while the server refuses the version, and checks what the
 * overlay says and where the focus lands. refuseVersion puts a fake bridge in place, raises the
 * update gate and then draws; afterEach undoes the first two, so that one test doesn't leak into
 * the next.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { InstallRecovery } from '@/shared/contracts/bridge/updates'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { requireUpdate, useUpdateGateStore } from '@/ui/core/api/update-gate'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { WindowChrome } from './WindowChrome'

interface Host {
  readonly platform: 'win32' | 'darwin'
  readonly recovery?: InstallRecovery
}

function refuseVersion({ platform, recovery = { reason: null, downloadUrl: null } }: Host) {
  // Other endpoints answer with an empty success, so the version is the only thing refused.
  const host = fakeHost(({ endpoint }) =>
    endpoint.endsWith('/app-version') ? refusal(426, 'APP_VERSION_UNSUPPORTED') : success({}),
  )
  vi.stubGlobal('desktop', {
    ...host,
    platform,
    getUpdateInstallRecovery: async () => recovery,
    // The check finds nothing to download, which is what the first test runs into.
    checkForUpdates: async () => ({ status: 'disabled', version: '1.3.6' }),
    startDownload: async () => ({ status: 'downloading', version: '2.0.0', progress: 0 }),
  })
  // The gate is a store outside React, so it can be raised before anything is drawn.
  requireUpdate()
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <WindowChrome>
        <button type="button">页面</button>
      </WindowChrome>
    </QueryClientProvider>,
  )
}

afterEach(() => {
  // The store outlives a test, and unstubbing the globals does not reset it.
  useUpdateGateStore.setState({ mustUpdate: false })
  vi.unstubAllGlobals()
})

test('an update that is not to be had says so and can be asked for again', async () => {
  refuseVersion({ platform: 'win32' })
  await page.getByRole('button', { name: '下载更新' }).click()
  await expect.element(page.getByText(/^暂时没有可下载的新版本/)).toBeVisible()
  // It is the same button under a new name, so the focus is still on it after the check.
  await expect.element(page.getByRole('button', { name: '重试' }).first()).toHaveFocus()
})

test('an application that cannot replace itself tells how to do it by hand', async () => {
  const downloadUrl = 'https://updates.example.com/Lanfan.dmg'
  refuseVersion({ platform: 'darwin', recovery: { reason: 'read-only-location', downloadUrl } })
  await expect.element(page.getByRole('link', { name: '下载安装包' })).toHaveFocus()
  await expect.element(page.getByRole('alertdialog')).toHaveAccessibleName('请先把岚帆放进「应用程序」')
  // The four steps for darwin: download, quit, drag and open.
  expect(page.getByRole('listitem').elements()).toHaveLength(4)
  expect(page.getByText('再试一次自动更新').elements()).toEqual([])
})
