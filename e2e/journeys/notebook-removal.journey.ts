import type { Page } from '@playwright/test'
import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { signInAs } from '../driver/sign-in'
import { tabTo } from '../driver/tab-to'

const REMOVAL = '/api/v1/user/vocabulary/batch/remove'

const table = (page: Page) => page.getByRole('region', { name: '生词列表' }).getByRole('table')
const dialog = (page: Page) => page.getByRole('alertdialog', { name: '移除选中的生词？' })

async function pressWith(page: Page, name: string): Promise<void> {
  await tabTo(page, button(page, name))
  await page.keyboard.press('Enter')
}

/** Ticks all entries, of which the list reads more the further it is scrolled, and confirms their removal. */
async function removeAll(page: Page): Promise<void> {
  await table(page).getByRole('row').nth(1).focus()
  await expect(async () => {
    await page.keyboard.press('End')
    // With its header.
    await expect(table(page)).toHaveAttribute('aria-rowcount', '261', { timeout: 500 })
  }).toPass()
  await page.keyboard.press('Control+a')
  await expect(page.getByRole('status', { name: '已选 260 个' })).toBeVisible()
  await pressWith(page, '移除选中的 260 条生词')
  await expect(dialog(page)).toContainText('将移除 260 个生词')
  await pressWith(page, '确认移除')
}

async function removedCount(api: LocalApi): Promise<number> {
  const { vocabulary } = await api.control<{ vocabulary: readonly { is_removed: boolean }[] }>(
    'GET',
    'state?email=notebook',
  )
  return vocabulary.filter((entry) => entry.is_removed).length
}

async function undo(page: Page, api: LocalApi): Promise<void> {
  await page.keyboard.press('Alt+t')
  await pressWith(page, '撤销')
  await expect.poll(() => removedCount(api)).toBe(0)
}

test('all 260 entries are removed by keyboard, and come back, also after a removal that broke off', async ({
  api,
  page,
}) => {
  await signInAs(page, 'notebook')
  await page.getByRole('link', { name: '生词本' }).click()
  await removeAll(page)
  await expect(page.getByText('生词本还是空的')).toBeVisible()
  const { entries } = await api.control<{ entries: readonly object[] }>('GET', `log?path=${REMOVAL}`)
  expect(entries).toHaveLength(3)
  expect(await removedCount(api)).toBe(260)
  await undo(page, api)

  await api.control('POST', 'answers', { path: REMOVAL, skip: 1, status: 500 })
  await removeAll(page)
  await expect(page.getByText('批量移除失败')).toBeVisible()
  await expect(dialog(page)).toContainText('将移除 160 个生词')
  expect(await removedCount(api)).toBe(100)
  await undo(page, api)
  await expect(dialog(page)).toBeVisible()
})
