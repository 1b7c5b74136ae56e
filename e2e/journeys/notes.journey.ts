import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import { signInAs, signOut } from '../driver/sign-in'
import { judge, startToday } from '../driver/study-day'

const noteField = (page: Page) => page.getByRole('textbox', { name: '笔记内容' })

async function write(page: Page, text: string): Promise<void> {
  await expect(page.getByRole('button', { name: /笔记/ })).toBeVisible()
  await page.keyboard.press('ControlOrMeta+l')
  await expect(noteField(page)).toBeFocused()
  await page.keyboard.type(text)
}

/** What would outlive the browser's sudden end. */
const copies = (page: Page) =>
  page.evaluate<string>(`new Promise((resolve) => {
    const opened = indexedDB.open('note-drafts')
    opened.onsuccess = () => {
      const read = opened.result.transaction('documents').objectStore('documents').getAll()
      read.onsuccess = () => resolve(JSON.stringify(read.result))
      opened.result.close()
    }
  })`)

test('a note outlives a server that fails and the end of every process', async ({ app, api }) => {
  // Two starts of the whole application take their time on a busy machine.
  test.setTimeout(180_000)
  const notes = async () => {
    const state = await api.control<{ notes: readonly { text: string }[] }>('GET', 'state?email=cards')
    return state.notes.map(({ text }) => text)
  }
  await signInAs(app.page, 'cards')
  await startToday(app.page)
  await judge(app.page)
  await api.control('POST', 'answers', { path: '/api/v1/user/notes', times: 0, status: 503 })
  await write(app.page, 'saved in vain')
  await app.page.keyboard.press('ControlOrMeta+Enter')
  await expect(app.page.getByRole('dialog')).toContainText('保存失败，内容仍在本机')
  await app.page.getByRole('button', { name: '下一个' }).click()
  await judge(app.page)
  await write(app.page, 'typed just now')
  // A few milliseconds, more on a busy machine.
  await expect.poll(() => copies(app.page)).toContain('typed just now')
  await app.killBrowser()
  await app.killHost()

  await api.control('DELETE', 'answers')
  await app.start()
  // The browser has forgotten who was signed in if it was killed soon after that.
  await app.page.waitForURL(/auth\/login|dashboard/)
  if (app.page.url().includes('dashboard')) await signOut(app.page)
  await signInAs(app.page, 'start')
  await signOut(app.page)
  expect(await notes()).toEqual([])

  await signInAs(app.page, 'cards')
  await startToday(app.page, 'continue')
  await app.page.keyboard.press('ArrowLeft')
  await app.page.getByRole('button', { name: '继续编辑笔记（有未保存的修改）' }).click()
  await expect(noteField(app.page)).toHaveValue('typed just now')
  await app.page.getByRole('button', { name: '上一个' }).click()
  await expect.poll(notes).toEqual(['saved in vain'])
  await expect(app.page.getByRole('button', { name: '查看笔记', exact: true })).toBeVisible()
})
