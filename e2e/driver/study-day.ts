import { expect, type Page } from '@playwright/test'
import { button } from './button'

const starts = {
  begin: { preview: '开始学习', dialog: '开始学习' },
  continue: { preview: '继续学习', dialog: '接着上次' },
} as const

/** From the home screen to the word in front, by Enter alone: the one next step always has the focus. */
export async function startToday(page: Page, start: keyof typeof starts = 'begin'): Promise<void> {
  const labels = starts[start]
  await expect(button(page, /^(开始|继续)今日学习$/)).toBeEnabled()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('button', { name: labels.preview, exact: true })).toBeFocused()
  await page.keyboard.press('Enter')
  const dialog = page.getByRole('dialog', { name: '规划学习' })
  await expect(dialog.getByRole('button', { name: labels.dialog })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(button(page, /^认识$/)).toBeEnabled()
}

/** Judges the word in front, which opens its details, until the session lets the learner go on. */
export async function judge(page: Page, key: '1' | '2' | '3' = '1'): Promise<void> {
  await expect(button(page, /^认识$/)).toBeEnabled()
  await page.keyboard.press(key)
  await expect(button(page, /^(下一个|完成)$/)).toBeEnabled()
}
