/*
 * Runs the changelog through its two ways in, in a real browser: the sidebar entry and a direct
 * call of openChangelog. Both reach the one ChangelogOpener drawn beside the entry.
 */
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AppSidebarProvider } from '@/ui/kit/sidebar/AppSidebarProvider'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { builtInReleaseNotes } from '@/ui/settings/release-notes/built-in-notes'
import { openChangelog } from '@/ui/settings/release-notes/open-changelog'
import { ChangelogNavItem } from '@/ui/shell/navigation/ChangelogNavItem'
import { ChangelogOpener } from './ChangelogOpener'

it('opens the newest note from the sidebar, whose dot goes, and a chosen one later', async () => {
  drawOnPage(
    <AppSidebarProvider>
      <ChangelogNavItem onOpen={() => openChangelog()} />
      <ChangelogOpener />
    </AppSidebarProvider>,
  )
  await userEvent.click(page.getByRole('button', { name: '更新日志，有未读内容' }))
  // The built-in notes are read as newest first.
  const [newest, older] = builtInReleaseNotes
  await expect.element(page.getByRole('dialog', { name: newest?.title })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  // The exact name matters: without it the unread label, which begins with the same words, would
  // match too.
  await expect.element(page.getByRole('button', { name: '更新日志', exact: true })).toHaveFocus()

  openChangelog(older?.version)
  await expect.element(page.getByRole('dialog', { name: older?.title })).toBeVisible()
})
