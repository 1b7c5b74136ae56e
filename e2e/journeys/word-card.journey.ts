import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { signInAs } from '../driver/sign-in'
import { allHeard, heard, listenToSounds } from '../driver/sounds'
import { judge, startToday } from '../driver/study-day'

const canvas = (page: Page) => page.getByTestId('learn-detail-canvas-layout')
const bookmark = (page: Page, name: string) =>
  page.getByRole('main').getByRole('button', { name, exact: true })

/** Begins today's Day, whose words stand on the card. */
async function openCard(page: Page): Promise<void> {
  await signInAs(page, 'cards')
  await listenToSounds(page)
  await startToday(page)
  await expect(canvas(page)).toHaveCount(1)
}

/** The settings dialog will change these, once it stands: the learner has them on this computer already. */
async function keepPreferences(page: Page, api: LocalApi, preferences: object): Promise<void> {
  const { accounts } = await api.control<{ accounts: { cards: { id: string } } }>('GET', 'seed')
  const key = `acct:${accounts.cards.id}:local-preferences`
  const document = JSON.stringify({ state: preferences, version: 0 })
  await page.evaluate(`localStorage.setItem(${JSON.stringify(key)}, ${JSON.stringify(document)})`)
}

test('a word is heard, judged and kept by keyboard alone', async ({ page }) => {
  await openCard(page)
  await expect.poll(() => heard(page)).toContain('playing word')
  await page.keyboard.press('Space')
  await expect.poll(() => heard(page)).toContain('playing word')

  await expect(canvas(page)).toHaveAttribute('data-revealed', 'false')
  await judge(page)
  for (const panel of ['词根词缀分析面板', '真题面板']) {
    await expect(page.getByRole('region', { name: panel })).toBeInViewport()
  }
  const reader = page.getByTestId('long-sentence-reader')
  await expect(reader).toBeVisible()
  await expect(reader.locator('[aria-pressed=true]')).toHaveCount(0)
  await page.keyboard.press('ControlOrMeta+ArrowRight')
  await expect(reader.locator('[aria-pressed=true]').first()).toBeVisible()

  await page.keyboard.press('s')
  await expect(page.getByText('已加入生词本', { exact: true })).toBeVisible()
  await expect(bookmark(page, '从生词本移除')).toHaveAttribute('aria-pressed', 'true')
  await page.keyboard.press('s')
  await expect(bookmark(page, '加入生词本')).toHaveAttribute('aria-pressed', 'false')
  await page.getByRole('button', { name: '撤销', exact: true }).press('Enter')
  await expect(bookmark(page, '从生词本移除')).toHaveAttribute('aria-pressed', 'true')
})

test('the next word is there before it is asked for', async ({ page, api }) => {
  const { words } = await api.control<{ words: { remember: { id: string } } }>('GET', 'seed')
  const callsTo = async (path: string) =>
    (await api.control<{ entries: readonly unknown[] }>('GET', `log?path=${path}`)).entries.length
  await openCard(page)
  // Its sound is loaded once the word itself has come.
  await expect.poll(() => callsTo(`/media/word/${words.remember.id}-us.wav`)).toBeGreaterThan(0)
  await judge(page)
  await page.keyboard.press('Enter')
  await judge(page)
  await expect(page.getByTestId('long-sentence-reader')).toContainText('remembered')
  expect(await callsTo(`/api/v1/user/content/word/${words.remember.id}/**`)).toBe(0)
})

test('the example follows the word, however late that comes, and stops when the word is asked for', async ({
  page,
  api,
}) => {
  await api.control('POST', 'answers', { path: '/media/word/**', times: 0, delay_ms: 60_000 })
  await keepPreferences(page, api, { exampleAutoPlay: true })
  await openCard(page)
  await expect(page.getByRole('main')).toContainText('decide')
  await judge(page)
  await expect(page.getByRole('button', { name: '播放例句' })).toBeVisible()
  await api.control('DELETE', 'answers')
  await expect.poll(() => allHeard(page), { timeout: 15_000 }).toMatch(/playing word.*playing sentence/)
  await page.getByRole('button', { name: '播放decide的发音' }).click()
  await expect.poll(() => allHeard(page)).toMatch(/pause sentence.*playing word/)
})

test('columns keep their width, and a hidden one leaves the keys to the centre', async ({ page, api }) => {
  await keepPreferences(page, api, { canvasColumns: { hidingAllowed: true } })
  await openCard(page)
  await judge(page)
  const handle = page.getByRole('separator', { name: '调整左栏宽度' })
  await handle.focus()
  for (let step = 0; step < 4; step++) await page.keyboard.press('ArrowRight')
  const width = await handle.getAttribute('aria-valuenow')
  await page.reload()
  await judge(page)
  await expect(handle).toHaveAttribute('aria-valuenow', String(width))

  await page.getByRole('region', { name: '词根词缀分析面板' }).getByRole('tab').first().focus()
  await page.keyboard.press('Shift+Q')
  await expect(canvas(page)).toHaveAttribute('data-columns', 'single')
  await expect(page.locator('[data-scroll-view-viewport]:focus')).toBeVisible()
  await page.keyboard.press('ArrowDown')
  await expect.poll(() => page.evaluate<number>('document.activeElement.scrollTop')).toBeGreaterThan(0)
})
