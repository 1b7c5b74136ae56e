import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'

const cards = (page: Page) => page.getByRole('region', { name: 'Day 计划' }).getByRole('listitem')
const card = (page: Page, day: number) =>
  cards(page).getByRole('button', { name: new RegExp(`^Day ${day}，`) })

async function openPlan(page: Page): Promise<void> {
  await page.getByRole('link', { name: '词书计划' }).click()
  await expect(cards(page)).toHaveCount(7)
}

test('reviewing opens when the last study Day is done', async ({ api, page }) => {
  await signInAs(page, 'middle')
  await openPlan(page)
  const review = page.getByRole('radio', { name: '复习阶段' })
  await review.click()
  const dialog = page.getByRole('dialog', { name: '复习阶段还没解锁' })
  await expect(dialog.getByRole('listitem')).toHaveCount(6)
  await dialog.getByRole('button', { name: /^Day 3，/ }).click()
  await page.waitForURL('**/learn/preview/*/study/3')

  const { books } = await api.control<{ books: { b30: { id: string } } }>('GET', 'seed')
  const done = { email: 'middle', do: 'complete_days', book_id: books.b30.id, side: 'study' }
  await api.control('POST', 'device', { ...done, from: 2, to: 7 })
  await page.reload()
  await page.getByRole('link', { name: '词书计划' }).click()
  await expect(review).toBeChecked()
  await expect(cards(page)).toHaveCount(5)
  await page.getByRole('radio', { name: '学习阶段' }).click()
  await expect(cards(page)).toHaveCount(7)
  await review.click()
  await expect(cards(page)).toHaveCount(5)

  // The current Day is where the Tab key comes in.
  await page.getByRole('button', { name: '和其它书去重' }).focus()
  await page.keyboard.press('Tab')
  await expect(card(page, 1)).toBeFocused()
  for (const [key, day] of [
    ['ArrowLeft', 1],
    ['ArrowRight', 2],
    ['End', 5],
    ['ArrowRight', 5],
    ['Home', 1],
  ] as const) {
    await page.keyboard.press(key)
    await expect(card(page, day), key).toBeFocused()
  }
  await page.keyboard.press('Enter')
  await page.waitForURL('**/learn/preview/*/review/1')
})

test('words that another book covers leave the plan, and the next start says so', async ({ api, page }) => {
  await signInAs(page, 'start')
  await openPlan(page)
  const menu = page.getByRole('button', { name: '和其它书去重' })
  const other = page.getByRole('menuitemcheckbox', { name: '《四级高频 720 词》 · 重合 12 个' })
  await menu.click()
  await other.click()
  await expect(other).toBeChecked()
  await expect(page.getByText('这本书去重 12 个词')).toBeVisible()

  const scope = { path: '/api/v1/user/books/*/scope', method: 'PUT' }
  await api.control('POST', 'answers', { ...scope, times: 0, status: 500, delay_ms: 300 })
  await other.click()
  await expect(other).not.toBeChecked()
  await expect(page.getByText('没能保存，请重试。')).toBeVisible()
  await expect(other).toBeChecked()
  await page.keyboard.press('Escape')

  await expect(card(page, 2)).toHaveAccessibleName(/去重 3 个$/)
  await card(page, 2).click()
  await page.getByRole('main').getByRole('button', { name: '开始学习' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '开始学习' }).click()
  const news = page.getByRole('alertdialog', { name: '从这一场起按新范围' })
  await expect(news).toContainText('这本书现在有 12 个词和别的书去重')
  await news.getByRole('button', { name: '知道了' }).click()
  await expect(page.getByRole('button', { name: '认识', exact: true })).toBeVisible()
})
