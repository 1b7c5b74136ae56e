import type { Page } from '@playwright/test'
import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'
import { judge, startToday } from '../driver/study-day'

async function judgeWords(page: Page, count: number): Promise<void> {
  for (let place = 1; place <= count; place += 1) {
    await judge(page)
    if (place < count) await page.keyboard.press('Enter')
  }
}

interface Studied {
  readonly date: string
  readonly words: number
  /** On this date and all before. */
  readonly learned: number
  readonly streak: number
}

/** Goes round the pages and ends on the home screen; answers the study time of the date. */
async function expectRecord(page: Page, { date, words, learned, streak }: Studied): Promise<string> {
  const main = page.getByRole('main')
  await page.getByRole('link', { name: '词书计划' }).click()
  await expect(main.getByRole('img', { name: new RegExp(`^本书已学${learned} / 30 词`) })).toBeVisible()

  await page.getByRole('button', { name: '学习日历' }).click()
  const calendar = page.getByRole('dialog', { name: '学习日历' })
  await expect(calendar.getByRole('button', { name: `${date} 今天 Day ` })).toBeVisible()
  await expect(calendar.getByRole('img', { name: `背过 ${words} 个词：学习 ${words} 词` })).toBeVisible()
  const time = await calendar.getByText(/^用时 \d+ 分钟$/).innerText()
  await page.keyboard.press('Escape')

  await page.getByRole('link', { name: '数据中心' }).click()
  const figure = (name: string) => main.getByRole('listitem').filter({ hasText: name })
  await expect(figure('累计已学')).toContainText(`${learned} 个词`)
  await expect(figure('当前连续')).toContainText(`${streak} 天`)
  await page.getByRole('link', { name: '首页', exact: true }).click()
  return time.replace('用时 ', '')
}

test('in a window that is never closed, three days of study are told alike on every page', async ({
  api,
  page,
}) => {
  test.slow()
  const main = page.getByRole('main')
  const home = page.getByRole('link', { name: '首页', exact: true })
  async function leave() {
    await page.keyboard.press('Escape')
    await button(page, '确认退出').click()
    await page.waitForURL('**/learn/preview/**')
    await home.click()
  }
  async function sleepUntil(date: string) {
    await api.control('PUT', 'settings', { study_date: date })
    await page.clock.fastForward('24:00:00')
  }
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await api.control('POST', 'reset', { study_date: '2026-03-09', at_noon: true })
  await page.clock.install({ time: new Date('2026-03-09T12:00:00+08:00') })
  await signInAs(page, 'start')

  await startToday(page)
  await judgeWords(page, 3)
  await leave()
  await expect(main).toContainText(/当前 DAY 1，已完成 3 \/ 6 词.*连续学习 1 天/)
  await expectRecord(page, { date: '2026-03-09', words: 3, learned: 3, streak: 1 })

  await sleepUntil('2026-03-10')
  await startToday(page, 'continue')
  await judgeWords(page, 3)
  await page.keyboard.press('Enter')
  await expect(main.getByRole('heading', { name: 'DAY 1 完成' })).toBeVisible()
  await home.click()
  await expect(main.getByRole('heading', { name: 'DAY 1 已完成' })).toBeVisible()
  const time = await expectRecord(page, { date: '2026-03-10', words: 3, learned: 6, streak: 2 })
  await expect(main).toContainText(`今天学习 ${time}`)
  await expect(main).toContainText('本书已学 6 词')

  await sleepUntil('2026-03-11')
  await expect(main).toContainText(/当前 DAY 2，已完成 0 \/ 6 词.*连续学习 2 天/)
  await startToday(page)
  await judgeWords(page, 1)
  await leave()
  await expectRecord(page, { date: '2026-03-11', words: 1, learned: 7, streak: 3 })
})
