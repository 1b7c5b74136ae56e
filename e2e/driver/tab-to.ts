import { expect, type Locator, type Page } from '@playwright/test'

const MOST_STEPS = 24

/** Moves the focus to a control as a learner without a mouse does. */
export async function tabTo(page: Page, control: Locator, key: 'Tab' | 'Shift+Tab' = 'Tab'): Promise<void> {
  // What is still to load can't be reached, and would be passed by.
  await expect(control).toBeEnabled()
  const reached = control.and(page.locator(':focus'))
  for (let steps = 0; steps < MOST_STEPS && (await reached.count()) === 0; steps++) {
    await page.keyboard.press(key)
    // The ends of a dialog pass the focus on, a moment after they got it.
    await expect(page.locator(':focus[aria-hidden=true]')).toHaveCount(0)
  }
  await expect(control).toBeFocused()
}
