import type { Locator, Page } from '@playwright/test'
import type { Application } from '../driver/application'
import { button } from '../driver/button'
import { test as base, expect } from '../driver/journey'
import { UpdateFeed } from '../driver/update-feed'

interface UpdateFixtures {
  /** The version that the feed has when the application starts. */
  offered: string
  feed: UpdateFeed
  card: Locator
}

const test = base.extend<UpdateFixtures>({
  offered: ['1.3.7', { option: true }],
  feed: async ({ offered }, use) => {
    const feed = await UpdateFeed.start()
    feed.offer(offered)
    await use(feed)
    feed.stop()
  },
  launch: async ({ feed }, use) => use(feed.launch),
  card: async ({ page }, use) => use(cardOf(page)),
})

const cardOf = (page: Page) => page.getByRole('region', { name: '应用更新' })

const statuses = async (app: Application) =>
  (await app.shell.pushes()).flatMap(({ channel, args }) => (channel === 'app:update-status' ? args : []))

test('an update is downloaded, and installed without waiting for the page', async ({
  app,
  card,
  feed,
  page,
}) => {
  await page.evaluate(() => {
    desktop.onBeforeQuit(() => new Promise(() => undefined))
  })
  await expect(card.getByText('发现新版本 v1.3.7')).toBeVisible()
  await button(card, '查看更新内容').click()
  const notes = page.getByRole('dialog', { name: 'Faster' })
  await expect(notes).toContainText('更快了。')
  await button(notes, '关闭更新日志').click()

  const letDownloadFinish = feed.holdDownload()
  await button(card, '下载更新').click()
  await button(card, '收起更新提示').click()
  await expect(button(card, '下载中 40%')).toBeVisible()
  // The application ends three seconds after it has said so.
  const isReady = card.getByText('v1.3.7 已就绪').waitFor()
  letDownloadFinish()
  await isReady
  const [told, notices] = await Promise.all([statuses(app), app.shell.notices()])
  const progress = told.flatMap((status) => Object(status).progress ?? [])
  expect(progress).toEqual([...progress].sort((first, second) => first - second))
  expect(notices).toEqual([{ title: '岚帆更新已就绪', body: '版本 1.3.7 已下载，即将自动重启安装。' }])

  expect(await app.ended()).toBe(0)
  await expect.poll(() => feed.installs).toEqual([['--updated', '/S', '--force-run']])
  expect(app.log).not.toContain('退出前会话结算')

  // The installer did nothing, so the old version starts once more.
  await app.start()
  expect(await app.page.evaluate(() => desktop.getUpdateInstallRecovery())).toEqual({
    reason: 'not-applied',
    targetVersion: '1.3.7',
    downloadUrl: 'https://updates.example.com/desktop/Quorvane-Setup.exe',
  })
})

for (const startsAgain of [false, true]) {
  const what = startsAgain ? 'and, after starting again, the new version' : 'once the page has settled'
  test(`a learner who quits first gets the update ${what}`, async ({ app, card, feed, page }) => {
    const isSettling = page.waitForEvent('console', (line) => line.text() === 'settling')
    await page.evaluate(() => {
      desktop.onBeforeQuit(() => {
        console.log('settling')
        return new Promise<void>((resolve) => Object.assign(globalThis, { settle: () => resolve() }))
      })
      desktop.onUpdateStatus(({ status }) => {
        if (status === 'downloaded') void desktop.windowControls.perform('close')
      })
    })
    await button(card, '下载更新').click()
    await isSettling
    if (startsAgain) await app.shell.startAgain()
    // The page can be gone before it has answered.
    await page.evaluate(() => Reflect.get(globalThis, 'settle')()).catch(() => undefined)
    expect(await app.ended()).toBe(0)
    expect(app.log).toContain('退出前会话结算完成 { handlers: 1, settled: 1, failed: 0 }')
    await expect
      .poll(() => feed.installs)
      .toEqual([['--updated', '/S', ...(startsAgain ? ['--force-run'] : [])]])
    if (!startsAgain) return

    app.version = '1.3.7'
    await app.start()
    await expect(cardOf(app.page).getByText('已更新到 v1.3.7')).toBeVisible()
  })
}

test.describe('on the first start', () => {
  test.use({ offered: '1.3.6' })

  test('the learner is welcome, and a damaged download is one fault and never installed', async ({
    app,
    card,
    feed,
    page,
  }) => {
    await expect(card.getByText('欢迎使用岚帆')).toBeVisible()
    feed.offer('1.3.7', Buffer.from('another file'))
    await page.evaluate(() => desktop.checkForUpdates())
    await button(card, '下载更新').click()
    await expect(card).toContainText('更新包校验没通过，已停止安装。')
    expect(app.log.match(/fault-record .*桌面自动更新失败（integrity）/g)).toHaveLength(1)
    await app.quit()
    expect(feed.installs).toEqual([])
  })
})

test('a connection that breaks is no fault, and the next download goes through', async ({
  app,
  card,
  feed,
}) => {
  feed.reach = 0.3
  await button(card, '下载更新').click()
  await expect(card).toContainText('会在后台自动重试')
  // The page's own requests fail too: the address of a packaged application leads nowhere here.
  expect(app.log).not.toContain('桌面自动更新失败')

  feed.reach = 1
  await button(card, '重试检查').click()
  const isReady = card.getByText('v1.3.7 已就绪').waitFor()
  await button(card, '下载更新').click()
  await isReady
})
