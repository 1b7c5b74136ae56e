/*
 * Drives the closing hold through a fake host, where a close or quit takes effect only when nobody
 * prevents it. A held request waits for the page's answer or the time-out; then the hold calls
 * close or quit again, and this time it passes. Timers are faked, and the steps after a release
 * run in promise callbacks, so the tests use the async timer functions before they look at the
 * result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createClosing } from './closing'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/** A host with one window, whose closes and quits go through the hold like real ones. */
function openHost() {
  const log = { info: vi.fn(), warn: vi.fn(), error: vi.fn() }
  const asked = vi.fn()
  const state = { open: true, crashed: false, quit: false, updating: false }

  const window = {
    isDestroyed: () => !state.open,
    close() {
      if (isHeld((close) => closing.holdClose(window, close))) return
      state.open = false
      // Clears the hold's closing flag and releases a wait that is still pending, so no timer
      // outlives the window.
      closing.windowClosed()
    },
    webContents: { isDestroyed: () => !state.open, isCrashed: () => state.crashed, send: asked },
  }
  const quit = () => {
    if (isHeld(closing.holdQuit)) return
    state.quit = true
    // This close asks the hold again and passes, because a quit is already under way and nothing
    // is pending.
    if (state.open) window.close()
  }
  const closing = createClosing({
    mainWindow: () => (state.open ? window : null),
    quit,
    isQuittingForUpdate: () => state.updating,
    log,
  })
  return { closing, close: window.close, quit, state, asked, log }
}

function isHeld(request: (event: { preventDefault(): void }) => void): boolean {
  const preventDefault = vi.fn()
  request({ preventDefault })
  return preventDefault.mock.calls.length > 0
}

const settled = { handlers: 1, settled: 1, failed: 0 }

test.each<[first: 'close' | 'quit', second: 'close' | 'quit', quits: boolean]>([
  ['close', 'close', false],
  ['quit', 'quit', true],
  ['close', 'quit', true],
  ['quit', 'close', true],
])('%s and %s together ask the page once and wait for its answer', async (first, second, quits) => {
  const host = openHost()
  host[first]()
  host[second]()
  // One millisecond short of the time-out, so only the answer below can let the window go.
  await vi.advanceTimersByTimeAsync(2999)
  expect(host.state).toMatchObject({ open: true, quit: false })

  host.closing.pageSettled(settled)
  await vi.runAllTimersAsync()
  expect(host.state).toMatchObject({ open: false, quit: quits })
  expect(host.asked.mock.calls).toEqual([['app:before-quit']])
  expect(host.log.info.mock.calls).toEqual([['退出前会话结算完成', settled]])
  expect(host.log.warn).not.toHaveBeenCalled()
})

test('a page that never answers holds the window for 3 seconds', async () => {
  const { close, state, log } = openHost()
  close()
  await vi.advanceTimersByTimeAsync(2999)
  expect(state.open).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  expect(state.open).toBe(false)
  expect(log.warn.mock.calls).toEqual([['退出前会话结算超时，按尽力而为放行', { timeout_ms: 3000 }]])
})

test('a crashed page holds nothing', () => {
  const { close, state, asked } = openHost()
  state.crashed = true
  close()
  expect(state.open).toBe(false)
  expect(asked).not.toHaveBeenCalled()
})

test('an update that installs waits for nobody, not even for a close before it', () => {
  const { close, quit, state } = openHost()
  close()
  state.updating = true
  // The update flag lets the quit and its inner close pass at once, although the first close is
  // still pending. No timer has to run.
  quit()
  expect(state).toMatchObject({ open: false, quit: true })
})

// One settled and none failed leave one of two handlers unaccounted for, so the answer breaks the
// contract. With one failed the counts add up, and the failure itself is logged. Either way the
// wait is released.
test.each([
  [{ handlers: 2, settled: 1, failed: 0 }, 'warn', '退出前会话结算确认载荷不合契约'],
  [{ handlers: 2, settled: 1, failed: 1 }, 'error', '退出前会话结算部分失败'],
] as const)('the answer %o lets the window go and is logged as %s', async (answer, level, line) => {
  const { close, state, closing, log } = openHost()
  close()
  closing.pageSettled(answer)
  await vi.runAllTimersAsync()
  expect(state.open).toBe(false)
  expect(log[level].mock.calls[0]?.[0]).toBe(line)
})
