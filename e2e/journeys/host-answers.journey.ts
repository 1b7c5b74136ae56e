import { expect, test } from '../driver/journey'

test.describe('on an old macOS', () => {
  test.use({ launch: { platform: 'darwin', systemVersion: '12.6' } })

  test('the page learns about the computer and can turn to it', async ({ app, page }) => {
    expect(await page.evaluate(() => desktop.getHardwareId())).toMatch(/^[0-9a-f]{64}$/)
    expect(await page.evaluate(() => desktop.getOsSupport())).toMatchObject({
      kind: 'ending',
      current: { name: 'macOS', version: '12.6' },
    })
    await page.evaluate(() => desktop.notify('今天的单词', '还有 12 个'))
    expect(await app.shell.notices()).toMatchObject([{ title: '今天的单词', body: '还有 12 个' }])
    expect(await page.evaluate(() => desktop.openNotificationSettings())).toBe(true)
    expect(await app.shell.opened()).toEqual(['x-apple.systempreferences:com.apple.preference.notifications'])
    await expect(page.evaluate(() => desktop.setInstallationId('x'.repeat(129)))).rejects.toThrow(
      'Invalid installation id',
    )
  })
})

test('the page moves its window and hears how it stands', async ({ app, page }) => {
  const heard = await page.evaluateHandle(() => {
    const states: boolean[] = []
    desktop.windowControls.subscribeMaximized((maximized) => states.push(maximized))
    return states
  })
  const states = () => heard.evaluate((heardStates) => [...heardStates])
  await expect.poll(states).toEqual([false])
  await page.evaluate(() => desktop.windowControls.perform('toggle-maximize'))
  await expect.poll(states).toEqual([false, true])
  await page.evaluate(() => desktop.windowControls.perform('toggle-maximize'))
  await expect.poll(states).toEqual([false, true, false])
  await page.evaluate(() => desktop.windowControls.perform('minimize'))
  await expect.poll(() => app.shell.window()).toMatchObject({ isMinimized: true })
})

test('the host works on when nobody reads its output any more', async ({ app, page }) => {
  app.closeOutput()
  await page.evaluate(() => console.info('[offline-outbox] unread'))
  await expect.poll(() => app.log).toContain('[offline-outbox] unread')
  await page.evaluate(() => desktop.getAppVersion())
  await app.quit()
  expect(app.log).not.toContain('EPIPE')
})
