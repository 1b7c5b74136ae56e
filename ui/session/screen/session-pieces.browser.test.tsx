/*
 * Draws two pieces of the session screen in a browser: the marks over a word, and the dialog that
 * confirms leaving. The marks are read from a fake host that records what it was sent. The dialog
 * waits on a promise that the test settles itself, so the time in between can be looked at.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, later, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SessionExitConfirmDialog } from './SessionExitConfirmDialog'
import { SessionMarkEyebrow } from './SessionMarkEyebrow'

// Gives back the global `desktop` and the console, which the tests replace.
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

it('reads both kinds of mark of all words with one request', async () => {
  // `b` has both kinds of mark, `a` only the mnemonic one, and `c` none.
  const host = fakeHost(() =>
    success({
      word_analysis_seen: { items: [{ word_id: 'b', root_id: 'r', seen_at: '2026-01-01T00:00:00Z' }] },
      mnemonic_marks: {
        items: ['a', 'b'].map((word_id) => ({ word_id, marked_at: '2026-01-01T00:00:00Z' })),
      },
    }),
  )
  vi.stubGlobal('desktop', host)
  const client = new QueryClient()
  const kinds = () =>
    [...document.querySelectorAll<HTMLElement>('[data-mark-kind]')].map(({ dataset }) => dataset.markKind)
  // Every drawing shares one query client, so the words after the first are answered from its
  // cache.
  const show = (wordId: string) =>
    drawOnPage(
      <QueryClientProvider client={client}>
        <SessionMarkEyebrow wordIds={['b', 'a', '', 'c', 'a']} currentWordId={wordId} />
      </QueryClientProvider>,
    )
  show('b')
  await expect.poll(kinds).toEqual(['analysis', 'mnemonic'])
  show('a')
  // No polling here: the marks must be there at once, without another request.
  expect(kinds()).toEqual(['mnemonic'])
  show('c')
  expect(document.querySelector('[data-slot="session-mark-eyebrow"]')).toBeNull()
  // One body for both kinds and all words. The empty id and the second `a` are dropped, and the
  // rest is sorted.
  expect(host.sent.map(({ body }) => body)).toEqual(['{"word_ids":["a","b","c"]}'])
})

it('can be asked again to leave when leaving failed', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  // Stays open until it is resolved below, which holds the dialog in its leaving state.
  const leaving = later<'left' | 'refused'>()
  const onOpenChange = vi.fn()
  drawOnPage(
    <SessionExitConfirmDialog
      open
      mode="review"
      onOpenChange={onOpenChange}
      onConfirm={async () => {
        // Makes the confirmation reject, as a failed exit would.
        if ((await leaving.promise) === 'refused') throw new Error('refused')
      }}
      currentProgress={{
        progress: { kind: 'passed', scope: 'attempt', passed: 2, total: 6 },
        recognizedCount: 1,
        fuzzyCount: 1,
        notRecognizedCount: 0,
        getTimeSpentSeconds: () => 65,
        getTodayTotalSeconds: () => 3700,
      }}
    />,
  )
  const stay = page.getByRole('button', { name: '继续复习' })
  await expect.element(stay).toHaveFocus()
  // 2 of 6 is 33.3 percent, shown as 33.
  await expect.element(page.getByText('已复习 2 / 6 · 33%')).toBeVisible()
  await userEvent.click(page.getByRole('button', { name: '确认退出' }))
  await expect.element(page.getByRole('button', { name: '正在退出…' })).toBeDisabled()
  await expect.element(stay).toBeDisabled()
  // While leaving is under way, Escape must not close the dialog.
  await userEvent.keyboard('{Escape}')
  expect(onOpenChange).not.toHaveBeenCalled()

  leaving.resolve('refused')
  // After the failure the dialog is still there and its button works again, while the error goes
  // to the console.
  await expect.element(stay).toBeEnabled()
  expect(error).toHaveBeenCalledWith('退出失败:', expect.any(Error))
})
