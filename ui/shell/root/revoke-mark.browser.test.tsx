/*
 * Asks the question through the store, answers it by key or by mouse, and checks both the promised
 * answer and the dialog's text. Each case uses the same impact, with one book that lists its Days
 * and one that lists none.
 */
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { markRevokeConfirmationStore } from '@/ui/word/marks/revoke-confirmation'
import { RevokeMarkConfirmationDialog } from './RevokeMarkConfirmationDialog'

const impact = {
  requires_confirmation: true,
  confirmation: 'c',
  books: [
    { book_id: 'b1', book_name: '考研', reverted_day_numbers: [3, 5] },
    { book_id: 'b2', book_name: '六级', reverted_day_numbers: [] },
  ],
}
const keep = page.getByRole('button', { name: '保留标记' })

it.each([
  ['Enter', () => userEvent.keyboard('{Enter}'), false],
  ['Escape', () => userEvent.keyboard('{Escape}'), false],
  ['the other button', () => userEvent.click(page.getByRole('button', { name: '仍然撤掉' })), true],
])('takes %s for its answer, and keeps its words while it closes', async (_what, answer, expected) => {
  drawOnPage(<RevokeMarkConfirmationDialog />)
  const answered = markRevokeConfirmationStore.getState().ask(impact)
  // Focus has to be on the keeping button first, or Enter would not press it.
  await expect.element(keep).toHaveFocus()
  // The element is held on to, so its text can still be compared after the question is settled.
  const dialog = page.getByRole('alertdialog').element()
  const text = dialog.textContent
  expect(text).toContain('「考研」的 Day 3、Day 5 会变回没学完。\n「六级」的 有学习 Day 会变回没学完。')
  await answer()
  expect(await answered).toBe(expected)
  expect(dialog.textContent).toBe(text)
  await expect.element(keep).not.toBeInTheDocument()
})
