/*
 * The version header is filled from module state that is read from the host once, in the
 * background. The tests check that early requests go without the header, and that the built
 * version steps in when the host has none to give.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { version as builtVersion } from '@/package.json'

// The known version and the mark of a running read live in the module, so each test needs a fresh
// import.
beforeEach(() => vi.resetModules())
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['the host names', async () => '2.0.0', '2.0.0'],
  ['a silent host leaves', async () => '', builtVersion],
  ['a failing host leaves', () => Promise.reject(new Error('x')), builtVersion],
])('no request waits for the version that %s', async (_name, getAppVersion, version) => {
  const read = vi.fn(getAppVersion)
  vi.stubGlobal('desktop', { getAppVersion: read })
  const { getKnownAppVersion, setAppVersionHeader } = await import('./app-version')
  const headers = new Headers()
  setAppVersionHeader(headers)
  setAppVersionHeader(headers)
  // Expects no header entries and no known version. The second call came while the read was under
  // way and must not start another.
  expect([...headers, getKnownAppVersion()]).toEqual([null])
  await vi.waitFor(() => expect(getKnownAppVersion()).toBe(version))
  setAppVersionHeader(headers)
  expect(headers.get('X-App-Version')).toBe(version)
  expect(read).toHaveBeenCalledTimes(1)
})

test('without a host the version is the one that was built', async () => {
  const { setAppVersionHeader } = await import('./app-version')
  const headers = new Headers()
  setAppVersionHeader(headers)
  expect(headers.get('X-App-Version')).toBe(builtVersion)
})
