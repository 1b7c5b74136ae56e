import type { Page } from '@playwright/test'
import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { signInAs } from '../driver/sign-in'
import { judge } from '../driver/study-day'

const question = (page: Page) =>
  page.getByRole('alertdialog', { name: '这一遍开始后，你在别处改了 1 个词的判断或标记' })

/** The next step has the focus, so that Enter takes it. */
async function take(page: Page, step: string): Promise<void> {
  const focused = page.locator('button:focus')
  await expect(focused).toContainText(step)
  await expect(focused).toBeEnabled()
  await page.keyboard.press('Enter')
}

async function judgeWord(page: Page, spelling: string): Promise<void> {
  await expect(page.locator('h1', { hasText: spelling })).toBeVisible()
  await expect(page.getByRole('group', { name: '当前单词' })).toBeFocused()
  await judge(page, '3')
}

async function judgeElsewhere(api: LocalApi, spelling: string): Promise<void> {
  const { books, words } = await api.control<Record<'books' | 'words', Record<string, { id: string }>>>(
    'GET',
    'seed',
  )
  const word = { book_id: books.b30?.id, word_id: words[spelling]?.id, side: 'study', mode: 'rage' }
  await api.control('POST', 'device', { email: 'start', do: 'judge', ...word, judgment: 'recognized' })
}

test('a Day that is gone back to asks about words judged elsewhere, and ends when none is left', async ({
  app,
  api,
}) => {
  test.slow()
  const { page } = app
  await signInAs(page, 'start')
  await expect(button(page, '开始今日学习')).toBeEnabled()
  await page.keyboard.press('Enter')
  await take(page, '开始学习')
  await page.getByRole('radio', { name: '完成当日' }).press('ArrowRight')
  await expect(page.getByRole('radio', { name: '集中弱项' })).toBeChecked()
  // Its words are counted anew, and until then the button does nothing.
  const begin = page.getByRole('dialog', { name: '规划学习' }).getByRole('button', { name: '开始学习' })
  await expect(begin).toBeEnabled()
  await begin.press('Enter')

  await judgeWord(page, 'respect')
  await judgeElsewhere(api, 'achieve')
  await page.keyboard.press('Escape')
  await button(page, '确认退出').press('Enter')

  await take(page, '继续学习')
  await take(page, '接着上次')
  await expect(question(page)).toContainText('achieve')
  await take(page, '跳过 1 个，接着学')
  await judgeWord(page, 'benefit')

  await judgeElsewhere(api, 'encourage')
  await app.shell.load(`app://bundle${new URL(page.url()).pathname}`)
  await expect(question(page)).toContainText('encourage')
  // The answer arrives, but what the server says to it gets lost.
  await api.control('POST', 'answers', { path: '/api/v1/user/learning/day/*/start', cut: 'after' })
  await button(page, '跳过 1 个，接着学').press('Enter')
  await expect(question(page)).toContainText('这次确认没有送达，再按一次会按同样的勾选提交。')
  await take(page, '跳过 1 个，接着学')
  await judgeWord(page, 'protect')

  // The last word left: without it the attempt is over, and what was judged in it is told.
  await judgeElsewhere(api, 'create')
  await app.shell.load(`app://bundle${new URL(page.url()).pathname}`)
  await expect(question(page)).toContainText('create')
  await button(page, '跳过 1 个，结束这一遍').press('Enter')
  await expect(page.getByRole('heading', { name: 'DAY 1 完成' })).toBeVisible()
  await expect(page.getByRole('img', { name: /不认识 3，共 3 个$/ })).toBeVisible()
})
