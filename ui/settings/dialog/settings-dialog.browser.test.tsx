/*
 * Drives the whole settings dialog through roles and accessible names, the way a learner or a
 * screen reader would reach it. The host is the global `desktop`: a refusing one is put in place
 * before each test, and a test that needs another one stubs it again before it draws the page. The
 * helpers below return locators, which look the element up anew each time an expectation asks, so
 * they stay good across renders and may be made before anything is drawn.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SettingsDialog } from './SettingsDialog'

/**
 * Answers with a 503 refusal, so these tests rest on what the dialog shows without data from a
 * server.
 */
const offline = fakeHost(() => refusal(503, 'SERVICE_UNAVAILABLE'))

// Both hooks are needed: two of the tests below put a host of their own in place and one takes the
// host away, and neither may reach the next test.
beforeEach(() => vi.stubGlobal('desktop', offline))
afterEach(() => vi.unstubAllGlobals())

/**
 * Holds the open state as a real screen would. With a fixed `open` the dialog couldn't go away,
 * and the Escape at the end of the first test would change nothing.
 */
function Frame() {
  const [open, setOpen] = useState(true)
  return <SettingsDialog open={open} onOpenChange={setOpen} notifications={{}} />
}
/**
 * A new query client and a new router for each call, so no cached answer passes from one test to
 * the next. The dialog hangs under the root route because that puts it inside both providers.
 */
const openSettings = () =>
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <RouterProvider router={createRouter({ routeTree: createRootRoute({ component: Frame }) })} />
    </QueryClientProvider>,
  )
const search = () => page.getByRole('searchbox', { name: '搜索设置项' })
const category = (name: string) => page.getByRole('tab', { name })
const fontSize = () => page.getByRole('radiogroup', { name: '字体大小' })

test('the search gives way to the pane of the setting that was chosen, and to any category', async () => {
  openSettings()
  await expect.element(search()).toHaveFocus()
  // Spaces are trimmed to nothing and count as no search: the pane of the first category stays,
  // and no empty result is reported.
  await search().fill('  ')
  await expect.element(page.getByRole('tabpanel', { name: '学习' })).toBeVisible()
  await search().fill('xyz')
  await expect.element(page.getByRole('status')).toHaveTextContent('没有匹配「xyz」的设置项')
  await category('学习').click()
  await expect.element(search()).toHaveValue('')

  // The query has to match one setting only, as the locator for the option would refuse two. Its
  // text is the label 字体大小 followed directly by the category label 显示.
  await search().fill('字体')
  const results = page.getByRole('listbox', { name: '搜索结果' })
  await expect.element(results.getByRole('option')).toHaveTextContent('字体大小显示')
  await userEvent.keyboard('{Enter}')
  await expect.element(fontSize()).toBeVisible()
  await expect.element(search()).toHaveValue('')
  // A single Tab from where the choice left the focus must land on the checked radio, so the
  // keyboard carries on at the setting that was found.
  await userEvent.keyboard('{Tab}')
  await expect.element(fontSize().getByRole('radio', { checked: true })).toHaveFocus()

  // What is half done waits behind the results.
  await category('我的账号').click()
  await page.getByRole('button', { name: '编辑资料' }).click()
  await page.getByRole('textbox', { name: '昵称' }).fill('小岚')
  await search().fill('字体')
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('textbox', { name: '昵称' })).toHaveValue('小岚')
  // The first Escape only left the search and gave the half-edited name back. With no search to
  // leave, the second one closes the dialog, which is polled for as it may take a moment to go.
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
})

test('the question whether to sign out takes the place of the settings, which come back where they were', async () => {
  openSettings()
  await category('我的账号').click()
  await page.getByRole('button', { name: '退出登录' }).click()
  const question = page.getByRole('alertdialog', { name: '退出登录？' })
  await expect.element(question).toBeVisible()
  // Asked only once the question is visible, so it shows that the two dialogs don't stand side by
  // side.
  expect(page.getByRole('dialog', { name: '设置' }).elements()).toEqual([])
  await question.getByRole('button', { name: '取消' }).click()
  // Account is not the first category, so this would fail if the settings came back freshly
  // opened.
  await expect.element(category('我的账号')).toHaveAttribute('aria-selected', 'true')
  expect(question.elements()).toEqual([])
})

const about = page.getByRole('tabpanel', { name: '关于' })

test('what only the desktop can do is left out in a plain browser', async () => {
  // Must come before the dialog is drawn, since useSettingsVisibilityFacts keeps its answer about
  // the desktop for as long as its memo holds.
  vi.stubGlobal('desktop', undefined)
  openSettings()
  await category('关于').click()
  await expect.element(about.getByText('v1.3.6')).toBeVisible()
  await expect.element(about.getByRole('button', { name: '检查更新' })).toBeDisabled()
  // That something is missing is only worth asking after other parts of the same pane were seen;
  // on a pane not yet drawn it would hold for no reason.
  expect(about.getByText('帮助与反馈').elements()).toEqual([])
  await category('快捷键').click()
  expect(page.getByText('窗口与缩放').elements()).toEqual([])
})

test('the version that runs is named, and a system that the next one no longer runs on', async () => {
  const macos = (version: string) => ({ name: 'macOS', version })
  // Spreading `offline` keeps its refusals for whatever else is asked; only the version and the
  // system support get an answer here.
  vi.stubGlobal('desktop', {
    ...offline,
    getAppVersion: async () => '1.4.0',
    getOsSupport: async () => ({
      kind: 'ending',
      current: macos('12.6'),
      required: macos('13'),
      updatePath: '系统设置',
    }),
  })
  openSettings()
  await category('关于').click()
  await expect.element(about.getByText('v1.4.0')).toBeVisible()
  await expect.element(about.getByText('接下来的新版本需要 macOS\u00A013 或更高')).toBeVisible()
  await expect.element(about.getByText('macOS\u00A012.6')).toBeVisible()
})

test('an export of the diagnostics tells what came of it, unless the learner gave it up', async () => {
  // The three answers are used up in the order of the clicks below: failed, canceled, saved. A
  // further click would get undefined.
  const exportDiagnostics = vi
    .fn()
    .mockResolvedValueOnce({ status: 'failed', reason: '磁盘已满' })
    .mockResolvedValueOnce({ status: 'canceled' })
    .mockResolvedValueOnce({ status: 'saved' })
  vi.stubGlobal('desktop', { ...offline, exportDiagnostics })
  openSettings()
  await category('关于').click()
  const button = about.getByRole('button', { name: '导出' })
  await button.click()
  await expect.element(about.getByText('没能导出诊断文件：磁盘已满')).toBeVisible()
  await button.click()
  // After a cancel the row shows its ordinary description again, of which this is the first
  // sentence, in place of the earlier failure.
  await expect.element(about.getByText('客服需要时再导出。')).toBeVisible()
  await button.click()
  await expect.element(about.getByText('诊断文件已保存，客服需要时把它发过去即可。')).toBeVisible()
})
