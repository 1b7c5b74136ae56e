import { request } from '../driver/desktop'
import { expect, test } from '../driver/journey'

test('the page runs on its own files under the full content policy', async ({ page }) => {
  const complaints: string[] = []
  page.on('console', (line) => {
    // A machine without graphics card lets the driver complain, which is none of the page's doing; and only a release
    // knows where its help centre is.
    const isOwn = !/WebGL|VITE_DOCS_BASE_URL/.test(line.text())
    if (isOwn && ['error', 'warning'].includes(line.type())) complaints.push(line.text())
  })
  const document = await page.reload()
  await expect(page).toHaveTitle('岚帆')
  await expect(page.locator('#root')).not.toBeEmpty()
  expect(await request(page, 'GET', '/api/health/ping')).toMatchObject({ status: 200 })
  expect(await document?.headerValue('content-security-policy')).toContain("script-src 'self'; ")
  expect(complaints).toEqual([])

  const blocked = await page.evaluate(`new Promise((resolve) => {
    document.addEventListener('securitypolicyviolation', (violation) => resolve(violation.effectiveDirective))
    document.head.append(Object.assign(document.createElement('script'), { textContent: 'resolve("ran")' }))
  })`)
  expect(blocked).toBe('script-src-elem')
})

test('an address without file extension shows the page; a foreign one gets no answer from the host', async ({
  app,
  page,
}) => {
  await app.shell.load('app://bundle/books/v1.2/plan')
  await expect(page.locator('#root')).not.toBeEmpty()
  await page.evaluate(() => desktop.getAppVersion())

  await app.shell.load('app://elsewhere/')
  await expect(page.evaluate(() => desktop.getAppVersion())).rejects.toThrow('Rejected IPC sender')
})

test('web links open in the browser of the learner, and the window stays', async ({ app, page }) => {
  await page.waitForURL('**/auth/login')
  const address = page.url()
  await page.evaluate(`for (const [text, href, target] of [
    ['new window', 'https://example.com/new', '_blank'],
    ['same window', 'https://example.com/same', ''],
    ['mail', 'mailto:help@example.com', ''],
  ]) document.body.append(Object.assign(document.createElement('a'), { textContent: text, href, target }))`)
  for (const text of ['new window', 'same window', 'mail']) await page.getByText(text).click()
  await expect.poll(() => app.shell.opened()).toEqual(['https://example.com/new', 'https://example.com/same'])
  expect(page.url()).toBe(address)
})

test('a second launch brings back the window of the first', async ({ app }) => {
  await app.shell.minimizeWindow()
  expect(await app.launchAgain()).toBe(0)
  await expect
    .poll(() => app.shell.window())
    .toMatchObject({ isMinimized: false, isVisible: true, isFocused: true })
})
