/*
 * Starts the auth store from various stored states and follows a sign-in and sign-out through
 * memory, storage and the session boundary. The store reads storage while its module loads, so
 * each test clears the module registry, puts a fake window in place and only then imports it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
// Each test starts the store anew; reading its files for the first time takes longer than a test may.
import './auth-store'

beforeEach(() => {
  vi.resetModules()
})

afterEach(() => {
  vi.unstubAllGlobals()
})

/** The store as a page finds it that starts with this in its storage. */
async function startedWith(stored: string | null) {
  const window = fakeStorageWindow()
  if (stored !== null) window.localStorage.setItem('auth-storage', stored)
  // Has to come before the import, since the store looks for its stored state as soon as it is
  // created.
  vi.stubGlobal('window', window)
  const auth = await import('./auth-store')
  return { ...auth, stored: () => JSON.parse(window.localStorage.getItem('auth-storage') ?? 'null') }
}

/**
 * The expiry 'x' is there to be ignored: a restored state starts with null until the server names
 * a new one.
 */
const record = (version: number, user: unknown, isAuthenticated: unknown = true) =>
  JSON.stringify({ state: { user, isAuthenticated, sessionExpiresAt: 'x' }, version })

// The nickname from version 1 is dropped while id and role survive. One doubtful field, such as
// the id 7 as a number, rejects the whole sign-in rather than just that field.
test.each([
  ['of this version', record(2, { id: '7', role: 'admin' }), { id: '7', role: 'admin' }],
  ['of an older version', record(1, { id: '7', role: 'user', nickname: 'n' }), { id: '7', role: 'user' }],
  ['with a number for an id', record(2, { id: 7, role: 'user' }), null],
  ['with an unknown role', record(2, { id: '7', role: 'guest' }), null],
  ['with a text for a yes', record(2, { id: '7', role: 'user' }, 'true'), null],
  ['that is damaged', '{"state":', null],
  ['that is missing', null, null],
])('a stored sign-in %s', async (_name, stored, user) => {
  const { useAuthStore, isAuthenticatedNow } = await startedWith(stored)
  // Even a valid stored sign-in is unconfirmed, because the server has not named the learner since
  // the start.
  expect(useAuthStore.getState()).toEqual({
    user,
    isAuthenticated: user !== null,
    isConfirmed: false,
    sessionExpiresAt: null,
    _hasHydrated: true,
  })
  expect(isAuthenticatedNow()).toBe(user !== null)
})

test('only id and role are stored; a sign-in makes the session stable and withdraws the notice of its end', async () => {
  const { setAuth, setUserNickname, clearAuth, useAuthStore, stored } = await startedWith(null)
  // Imported after the store and with no reset between, so these are the same module instances
  // that the store itself uses.
  const { reportSessionRevoked, useSessionRevocationStore } = await import('./session-revocation')
  const { captureSession, isSuspensionCurrent } = await import('@/ui/core/api/session-generation')
  reportSessionRevoked('unknown')
  const first = useSessionRevocationStore.getState().revocation
  reportSessionRevoked('other')
  // A second report leaves the first notice in place, the very same object, and its suspension is
  // still the open boundary.
  expect(useSessionRevocationStore.getState().revocation).toBe(first)
  expect(isSuspensionCurrent(first?.suspension)).toBe(true)

  setAuth({ id: '7', role: 'user', email: 'learner@example.com' }, '2030-01-01T00:00:00Z')
  setUserNickname('小林')
  expect(useAuthStore.getState().user).toMatchObject({ email: 'learner@example.com', nickname: '小林' })
  // Email and nickname stay in memory only, as does the expiry passed to setAuth.
  expect(stored()).toEqual({ state: { user: { id: '7', role: 'user' }, isAuthenticated: true }, version: 2 })
  expect(captureSession()).not.toBeNull()
  expect(useSessionRevocationStore.getState().revocation).toBeNull()

  clearAuth()
  // With nobody signed in a nickname has no user to attach to, so the user stays null.
  setUserNickname('nobody')
  expect(stored()).toEqual({ state: { user: null, isAuthenticated: false }, version: 2 })
})
