import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import { passReviewIntroduction } from '../driver/review-introduction'
import { signInAs } from '../driver/sign-in'

test("smart review reaches the day's target, and the learner goes on past it", async ({ page }) => {
  /** The one next step always has the focus. */
  async function begin(): Promise<void> {
    await expect(page.getByRole('button', { name: '开始复习' })).toBeFocused()
    await page.keyboard.press('Enter')
    await expect(page.getByRole('dialog').getByRole('button', { name: '开始复习' })).toBeFocused()
    await page.keyboard.press('Enter')
  }
  // Twenty words are quicker without their entrances.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await signInAs(page, 'due')
  await button(page, '开始智能复习').click()
  await passReviewIntroduction(page, 4)

  await expect(page.getByText('这次会过 20 个词')).toBeVisible()
  await begin()
  const spelling = page.getByText(/^当前单词：/).locator('span')
  let next = spelling
  for (let number = 1; number <= 20; number += 1) {
    next = spelling.filter({ hasNotText: await next.innerText() })
    await page.keyboard.press('1')
    // Between words Enter needn't wait for the server: it goes on as soon as the judgment is there.
    if (number === 20) await expect(button(page, '完成')).toBeEnabled()
    await page.keyboard.press('Enter')
  }
  await expect(page.getByRole('heading', { name: '今日复习量已完成' })).toBeVisible()
  await expect(page.getByRole('button', { name: '再来一场' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: '继续复习' })).toBeFocused()
  await page.keyboard.press('Enter')

  await expect(page.getByText('这次会过 5 个词')).toBeVisible()
  await begin()
  await expect(button(page, /^认识$/)).toBeEnabled()
})
