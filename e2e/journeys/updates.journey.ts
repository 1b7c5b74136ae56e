import type { Page } from '@playwright/test'
import type { Application } from '../driver/application'
import { test as base, expect } from '../driver/journey'
import { UpdateFeed } from '../driver/update-feed'

const test = base.extend<{ feed: UpdateFeed }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads from it what a fixture needs
  feed: async ({}, use) => {
    const feed = await UpdateFeed.start()
    feed.offer('1.3.7')
    await use(feed)
    feed.stop()
  },
  launch: async ({ feed }, use) => use(feed.launch),
})

const statuses = async (app: Application) =>
  (await app.shell.pushes()).flatMap(({ channel, args }) => (channel === 'app:update-status' ? args : []))

const waitForStatus = (app: Application, status: Record<string, unknown>) =>
  expect.poll(() => statuses(app)).toContainEqual(expect.objectContaining(status))

/** The page says so at once, since the application ends three seconds later. */
const untilDownloaded = (page: Page) =>
  page.waitForEvent('console', (line) => line.text() === 'update: downloaded')

async function download(app: Application): Promise<void> {
  await waitForStatus(app, { status: 'available', version: '1.3.7', releaseNotes: '更快了' })
  const started = await app.page.evaluate(() => {
    desktop.onUpdateStatus(({ status }) => console.log(`update: ${status}`))
    return desktop.startDownload()
  })
  expect(started).toMatchObject({ status: 'downloading' })
}

test('an update is downloaded, and installed without waiting for the page', async ({ app, feed, page }) => {
  await page.evaluate(() => {
    desktop.onBeforeQuit(() => new Promise(() => undefined))
  })
  const isDownloaded = untilDownloaded(page)
  await download(app)
  await isDownloaded
  const [told, notices] = await Promise.all([statuses(app), app.shell.notices()])
  const progress = told.flatMap((status) => Object(status).progress ?? [])
  expect(progress.length).toBeGreaterThan(2)
  expect(progress).toEqual([...progress].sort((first, second) => first - second))
  expect(notices).toEqual([{ title: '岚帆更新已就绪', body: '版本 1.3.7 已下载，即将自动重启安装。' }])

  expect(await app.ended()).toBe(0)
  await expect.poll(() => feed.startedWith).toEqual(['--updated', '/S', '--force-run'])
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
  test(`a learner who quits first gets the update ${what}`, async ({ app, feed, page }) => {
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
    await download(app)
    await isSettling
    if (startsAgain) await app.shell.startAgain()
    // The page can be gone before it has answered.
    await page.evaluate(() => Reflect.get(globalThis, 'settle')()).catch(() => undefined)
    expect(await app.ended()).toBe(0)
    expect(app.log).toContain('退出前会话结算完成 { handlers: 1, settled: 1, failed: 0 }')
    await expect
      .poll(() => feed.startedWith)
      .toEqual(['--updated', '/S', ...(startsAgain ? ['--force-run'] : [])])
  })
}

test('a damaged download is one fault and never installed', async ({ app, feed, page }) => {
  feed.offer('1.3.7', Buffer.from('another file'))
  await page.evaluate(() => desktop.checkForUpdates())
  await download(app)
  await waitForStatus(app, { status: 'error', error: expect.objectContaining({ kind: 'integrity' }) })
  expect(app.log.match(/fault-record .*桌面自动更新失败（integrity）/g)).toHaveLength(1)
  await app.quit()
  expect(feed.startedWith).toBeNull()
})

test('a connection that breaks is no fault, and the next download goes through', async ({
  app,
  feed,
  page,
}) => {
  feed.reach = 0.3
  await download(app)
  await waitForStatus(app, { status: 'error' })
  // The page's own requests fail too: the address of a packaged application leads nowhere here.
  expect(app.log).not.toContain('桌面自动更新失败')

  feed.reach = 1
  expect(await page.evaluate(() => desktop.checkForUpdates())).toMatchObject({ status: 'available' })
  const isDownloaded = untilDownloaded(page)
  await download(app)
  await isDownloaded
})
