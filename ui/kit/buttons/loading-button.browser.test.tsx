/*
 * Drives the loading button in a browser through click, pending, outcome and back to idle. The
 * tests hold the action open with a promise they settle by hand, and switch to fake timers only
 * just before settling, so the clicks run on real time.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { LoadingButton } from './LoadingButton'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const button = page.getByRole('button', { name: '保存' })
const mark = () => button.element().querySelector('svg')?.parentElement
/**
 * The executor runs at once, so `finish` is the real resolver by the time this returns.
 */
function controlledPromise() {
  let finish = () => {}
  const promise = new Promise<void>((resolve) => {
    finish = resolve
  })
  return { promise, finish: () => finish() }
}

const isIdle = () => !button.element().hasAttribute('data-disabled')

it.each([
  ['success', () => Promise.resolve()],
  ['failure', () => Promise.reject(new Error('拒绝'))],
])('shows the %s of its action for a moment, in place of its label', async (_, settle) => {
  const { promise, finish } = controlledPromise()
  const action = vi.fn(() => promise.then(settle))
  const submit = vi.fn((event: React.FormEvent) => event.preventDefault())
  drawOnPage(
    <form onSubmit={submit}>
      <LoadingButton type="submit" onAction={action}>
        保存
      </LoadingButton>
    </form>,
  )
  const { width } = button.element().getBoundingClientRect()
  await userEvent.click(button)
  // Pressed while the action still runs: it must neither start a second one nor submit the form.
  await userEvent.keyboard('{Enter}')
  expect([action.mock.calls.length, submit.mock.calls.length]).toEqual([1, 0])
  expect(button.element().getAttribute('aria-busy')).toBe('true')
  expect(button.element().getBoundingClientRect().width).toBe(width)

  // Faked before `finish()`, because the reset timeout is set only once the outcome is shown.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  finish()
  await expect.poll(() => button.element().hasAttribute('aria-busy')).toBe(false)
  expect(mark()).toBeTruthy()
  // The outcome stays for 1400 ms: still there after 1399, gone one later.
  vi.advanceTimersByTime(1399)
  expect(isIdle()).toBe(false)
  vi.advanceTimersByTime(1)
  await expect.poll(isIdle).toBe(true)
  expect(document.activeElement).toBe(button.element())
})

it('goes straight back to its label where movement is unwanted', async () => {
  // Every media query matches, which stands for reduced motion; the hook then goes from pending to
  // idle without an outcome.
  vi.stubGlobal('matchMedia', () => ({ matches: true, addEventListener() {}, removeEventListener() {} }))
  const { promise, finish } = controlledPromise()
  drawOnPage(<LoadingButton onAction={() => promise}>保存</LoadingButton>)
  await userEvent.click(button)
  expect(isIdle()).toBe(false)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  finish()
  await expect.poll(isIdle).toBe(true)
})
