import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { signInAs } from '../driver/sign-in'
import { tabTo } from '../driver/tab-to'

/** From the home screen to the first word, whose faint letters are to be traced. */
async function startTracing(page: Page): Promise<void> {
  await expect(page.getByRole('button', { name: '开始今日学习' })).toBeEnabled()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('button', { name: '开始学习', exact: true })).toBeFocused()
  await page.keyboard.press('Enter')

  const dialog = page.getByRole('dialog', { name: '规划学习' })
  const start = dialog.getByRole('button', { name: '开始学习', exact: true })
  await expect(start).toBeFocused()
  await tabTo(page, dialog.getByRole('radio', { checked: true }))
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('ArrowRight')
  await expect(dialog.getByRole('radio', { name: '拼写强化' })).toBeChecked()
  const form = dialog.getByRole('combobox', { name: '拼写形态' })
  await tabTo(page, form)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('option', { selected: true })).toBeFocused()
  await page.keyboard.press('Home')
  await expect(page.getByRole('option', { name: '描红' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(form).toHaveText('描红')
  await expect(form).toBeFocused()
  await tabTo(page, start)
  await page.keyboard.press('Enter')
}

/** The word in front; the one before may still fade out beside it. */
const stageOf = (page: Page) => page.locator('[data-slot=spelling-stage]:not([inert] *)')
const told = (page: Page, text: string) =>
  expect(stageOf(page).locator('[data-slot=spelling-status]')).toHaveText(text)

/** Waits until a word can be typed, and reads it. */
async function nextWord(page: Page): Promise<string> {
  await expect(stageOf(page)).toHaveAttribute('data-phase', 'typing')
  return (await stageOf(page).locator('.spelling-word').textContent()) ?? ''
}

/** The learner wants to go, reads how far they have come, and stays. */
async function askedToLeave(page: Page, progress: string): Promise<void> {
  await page.keyboard.press('Escape')
  await expect(page.getByRole('alertdialog', { name: '确认退出学习？' })).toContainText(progress)
  await page.keyboard.press('Escape')
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
}

async function judgmentsOf(api: LocalApi): Promise<readonly string[]> {
  const { entries } = await api.control<{ entries: readonly { path: string; body: Judged }[] }>('GET', 'log')
  return entries
    .filter(({ path }) => path.endsWith('/judge'))
    .map(({ body }) => `${body.judgment_order + 1} ${body.judgment}${body.is_correction ? ' corrected' : ''}`)
}

interface Judged {
  readonly judgment: string
  readonly judgment_order: number
  readonly is_correction: boolean
}

test('words are typed, judged and judged again by keyboard alone, and none is lost', async ({
  page,
  api,
}) => {
  test.slow()
  await signInAs(page, 'start')
  await startTracing(page)
  const first = await nextWord(page)
  await page.keyboard.type(first)
  await page.keyboard.press('Enter')
  await told(page, '先按 1/2/3 记录这个词的判断')
  await page.keyboard.press('1')
  await told(page, '已记为认识，已展开详情')
  await page.keyboard.press('r')
  await page.keyboard.press('2')
  await told(page, '已改为模糊')
  await askedToLeave(page, '已学习 1 / 6')
  await page.keyboard.press('Enter')
  const second = await nextWord(page)
  expect(second).not.toBe(first)
  await page.keyboard.press('ArrowLeft')
  await told(page, '已改为模糊')
  await page.keyboard.press('Enter')
  expect(await nextWord(page)).toBe(second)

  const devTools = await page.context().newCDPSession(page)
  const composed = { text: second, selectionStart: second.length, selectionEnd: second.length }
  await devTools.send('Input.imeSetComposition', composed)
  await told(page, '当前是中文输入法，请切换到英文输入法后再拼')
  await devTools.send('Input.insertText', { text: second })
  await expect(stageOf(page)).toHaveAttribute('data-phase', 'judging')
  await page.keyboard.press('3')

  // A word that has its rating is saved whichever way it is left.
  await page.keyboard.press('ArrowLeft')
  await told(page, '已改为模糊')
  const judged = ['1 recognized', '1 fuzzy corrected', '2 unknown']
  await expect.poll(() => judgmentsOf(api)).toEqual(judged)
  await askedToLeave(page, '已学习 2 / 6')
  await page.keyboard.press('Enter')
  await told(page, '已记为不认识，已展开详情')
  await page.keyboard.press('Enter')
  await page.keyboard.type(await nextWord(page))
  await page.keyboard.press('1')
  await told(page, '已记为认识，已展开详情')
  await expect(page.locator('[data-sonner-toast][data-type=error]')).toHaveCount(0)
  await page.getByRole('link', { name: '首页' }).press('Enter')
  await expect.poll(() => judgmentsOf(api)).toEqual([...judged, '3 recognized'])
})
