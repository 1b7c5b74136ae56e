import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'

const table = (page: Page) => page.getByRole('table', { name: '生词本' })
const columns = (page: Page) => table(page).getByRole('columnheader').filter({ hasText: /./ })

/** Looks at the toolbar in every frame. The answer tells what it has looked like, one after another. */
async function watchToolbar(page: Page): Promise<() => Promise<readonly string[]>> {
  const looks = await page.evaluateHandle<readonly string[]>(`(() => {
    const toolbar = document.querySelector('[role=toolbar][aria-label=生词工具栏]')
    const seen = []
    const look = () => {
      const now = toolbar.textContent.includes('复习全部') ? 'whole' : 'folded'
      if (now !== seen.at(-1)) seen.push(now)
      requestAnimationFrame(look)
    }
    look()
    return seen
  })()`)
  return () => looks.jsonValue()
}

test('in a small window with large text, the list gives room to an entry and takes it back', async ({
  api,
  app,
  page,
}) => {
  const email = 'notebook@mail.localhost'
  await api.control('POST', 'device', { email, do: 'settings', ui: { font_size: 'large' } })
  await signInAs(page, 'notebook')
  const sidebarEntry = page.getByRole('link', { name: '生词本' })
  await sidebarEntry.click()
  await app.shell.resizeWindow(1024, 680)
  await expect(sidebarEntry).not.toBeInViewport()

  const openEntry = () => table(page).getByRole('button', { name: 'intellectual', exact: true }).click()
  await openEntry()
  await expect(columns(page)).toHaveText(['词条', '释义', '不认识次数', '状态'])
  const looks = await watchToolbar(page)
  await page.getByRole('button', { name: '关闭生词详情' }).click()
  await expect(columns(page)).toHaveText(['词条', '音标', '释义', '不认识次数', '状态'])
  await expect.poll(looks).toEqual(['folded', 'whole'])
  await openEntry()
  await expect(columns(page)).toHaveText(['词条', '释义', '不认识次数', '状态'])
  await expect.poll(looks).toEqual(['folded', 'whole', 'folded'])
})

test('in a window of the usual size, all tools have room beside an entry', async ({ page }) => {
  await signInAs(page, 'notebook')
  await page.getByRole('link', { name: '生词本' }).click()
  await expect(page.getByRole('heading', { name: 'indifferent' })).toBeVisible()
  await expect(page.getByRole('toolbar', { name: '生词工具栏' })).toContainText('复习全部')
})
