import type { Locator, Page } from '@playwright/test'

/** A button that can be pressed. What still fades out beside its successor is inert, and says nothing of the page. */
export const button = (page: Page | Locator, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)'))
