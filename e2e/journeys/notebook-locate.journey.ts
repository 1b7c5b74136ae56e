import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'

interface Entry {
  readonly content_id: string
  readonly created_at: number
}

/** The entry that is in sight when it stops being lit up. */
const litEntry = `new Promise((resolve) => {
  const { bottom } = document.documentElement.getBoundingClientRect()
  const isInSight = (row) => row.getBoundingClientRect().top > 0 && row.getBoundingClientRect().bottom < bottom
  new MutationObserver((changes) => {
    for (const { target } of changes) {
      if (target.matches('[role=row]:not([data-highlighted])') && isInSight(target)) resolve(target.textContent)
    }
  }).observe(document, { subtree: true, attributeFilter: ['data-highlighted'] })
})`

test('a word is found in the notebook from anywhere, whatever its list was filtered by', async ({
  api,
  page,
}) => {
  const { vocabulary } = await api.control<{ vocabulary: readonly Entry[] }>('GET', 'state?email=notebook')
  const { words } = await api.control<{ words: Record<string, { id: string }> }>('GET', 'seed')
  const wanted = vocabulary.toSorted((a, b) => b.created_at - a.created_at)[250]
  const [spelling = ''] = Object.entries(words).find(([, { id }]) => id === wanted?.content_id) ?? []

  await signInAs(page, 'notebook')
  await page.keyboard.press('ControlOrMeta+5')
  await expect(page).toHaveTitle('数据中心 · 岚帆')
  await page.keyboard.press('ControlOrMeta+4')
  await expect(page).toHaveTitle('生词本 · 岚帆')
  await page.getByRole('button', { name: '筛选' }).click()
  await page.getByRole('menuitem', { name: '类型' }).click()
  await page.getByRole('menuitemradio', { name: /^前缀/ }).click()
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  const filtered = page.getByRole('button', { name: '筛选（1）' })
  await expect(filtered).toBeVisible()

  await page.keyboard.press('ControlOrMeta+1')
  await page.waitForURL('**/dashboard')
  async function showInNotebook() {
    await page.keyboard.press('ControlOrMeta+k')
    await page.getByRole('combobox', { name: '全局搜索关键词' }).fill(spelling)
    await page.getByRole('option', { name: spelling }).first().click()
    await page.getByRole('button', { name: '更多操作' }).click()
    await page.getByRole('menuitem', { name: '在生词本中查看' }).click()
  }
  const lit = page.evaluate(litEntry)
  await showInNotebook()
  const row = page.getByRole('row', { name: spelling, exact: true })
  await expect(row).toBeInViewport({ ratio: 1 })
  expect(await lit).toContain(spelling)
  await expect(page.getByRole('heading', { name: spelling })).toBeVisible()
  await expect(filtered).toHaveCount(0)
  await expect(page).toHaveURL(/\/vocabulary$/)

  await page.goBack()
  await page.waitForURL('**/dashboard')
  await page.goForward()
  await expect(page.getByRole('row').nth(1)).toBeInViewport()
  await expect(row).toHaveCount(0)

  // The notebook is open already, and its list further up.
  await showInNotebook()
  await expect(row).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
