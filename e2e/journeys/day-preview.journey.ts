import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'
import { allHeard, heard, listenToSounds } from '../driver/sounds'

const row = (page: Page, spelling: string) => page.getByRole('row').filter({ hasText: spelling })

test('the words of a Day are heard, ticked and judged by keyboard alone', async ({ page, api }) => {
  const ticked = page.getByRole('checkbox', { name: /^选择 /, checked: true })
  const learned = page.getByText(/^已完成 \d \/ 6$/)
  await signInAs(page, 'start')
  await listenToSounds(page)
  await page.getByRole('button', { name: '开始今日学习' }).press('Enter')
  await expect(page.getByRole('button', { name: '开始学习' })).toBeFocused()

  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await expect(row(page, 'achieve')).toBeFocused()
  await page.keyboard.press('Space')
  await expect.poll(() => allHeard(page)).toContain('playing word')
  await expect(ticked).toHaveCount(0)

  await page.keyboard.press('Shift+ArrowDown')
  await page.keyboard.press('Shift+ArrowDown')
  await expect(ticked).toHaveCount(3)
  await heard(page)
  await page.keyboard.press('Space')
  await expect.poll(() => heard(page)).toContain('playing word')
  await expect(ticked).toHaveCount(3)
  await page.keyboard.press('3')
  await expect(page.getByRole('button', { name: '记为不认识' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(learned).toHaveText('已完成 3 / 6')
  await expect(ticked).toHaveCount(0)
  for (const spelling of ['achieve', 'benefit', 'encourage']) {
    await expect(row(page, spelling)).toContainText('不认识')
  }

  await page.keyboard.press('ControlOrMeta+a')
  await expect(ticked).toHaveCount(6)
  await page.keyboard.press('Escape')
  await expect(ticked).toHaveCount(0)
  await expect(page).toHaveURL(/\/learn\/preview\//)

  const { judgments } = await api.control<{ judgments: readonly object[] }>('GET', 'state?email=start')
  expect(judgments).toMatchObject(Array(3).fill({ judgment: 'unknown' }))
})
