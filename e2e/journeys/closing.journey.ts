import { expect, test } from '../driver/journey'

test('closing twice lets the page settle once before the window goes', async ({ app, page }) => {
  await page.evaluate(() => {
    desktop.onBeforeQuit(() => new Promise((resolve) => setTimeout(resolve, 500)))
  })
  // One message after the other, without a pause in which the page could have settled.
  const [, , pushes] = await Promise.all([
    app.shell.closeWindow(),
    app.shell.closeWindow(),
    app.shell.pushes(),
  ])
  expect(pushes.map(({ channel }) => channel)).toEqual(['app:before-quit'])

  expect(await app.ended()).toBe(0)
  expect(app.log.match(/退出前会话结算.*/g)).toEqual([
    '退出前会话结算完成 { handlers: 1, settled: 1, failed: 0 }',
  ])
})

test('a page that never settles holds the window for 3 seconds at most', async ({ app, page }) => {
  await page.evaluate(() => {
    desktop.onBeforeQuit(() => new Promise(() => undefined))
  })
  const asked = Date.now()
  await app.shell.closeWindow()
  await app.ended()
  expect(Date.now() - asked).toBeGreaterThanOrEqual(3000)
  expect(app.log).toContain('退出前会话结算超时，按尽力而为放行 { timeout_ms: 3000 }')
})

test('a page that crashes while it settles is not waited for', async ({ app, page }) => {
  await page.evaluate(() => {
    desktop.onBeforeQuit(() => new Promise(() => undefined))
  })
  await Promise.all([app.shell.closeWindow(), app.shell.crashPage()])
  expect(await app.ended()).toBe(0)
  expect(app.log).not.toMatch(/render-process-gone.*退出前会话结算超时/s)
})

test('started again while it closes, the application comes back', async ({ app }) => {
  const [, , startsAnew] = await Promise.all([
    app.shell.closeWindow(),
    app.shell.startAgain(),
    app.shell.startsAnew(),
  ])
  expect(startsAnew).toBe(true)
  expect(await app.ended()).toBe(0)
})

test.describe('on macOS', () => {
  test.use({ launch: { platform: 'darwin' } })

  test('the application outlives its window, and a click in the dock opens a new one', async ({ app }) => {
    await app.shell.closeWindow()
    await expect.poll(() => app.shell.window()).toBeNull()
    await app.shell.activate()
    const page = await app.findPage()
    await page.evaluate(() => desktop.getAppVersion())
    await app.quit()
    expect(app.log.match(/退出前会话结算完成/g)).toHaveLength(2)
  })
})
