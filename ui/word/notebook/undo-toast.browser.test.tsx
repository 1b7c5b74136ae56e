/*
 * Drives undo toasts through the `Toaster` in a real browser page and reads the outcome from the
 * DOM, polling because toasts are drawn some time after the call. The last test leaves the toast
 * out and runs the countdown on a bare element, where a faked clock allows exact milliseconds.
 */
import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, expect, it, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { logoutLocally } from '@/ui/core/auth/local-logout'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { startUndoCountdown } from './undo-countdown'
import { showUndoToast, UndoFailedError } from './undo-toast'

afterEach(() => {
  // sonner keeps its toasts outside the component tree, so one left open could turn up in the next
  // test's list.
  toast.dismiss()
  vi.useRealTimers()
})

/**
 * Title, description and button label run together without a gap: '撤销失败', '稍后重试。' and '重试' are
 * read as one string.
 */
const shown = () =>
  [...document.querySelectorAll('[data-sonner-toast]')].map((element) => element.textContent)

// An ordinary error shows the caller's `undoFailedDescription`, so '500' never appears; the
// message of an `UndoFailedError` takes precedence over it.
it.each([
  ['done', async () => undefined, '已恢复到生词本'],
  ['thought better of', async () => 'cancelled', '已取消'],
  ['refused', () => Promise.reject(new Error('500')), '撤销失败稍后重试。重试'],
  [
    'refused with a reason',
    () => Promise.reject(new UndoFailedError('有 2 条未能恢复')),
    '撤销失败有 2 条未能恢复重试',
  ],
])('an undo that is %s says so, however often it is pressed', async (_name, undo, expected) => {
  const onUndo = vi.fn(undo)
  drawOnPage(<Toaster />)
  showUndoToast({
    title: '已从生词本移除',
    onUndo,
    undoneTitle: '已恢复到生词本',
    undoFailedDescription: '稍后重试。',
  })
  await expect.poll(shown).toEqual(['已从生词本移除撤销'])
  const button = document.querySelector<HTMLElement>('[data-action]')
  button?.click()
  // The second click meets the flag that the first one set in the same offer, so `onUndo` runs
  // once.
  button?.click()
  await expect.poll(shown).toEqual([expected])
  expect(onUndo).toHaveBeenCalledTimes(1)
})

it('can be tried again when it failed', async () => {
  const onUndo = vi.fn(async () => {}).mockRejectedValueOnce(new Error('503'))
  drawOnPage(<Toaster />)
  showUndoToast({ title: '已从生词本移除', onUndo })
  const press = async (label: string) => {
    // The failed toast may still be on its way out when the retry is offered; `data-removed=false`
    // passes over it.
    const action = () => document.querySelector<HTMLElement>('[data-removed=false] [data-action]')
    await expect.poll(() => action()?.textContent).toBe(label)
    action()?.click()
  }
  await press('撤销')
  await press('重试')
  await expect.poll(shown).toEqual(['已撤销'])
})

it('stays its whole time though movement is reduced, and then goes by itself', async () => {
  const reduceMotion = (value: 'reduce' | '') =>
    cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })
  await reduceMotion('reduce')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  drawOnPage(<Toaster />)
  showUndoToast({ title: '已从生词本移除', onUndo: async () => {} })
  const isCounting = () => {
    // Each probe moves the clock by 1 ms, which lets waiting timers run. The sums are therefore
    // lower bounds: still counting past 4900 ms, gone past 5000.
    vi.advanceTimersByTime(1)
    return document.querySelector('[data-undo-paused=false]') !== null
  }
  await expect.poll(isCounting).toBe(true)
  vi.advanceTimersByTime(4900)
  await expect.poll(isCounting).toBe(true)
  vi.advanceTimersByTime(100)
  await expect.poll(isCounting).toBe(false)
  await reduceMotion('')
})

it('goes with the learner who could undo it, though the pointer holds it', async () => {
  drawOnPage(<Toaster />)
  showUndoToast({ title: '已从生词本移除', onUndo: async () => {} })
  const counting = () => document.querySelector('[data-undo-paused=false]')
  await expect.poll(counting).not.toBeNull()
  // The pause stops the timer, so only the cleanup registered for signing out can close the toast.
  counting()?.dispatchEvent(new PointerEvent('pointerenter'))
  await logoutLocally({ queryClient: new QueryClient() })
  await expect.poll(shown).toEqual([])
})

it('stands still while the pointer or the focus is inside, and not because the focus moves there', async () => {
  vi.useFakeTimers()
  const element = document.body.appendChild(document.createElement('div'))
  const first = element.appendChild(document.createElement('button'))
  const second = element.appendChild(document.createElement('button'))
  const outside = document.body.appendChild(document.createElement('button'))
  const onEnd = vi.fn()
  // Of 5000 ms, 2000 pass before the pointer enters and 1000 after it leaves, so 2000 remain when
  // the focus comes in. The 3000 and 60,000 ms spent paused don't count, and the end falls 1999 +
  // 1 ms after the focus has left.
  const stop = startUndoCountdown(element, 5000, onEnd)
  const point = (type: string) => element.dispatchEvent(new PointerEvent(type))

  vi.advanceTimersByTime(2000)
  point('pointerenter')
  vi.advanceTimersByTime(3000)
  point('pointerleave')
  vi.advanceTimersByTime(1000)
  first.focus()
  // The `focusout` of the first button names the second as `relatedTarget`, which is still inside,
  // so the countdown stays paused.
  second.focus()
  vi.advanceTimersByTime(60_000)
  expect(element.dataset.undoPaused).toBe('true')
  outside.focus()
  vi.advanceTimersByTime(1999)
  expect(onEnd).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(onEnd).toHaveBeenCalledTimes(1)
  stop()
})
