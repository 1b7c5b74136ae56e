import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'
import { tabTo } from '../driver/tab-to'

test('words never judged are judged by keyboard, past a failing server', async ({ page, api }) => {
  const path = '/api/v1/user/learning/judgment-list/judge'
  const home = page.getByRole('link', { name: '首页' })
  const unjudged = page.getByRole('button', { name: /^未判断的词/ })
  const unconfirmed = page.getByRole('button', { name: '2 个判断待确认' })
  await signInAs(page, 'middle')
  await api.control('POST', 'answers', { path, times: 0, status: 500, code: 'INTERNAL_ERROR' })
  await tabTo(page, unjudged)
  await page.keyboard.press('Enter')
  await expect(page.getByText('还剩 2 个词')).toBeVisible()
  await page.keyboard.press('ControlOrMeta+a')
  await page.keyboard.press('3')
  await expect(page.getByRole('button', { name: '记为不认识' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(unconfirmed).toBeVisible()

  await home.click()
  await unjudged.click()
  await api.control('DELETE', 'answers')
  await unconfirmed.click()
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('没有未判断的词')).toBeVisible()
  await expect(page.getByRole('button', { name: '刚才判过 2 个' })).toBeVisible()

  await home.click()
  await expect(page.getByRole('button', { name: '扫荡复盘' })).toBeVisible()
  await expect(unjudged).toHaveCount(0)
})
