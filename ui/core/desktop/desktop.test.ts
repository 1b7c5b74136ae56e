/*
 * These tests cover the page's wrapper around the host bridge and the result of a diagnostics
 * export. The wrapper remembers which settlement handlers it has passed on, and the fake host
 * keeps a list of entries that shows what really reached it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { getDesktopBridge, getDesktopPlatform, isDesktopRuntime } from './desktop-runtime'
import { exportDesktopDiagnostics } from './diagnostics'

afterEach(() => vi.unstubAllGlobals())

/** Like the real bridge: every crossing function is a new one, so registering twice gives two entries. */
function bridgeWithHandlers() {
  const handlers: object[] = []
  const onBeforeQuit = (handler: () => unknown) => {
    const entry = { handler }
    handlers.push(entry)
    return () => {
      // Without this check a repeated removal would get index -1, and `splice` would drop the last
      // entry, which belongs to another handler.
      if (handlers.includes(entry)) handlers.splice(handlers.indexOf(entry), 1)
    }
  }
  vi.stubGlobal('desktop', { platform: 'win32', onBeforeQuit })
  return handlers
}

test('a settlement handler registered twice counts once, and an old removal leaves a new registration alone', () => {
  const handlers = bridgeWithHandlers()
  const settle = () => undefined
  const removeFirst = getDesktopBridge()?.onBeforeQuit(settle)
  const removeSecond = getDesktopBridge()?.onBeforeQuit(settle)
  getDesktopBridge()?.onBeforeQuit(() => undefined)
  expect(handlers).toHaveLength(2)

  removeFirst?.()
  expect(handlers).toHaveLength(1)
  getDesktopBridge()?.onBeforeQuit(settle)
  // Both old removals belong to the first registration, which is gone. The handler now has a new
  // one, so they do nothing and two entries remain.
  removeFirst?.()
  removeSecond?.()
  expect(handlers).toHaveLength(2)
})

test('a plain browser has no bridge, and the diagnostics export says why it fails', async () => {
  expect(isDesktopRuntime()).toBe(false)
  expect(getDesktopPlatform()).toBeNull()
  expect(await exportDesktopDiagnostics()).toEqual({ status: 'failed', reason: '当前环境没有本机日志' })

  vi.stubGlobal('desktop', { exportDiagnostics: () => Promise.reject(new Error('磁盘已满')) })
  expect(await exportDesktopDiagnostics()).toEqual({ status: 'failed', reason: '磁盘已满' })
})
