import { EventEmitter } from 'node:events'
import { beforeEach, expect, test, vi } from 'vitest'
import { createDesktop } from './desktop'

const host = {
  pushes: new EventEmitter(),
  invoke: vi.fn(),
  on: (channel: string, listener: (event: unknown, payload?: unknown) => void) =>
    host.pushes.on(channel, listener),
  removeListener: (channel: string, listener: (event: unknown, payload?: unknown) => void) =>
    host.pushes.removeListener(channel, listener),
  push: (channel: string, payload?: unknown) => host.pushes.emit(channel, {}, payload),
}

function openDesktop() {
  return createDesktop(host, { platform: 'win32', arch: 'x64' })
}

beforeEach(() => {
  host.pushes.removeAllListeners()
  host.invoke.mockReset().mockResolvedValue(undefined)
  vi.spyOn(console, 'warn')
    .mockReset()
    .mockImplementation(() => undefined)
})

test('before a quit every handler settles at once, and failures are counted', async () => {
  const desktop = openDesktop()
  const withdrawn = vi.fn()
  desktop.onBeforeQuit(() => ({ settled: false }))
  desktop.onBeforeQuit(() => undefined)
  desktop.onBeforeQuit(() => {
    throw new Error('settling failed')
  })
  desktop.onBeforeQuit(withdrawn)()
  host.push('app:before-quit')
  await vi.waitFor(() => expect(host.invoke).toHaveBeenCalled())
  expect(host.invoke.mock.calls).toEqual([['app:session-settled', { handlers: 3, settled: 1, failed: 2 }]])
  expect(withdrawn).not.toHaveBeenCalled()
})

test('each listener hears every valid update status until it leaves; an invalid one reaches nobody', () => {
  const desktop = openDesktop()
  const [first, second] = [vi.fn(), vi.fn()]
  const leave = desktop.onUpdateStatus(first)
  desktop.onUpdateStatus(second)
  host.push('app:update-status', { status: 'available', version: '1.4.0', releaseNotes: 7 })
  host.push('app:update-status', { status: 'done', version: '1.4.0' })
  leave()
  host.push('app:update-status', { status: 'downloaded', version: '1.4.0' })
  expect(first.mock.calls).toEqual([[{ status: 'available', version: '1.4.0' }]])
  expect(second).toHaveBeenCalledTimes(2)
  expect(console.warn).toHaveBeenCalled()
})

test('an install recovery that breaks the contract becomes the neutral one', async () => {
  host.invoke.mockResolvedValue({ reason: 'not-applied', downloadUrl: 'http://example.com/setup.exe' })
  expect(await openDesktop().getUpdateInstallRecovery()).toEqual({ reason: null, downloadUrl: null })
  expect(console.warn).toHaveBeenCalledTimes(1)
})

test('the maximised state: a push beats the first answer, and nothing is heard after leaving', async () => {
  const desktop = openDesktop()
  const [pushed, asked, gone] = [vi.fn(), vi.fn(), vi.fn()]
  host.invoke.mockResolvedValue(false)
  desktop.windowControls.subscribeMaximized(pushed)
  host.push('app:window-maximized-changed', true)
  desktop.windowControls.subscribeMaximized(asked)
  desktop.windowControls.subscribeMaximized(gone)()
  await vi.waitFor(() => expect(asked).toHaveBeenCalled())
  expect([pushed.mock.calls, asked.mock.calls, gone.mock.calls]).toEqual([[[true]], [[false]], []])
})
