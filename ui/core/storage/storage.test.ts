/*
 * Runs the storage functions, the account switch and the sign-in notice against a window whose
 * storage lives in memory and can be made to fail. Each test gets a new window, but the modules
 * keep their state from test to test: the current account, the registered stores and the notice
 * listener. Tests therefore stop their own listeners, and the account is set back after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import {
  accountScopedStorage,
  activeAccountId,
  registerAccountScopedStore,
  switchStorageAccount,
} from './account-scope'
import {
  getSafeStorage,
  getStoredItem,
  removeStoredItem,
  setStoredItem,
  tryGetStoredItem,
} from './safe-storage'
import { onUnsavedSignIn } from './unsaved-sign-in'
import { fakeStorageWindow } from './web-storage.fixture'

const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
let page: ReturnType<typeof fakeStorageWindow>

beforeEach(() => {
  page = fakeStorageWindow()
  vi.stubGlobal('window', page)
  // Drops the recorded calls but keeps the silent implementation, so each test counts its warnings
  // from zero.
  warn.mockClear()
})
afterEach(() => {
  // Comes before the globals are restored, because the switch makes registered stores read
  // storage, and that should still be the fake one.
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

test('a failing area gives neutral results and one line that hides the account', () => {
  page.localStorage.failing.add('getItem').add('setItem').add('clear')
  expect(getStoredItem('local', 'acct:42:local-preferences')).toBeNull()
  expect(tryGetStoredItem('local', 'theme')).toMatchObject({ state: 'error' })
  expect(setStoredItem('local', 'acct:42:local-preferences', '{}')).toBe(false)
  getSafeStorage('local').clear()
  // Compares only the first argument of each warning; the second is the error itself.
  expect(warn.mock.calls.map(([line]) => line)).toEqual([
    '[storage] read 失败: local/acct:*:local-preferences',
    '[storage] read 失败: local/theme',
    '[storage] write 失败: local/acct:*:local-preferences',
    '[storage] clear 失败: local/(全部)',
  ])
})

test('an area that cannot be opened is tried again with the next call', () => {
  // Reading the property already throws, so this fails before there is a storage object to call.
  const blocked = Object.defineProperty({}, 'localStorage', {
    get: () => {
      throw new DOMException('denied', 'SecurityError')
    },
  })
  vi.stubGlobal('window', blocked)
  expect(getStoredItem('local', 'theme')).toBeNull()
  expect(warn).not.toHaveBeenCalled()
  expect(tryGetStoredItem('local', 'theme')).toMatchObject({
    state: 'error',
    error: { name: 'SecurityError' },
  })
  expect(getSafeStorage('local').length).toBe(0)

  // The modules are not loaded again: the next call succeeds because no failed opening is
  // remembered.
  vi.stubGlobal('window', page)
  expect(setStoredItem('local', 'theme', 'dark')).toBe(true)
  expect(getSafeStorage('local').getItem('theme')).toBe('dark')
})

test('outside a page nothing is stored and nothing is logged', () => {
  vi.stubGlobal('window', undefined)
  expect(tryGetStoredItem('session', 'theme')).toEqual({ state: 'absent' })
  expect(setStoredItem('session', 'theme', 'dark')).toBe(false)
  expect(warn).not.toHaveBeenCalled()
})

test('only a sign-in that could not be written or removed is told, also to a listener that comes later', () => {
  page.localStorage.failing.add('getItem').add('setItem').add('removeItem').add('clear')
  // Fails while nobody listens, so the notice is held back until `onUnsavedSignIn` is called and
  // reaches `tell` at once.
  setStoredItem('local', 'acct:42:auth-storage', '{}')
  const tell = vi.fn()
  const stop = onUnsavedSignIn(tell)
  expect(tell).toHaveBeenCalledOnce()
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({ id: 'storage-credential-unsaved' }))

  // Three failures that must stay untold: a read of the sign-in, a write of another key, and a
  // clear that names no key.
  getStoredItem('local', 'auth-storage')
  setStoredItem('local', 'local-preferences', '{}')
  getSafeStorage('local').clear()
  expect(tell).toHaveBeenCalledOnce()
  removeStoredItem('local', 'auth-storage')
  expect(tell).toHaveBeenCalledTimes(2)
  stop()
})

interface Draft {
  readonly text: string
}

/**
 * The storage has no fixed account, so one store writes `acct:1:note` and later `acct:2:note`.
 * Registered stores are never removed and go on following switches in later tests.
 */
function draftStore(name: string) {
  const store = create<Draft>()(
    persist((): Draft => ({ text: '' }), { name, storage: createJSONStorage(() => accountScopedStorage()) }),
  )
  registerAccountScopedStore(store, { text: '' })
  return store
}

test('a switch shows each account its own data and writes nothing of one to the other', () => {
  const note = draftStore('note')
  const copy = draftStore('copy')
  // Makes `copy` write its own text again whenever `note` changes. When the switch to 2 resets
  // `note`, `copy` still holds "one" and would store it under account 2 if writes were not held
  // back during the reset.
  const stopCopying = note.subscribe(() => copy.setState({ text: copy.getState().text }))
  // Bound to account 1 for good, whoever is signed in.
  const ofFirst = accountScopedStorage('1')

  switchStorageAccount('1')
  note.setState({ text: 'one' })
  copy.setState({ text: 'one' })
  switchStorageAccount('2')
  expect([activeAccountId(), note.getState().text, copy.getState().text]).toEqual(['2', '', ''])
  // Looks at the raw entries, since a text that leaked into storage need not show in the state of
  // the stores.
  expect([...page.localStorage.items].filter(([key]) => key.startsWith('acct:2:')).join()).not.toContain(
    'one',
  )
  note.setState({ text: 'two' })

  // Account 2 is signed in here, yet this lands in `acct:1:fixed`.
  ofFirst.setItem('fixed', 'stays with 1')
  stopCopying()
  switchStorageAccount('1')
  expect([note.getState().text, copy.getState().text]).toEqual(['one', 'one'])
  expect(accountScopedStorage().getItem('fixed')).toBe('stays with 1')
  switchStorageAccount(null)
  expect([activeAccountId(), note.getState().text]).toEqual([null, ''])
})

test('a store whose listener fails does not keep the others on the old account', () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // Registered before `note`, so its failure comes while `note` still has to be reset and read
  // again.
  const broken = draftStore('broken')
  const note = draftStore('note')
  switchStorageAccount('1')
  note.setState({ text: 'one' })
  // Subscribed only after the first switch, so that the one to account 2 is the first to meet the
  // error.
  const stop = broken.subscribe(() => {
    throw new Error('broken')
  })
  switchStorageAccount('2')
  stop()
  expect(note.getState().text).toBe('')
  // Also shows that writing is allowed again after the error: had the reset never been marked as
  // over, nothing would reach the key of account 2.
  note.setState({ text: 'two' })
  expect(accountScopedStorage('2').getItem('note')).toContain('two')
})
