import type { Page } from '@playwright/test'

/** From the preview of a Day to its words on the card, which the session screen will show. */
export async function openWordCards(page: Page): Promise<void> {
  await page.waitForURL('**/learn/preview/**')
  await page.evaluate(
    "history.replaceState(null, '', location.pathname.replace('/learn/preview/', '/words/'))",
  )
}
