/*
 * Runs the start dialog in a real browser and checks mostly what the keyboard meets: where the
 * focus lands, what Enter does, and that the dialog keeps its size. Each test draws the dialog
 * through the fixture and draws it again with other props to play a change of state. Plan changes
 * are read from the plans store, which is why storage and account are reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleAttempt, sampleDayEntry } from '@/ui/session/endpoints/study.fixture'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { toContinueAttempt } from './continue-attempt'
import { drawStartDialog } from './start-dialog.fixture'

// Storage is emptied before the account is left and entered again. The tests compare the stored
// overrides exactly, so nothing of an earlier test may remain in them.
beforeEach(async () => {
  localStorage.clear()
  switchStorageAccount(null)
  switchStorageAccount('42')
  await page.viewport(1024, 680)
  await moveMouseAway()
})

/**
 * Two of six words are passed, which is where the 2/6 in the button labels comes from.
 */
const entry = sampleDayEntry({
  status: 'continue',
  attempt: sampleAttempt({ position: 2, queue_total: 6 }),
})

/**
 * toContinueAttempt gives null for a Day that can't be gone on with, so the restart handler is
 * added only to a real attempt.
 */
function beginsBefore(onRestart = () => {}) {
  const attempt = toContinueAttempt(entry, false)
  return attempt && { ...attempt, onRestart }
}

const focusedText = () => document.activeElement?.textContent
/** Where the dialog lies and how high it is, whether or not it still grows into its place. */
function dialogBox() {
  // Offsets come from the layout and leave CSS transforms out, so an opening animation doesn't
  // disturb the comparison.
  const dialog = document.querySelector<HTMLElement>('[role=dialog]')
  return [dialog?.offsetTop, dialog?.offsetHeight]
}

// Covers the whole round: the focus starts on going on, stays in the menu during the ticks, and
// comes back once the old settings are restored.
test('a Day left half-way is gone on with by Enter, also after settings were changed and changed back', async () => {
  const onConfirm = vi.fn()
  const skippedReveal = { count: 3, onReveal() {} }
  drawStartDialog({ continueAttempt: beginsBefore(), onConfirm, skippedReveal })
  await expect.poll(focusedText).toBe('接着上次 2/6')
  // Measured before anything is changed; the notice that appears later has to fit into the same
  // box.
  const box = dialogBox()

  page.getByRole('button', { name: '跳过这些词', exact: true }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(focusedText).toBe('打过标记')
  // Down moves from the marks to the judged words, right opens that submenu, whose first item is
  // 认识.
  await userEvent.keyboard('{ArrowDown}{ArrowRight}')
  await expect.poll(focusedText).toBe('认识')
  // Two ticks in a row: the first must not take the focus out of the menu.
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}')
  // 认识 and the item below it are ticked, hence 2 项. This count fails if the first tick closes the
  // menu.
  await expect.element(page.getByRole('menuitem', { name: '判断过 2 项' })).toBeVisible()
  const notice = page.getByText('设置改过了：要接着上次，得先换回原来的设置。')
  await expect.element(notice).toBeVisible()
  expect(dialogBox()).toEqual(box)
  // The two changed flags and nothing else are stored, under the plan that is selected by default.
  expect(useSessionPlansStore.getState().byMode['planned-study']?.overrides).toEqual({
    'complete-day': { skipKnown: true, skipFuzzy: true },
  })

  // Left closes the submenu and Escape the menu, while the dialog stays open. The button for going
  // on is still to be seen but disabled, because the plan now skips words that the attempt did
  // not.
  await userEvent.keyboard('{ArrowLeft}{Escape}')
  await expect.element(page.getByText('接着上次 2/6')).toBeVisible()
  await expect.element(page.getByRole('button', { name: /^接着上次/ })).toBeDisabled()
  // Restoring makes going on the next step again, and the focus has to move there by itself, with
  // no click in between.
  page.getByRole('button', { name: '换回原来的设置' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(focusedText).toBe('接着上次 2/6')
  await expect.element(notice).not.toBeInTheDocument()
  await userEvent.keyboard('{Enter}')
  // Exactly once: none of the Enter presses in the menu or on the notice may have started the
  // session.
  expect(onConfirm).toHaveBeenCalledOnce()
})

test('the dialog opens as large as it ends, and waits for its words to be known', async () => {
  const onConfirm = vi.fn()
  // This first round leaves the shape with two buttons in the preferences. The loading dialog
  // below takes its footer from there, and without it would have one button and perhaps another
  // height.
  drawStartDialog({ continueAttempt: beginsBefore() })
  await expect.element(page.getByText('接着上次 2/6')).toBeVisible()
  drawStartDialog({ continueAttempt: beginsBefore(), open: false })
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  drawStartDialog({ availability: { state: 'loading' }, onConfirm })
  await expect.element(page.getByRole('status')).toHaveTextContent('加载中')
  const box = dialogBox()
  // The placeholder button has no handler and is disabled, so Enter must come to nothing.
  await userEvent.keyboard('{Enter}')
  expect(onConfirm).not.toHaveBeenCalled()
  drawStartDialog({ continueAttempt: beginsBefore(), onConfirm })
  await expect.poll(focusedText).toBe('接着上次 2/6')
  expect(dialogBox()).toEqual(box)

  // Counted anew for a moment: it looks the same and keeps the focus, but starts nothing.
  drawStartDialog({ continueAttempt: beginsBefore(), onConfirm, availability: { state: 'loading' } })
  await expect.element(page.getByText('这次会过 6 个词')).toBeVisible()
  expect(focusedText()).toBe('接着上次 2/6')
  // The focus is still on the button that looks ready, so this press really reaches it.
  await userEvent.keyboard('{Enter}')
  expect(onConfirm).not.toHaveBeenCalled()
})

// The focus is still on a button under the dialog when the words arrive. That must count as free,
// or the start button would never get it.
test('the start button has the focus, also if the words are known before the dialog is in its first frame', async () => {
  const opener = document.body.appendChild(document.createElement('button'))
  opener.focus()
  const frames: FrameRequestCallback[] = []
  // Holds the frames back, so the dialog stays before its first one. push returns the new length,
  // which serves as the handle that requestAnimationFrame has to return.
  const request = vi.spyOn(window, 'requestAnimationFrame').mockImplementation((frame) => frames.push(frame))
  drawStartDialog({ availability: { state: 'loading' } })
  // Waits until the dialog has hidden the page below, which is what tells the focus logic that the
  // opener is no longer in use.
  await expect.poll(() => opener.closest('[aria-hidden=true]')).not.toBeNull()
  drawStartDialog()
  await expect.element(page.getByText('这次会过 6 个词')).toBeVisible()
  // Restored before the held frames run, so that frames they ask for in turn go to the browser and
  // aren't caught as well.
  request.mockRestore()
  for (const frame of frames) frame(performance.now())
  await expect.poll(focusedText).toBe('开始学习')
  opener.remove()
})

test('a dialog whose words are still to come says so when the network is lost', async () => {
  drawStartDialog({ availability: { state: 'loading' } })
  await expect.element(page.getByRole('status')).toHaveTextContent('加载中')
  // Just the event is sent and the browser itself stays online, so there is no connection to
  // restore afterwards.
  window.dispatchEvent(new Event('offline'))
  await expect.element(page.getByText('网络连接已断开，恢复后可以开始')).toBeVisible()
  drawStartDialog()
  await expect.element(page.getByText('这次会过 6 个词')).toBeVisible()
})

test('what keeps a session from starting is the first thing to press', async () => {
  // Another plan than the default, to show that the patch goes to the selected one.
  useSessionPlansStore.getState().selectPlan('planned-study', 'weak-first')
  drawStartDialog({ availability: { state: 'empty', reason: '被已认识跳过筛空', adjustTarget: 'known' } })
  await expect.poll(focusedText).toBe('不再跳过')
  await userEvent.keyboard('{Enter}')
  // Ending the skip is stored as an explicit false, for the known words alone, since the target
  // was known.
  expect(useSessionPlansStore.getState().byMode['planned-study']?.overrides).toEqual({
    'weak-first': { skipKnown: false },
  })
  const retry = vi.fn()
  // After an error the retry button takes the place of the next step and gets the focus in the
  // same way.
  drawStartDialog({ availability: { state: 'error', message: '读取失败', retry } })
  await expect.poll(focusedText).toBe('重试')
  await userEvent.keyboard('{Enter}')
  expect(retry).toHaveBeenCalledOnce()
})

/**
 * Label and value of a row run together in its text: 过词方式判断 is the label 过词方式 with the value 判断.
 */
const rows = () =>
  [...document.querySelectorAll('[data-slot=session-form-row]')].map((row) => row.textContent ?? '')

// The review Day must show the default order although another is stored for it, and no row for the
// pass method, as judgment is the only one left. The notebook has no row for skips, because its
// axes allow none.
test.each([
  ['a study Day', {}, ['跳过这些词不跳过', '过词方式判断', '自动加入生词本']],
  [
    'a review Day',
    { mode: 'planned-review', spellingAvailable: false, browseAvailable: false },
    ['跳过这些词不跳过', '单词顺序默认顺序', '自动加入生词本'],
  ],
  ['the notebook', { mode: 'vocabulary', browseAvailable: false }, ['过词方式判断']],
  [
    'recap',
    { mode: 'vocabulary', planScope: 'recap', spellingAvailable: false, browseAvailable: false },
    ['自动加入生词本'],
  ],
] as const)('%s offers what it can honour', async (_name, props, expected) => {
  // From an older version, or chosen for another kind of Day.
  useSessionPlansStore.setState({
    byMode: {
      'planned-review': {
        selected: null,
        overrides: { 'complete-day': { wordOrder: 'frequency', passMethod: 'spelling' } },
      },
    },
  })
  drawStartDialog(props)
  // Compares the whole list, so a row too many or in another place fails as well as a missing one.
  await expect.poll(rows).toEqual(expected)
})
