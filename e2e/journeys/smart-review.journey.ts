import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import { passReviewIntroduction } from '../driver/review-introduction'
import { signInAs } from '../driver/sign-in'
import { judge } from '../driver/study-day'

test("smart review reaches the day's target, and the learner goes on past it", async ({ page }) => {
  test.setTimeout(120_000)
  /** The one next step always has the focus. */
  async function begin(): Promise<void> {
    await expect(page.getByRole('button', { name: '开始复习' })).toBeFocused()
    await page.keyboard.press('Enter')
    await expect(page.getByRole('dialog').getByRole('button', { name: '开始复习' })).toBeFocused()
    await page.keyboard.press('Enter')
  }
  async function judgeAll(count: number): Promise<void> {
    for (let judged = 0; judged < count; judged += 1) {
      await judge(page)
      await page.keyboard.press('Enter')
    }
  }

  await signInAs(page, 'due')
  await button(page, '开始智能复习').click()
  await passReviewIntroduction(page, 4)

  await expect(page.getByText('这次会过 20 个词')).toBeVisible()
  await begin()
  await judgeAll(20)
  await expect(page.getByText('今日复习量已完成')).toBeVisible()
  await expect(page.getByRole('button', { name: '再来一场' })).toHaveCount(0)
  await page.getByRole('button', { name: '继续复习' }).click()

  await expect(page.getByText('这次会过 5 个词')).toBeVisible()
  await begin()
  await judgeAll(5)
  await expect(page.getByText('今日复习量已完成')).toHaveCount(0)
})
