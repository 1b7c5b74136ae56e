/*
 * Drives the dialog in a real browser with the built-in notes, checking focus, stored versions and
 * height. Locators go by accessible names, so the tests also hold the labels in place. What counts
 * as seen is read straight from local storage.
 */
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { builtInReleaseNotes } from './built-in-notes'
import { ChangelogDialog, type ChangelogDialogProps } from './ChangelogDialog'
import type { ReleaseNote } from './release-note'

const draw = (props: Partial<ChangelogDialogProps> = {}) =>
  drawOnPage(<ChangelogDialog open onOpenChange={() => {}} {...props} />)

const seen = () => localStorage.getItem('quorvane:changelog-seen:v1')
const dialog = (name: string) => page.getByRole('dialog', { name })
const button = (name: string) => page.getByRole('button', { name, exact: true })
const row = ({ title }: ReleaseNote) => button(`查看「${title}」完整更新说明`)

/**
 * The keyboard test goes from the first row to the third, so fewer than three notes stop the file
 * here.
 */
const [newest, , third] = builtInReleaseNotes
if (!newest || !third) throw new Error('There are too few notes')

/**
 * Sixty items make the text higher than the body may become, so that its limit can be measured.
 */
const update: ReleaseNote = {
  ...newest,
  version: '9.0.0',
  title: 'Next',
  sections: [{ heading: 'FIX', items: Array.from({ length: 60 }, (_, index) => `第 ${index + 1} 条`) }],
}

it('leads by keyboard from the newest note to an older one and back to its row', async () => {
  draw()
  await expect.element(dialog(newest.title)).toBeVisible()
  expect(seen()).toBe(JSON.stringify({ seenVersions: [newest.version] }))

  // The newest note was on display, so its row has the focus, and two Tabs lead to the third.
  await userEvent.click(button('历史更新'))
  await expect.element(row(newest)).toHaveFocus()
  await expect.element(button('历史更新')).not.toBeInTheDocument()
  await userEvent.keyboard('{Tab}{Tab}{Enter}')
  await expect.element(dialog(third.title)).toBeVisible()
  await expect.element(page.getByRole('region', { name: third.title })).toHaveFocus()

  await userEvent.click(button('返回列表'))
  await expect.element(row(third)).toHaveFocus()
  await userEvent.click(row(newest))
  await expect.element(dialog(newest.title)).toBeVisible()
  // Opened from the list, the newest note still offers the history and not the way back.
  await expect.element(button('历史更新')).toBeVisible()
})

it('shows the note of an update before it is installed, without counting it as read', async () => {
  localStorage.clear()
  draw({ initialVersion: update.version, previewNote: update })
  const text = page.getByRole('region', { name: update.title })
  await expect.element(text).toBeVisible()
  // Polled because the height moves there by a transition; 470 is the most that bodyRoom gives a
  // note.
  await expect.poll(() => text.element().clientHeight).toBe(470)
  expect(seen()).toBeNull()
  await userEvent.click(button('历史更新'))
  await expect.element(row(update)).toHaveFocus()
  await expect.element(row(newest)).toBeVisible()

  // Lookup drops the space and the "v", and the preview takes the place of the built-in note with
  // that version. Even so, it must not count as seen.
  draw({ initialVersion: ` v${third.version}`, previewNote: { ...update, version: third.version } })
  await expect.element(dialog(update.title)).toBeVisible()
  expect(seen()).toBeNull()
})

it('begins anew each time it opens', async () => {
  draw()
  await userEvent.click(button('历史更新'))
  await expect.element(dialog('Changelog')).toBeVisible()
  draw({ open: false })
  // A version that no note has leads to the newest, and the history left open before must not
  // return.
  draw({ initialVersion: '0.0.1' })
  await expect.element(dialog(newest.title)).toBeVisible()
})
