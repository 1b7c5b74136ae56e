import { expect, type Page } from '@playwright/test'
import { button } from './button'

/** From the first step of what introduces smart review to its preview. With words never judged it has a fifth step. */
export async function passReviewIntroduction(page: Page, stepCount: 4 | 5): Promise<void> {
  for (let step = 1; step <= stepCount; step += 1) {
    await expect(page.getByRole('list', { name: `第 ${step} 步，共 ${stepCount} 步` })).toBeVisible()
    if (step === 4) await page.getByRole('radio', { name: /^照常再判一次/ }).click()
    await button(page, step < stepCount ? '下一步' : '进入智能复习').click()
  }
}
