import { expect, type Page } from '@playwright/test'
import type { LocalApi } from './local-api'

export const SEED_PASSWORD = process.env.SEED_PASSWORD ?? 'Learner123'

/** Fills in the sign-in screen and sends it. The name is that of a sample account. */
export async function submitSignIn(page: Page, name: string, password = SEED_PASSWORD): Promise<void> {
  // The account menu, which a sign-out leaves for a moment, speaks of an address too.
  await page.getByRole('textbox', { name: '邮箱' }).fill(`${name}@mail.localhost`)
  await page.getByLabel('密码', { exact: true }).fill(password)
  await page.getByRole('button', { name: '登录', exact: true }).click()
}

/** Signs in as a learner does; ends on the first page of the signed-in frame. */
export async function signInAs(page: Page, name: string): Promise<void> {
  await submitSignIn(page, name)
  await page.waitForURL('**/dashboard')
  await expect(page.locator('#main-content')).toBeVisible()
}

/** The last code that was mailed to the address. */
export async function latestCode(api: LocalApi, email: string): Promise<string> {
  const { codes } = await api.control<{ codes: readonly { readonly code: string }[] }>(
    'GET',
    `mail?email=${encodeURIComponent(email)}`,
  )
  const [latest] = codes
  if (!latest) throw new Error(`No code was mailed to ${email}`)
  return latest.code
}

/** Opens the question whether to sign out. */
export async function openSignOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^打开账号菜单/ }).click()
  await page.getByRole('menuitem', { name: '退出登录' }).click()
  await expect(page.getByRole('alertdialog', { name: '退出登录？' })).toBeVisible()
}

/** Signs out by the page's own way, wherever the learner is. */
export async function signOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^打开账号菜单/ }).click()
  await page.getByRole('menuitem', { name: '退出登录' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '退出登录' }).click()
  await page.waitForURL('**/auth/login')
}
