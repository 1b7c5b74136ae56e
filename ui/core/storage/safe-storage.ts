/*
 * Reads and writes the browser's local and session storage without letting a failure out: callers
 * get null, false or an `error` state instead of an exception. Each access starts in `openArea`,
 * which tells a missing window from an area that refuses to open. Writes, removals and clearing
 * share `change`, which logs what fails and passes an unsaved sign-in on to its listener.
 */
import { reportUnsavedSignIn } from './unsaved-sign-in'

export type StorageArea = 'local' | 'session'

export type StoredItemRead =
  | { readonly state: 'absent' }
  | { readonly state: 'value'; readonly value: string }
  | { readonly state: 'error'; readonly error: unknown }

type Operation = 'read' | 'write' | 'remove' | 'clear'

type AreaAccess =
  | { readonly kind: 'unavailable' }
  | { readonly kind: 'available'; readonly storage: Storage }
  | { readonly kind: 'blocked'; readonly error: unknown }

/** The stored text; null when there is none or it cannot be read. */
export function getStoredItem(area: StorageArea, key: string): string | null {
  const access = openArea(area)
  // A blocked area ends here without a warning; only a `getItem` that throws is logged.
  if (access.kind !== 'available') return null
  try {
    return access.storage.getItem(key)
  } catch (error) {
    reportFailure('read', area, key, error)
    return null
  }
}

/** Like `getStoredItem`, for callers that must tell "nothing stored" from "cannot be read". */
export function tryGetStoredItem(area: StorageArea, key: string): StoredItemRead {
  const access = openArea(area)
  // Without a window there is nothing to fail, so this counts as empty and not as an error.
  if (access.kind === 'unavailable') return { state: 'absent' }
  try {
    // Thrown inside the try so that a blocked area takes the same way as a failing `getItem`: one
    // warning, then the `error` state.
    if (access.kind === 'blocked') throw access.error
    const value = access.storage.getItem(key)
    return value === null ? { state: 'absent' } : { state: 'value', value }
  } catch (error) {
    reportFailure('read', area, key, error)
    return { state: 'error', error }
  }
}

/** Tells whether the text was written. */
export function setStoredItem(area: StorageArea, key: string, value: string): boolean {
  return change('write', area, key, (storage) => storage.setItem(key, value))
}

export function removeStoredItem(area: StorageArea, key: string): void {
  change('remove', area, key, (storage) => storage.removeItem(key))
}

/** The area as a standard storage object that never throws. */
export function getSafeStorage(area: StorageArea): Storage {
  return safeStorages[area]
}

/**
 * Building these opens no area, so the module can also be loaded where there is no window.
 */
const safeStorages: Readonly<Record<StorageArea, Storage>> = {
  local: makeSafeStorage('local'),
  session: makeSafeStorage('session'),
}

function makeSafeStorage(area: StorageArea): Storage {
  return {
    get length() {
      // An area that cannot be read has length 0, so a loop over its indexes ends at once.
      return peek(area, (storage) => storage.length) ?? 0
    },
    key: (index) => peek(area, (storage) => storage.key(index)) ?? null,
    getItem: (key) => getStoredItem(area, key),
    setItem: (key, value) => {
      setStoredItem(area, key, value)
    },
    removeItem: (key) => removeStoredItem(area, key),
    clear: () => {
      change('clear', area, null, (storage) => storage.clear())
    },
  }
}

/** Opening the area can throw, and may succeed the next time: each call tries anew. */
function openArea(area: StorageArea): AreaAccess {
  if (typeof window === 'undefined') return { kind: 'unavailable' }
  try {
    return { kind: 'available', storage: area === 'local' ? window.localStorage : window.sessionStorage }
  } catch (error) {
    return { kind: 'blocked', error }
  }
}

/**
 * For `length` and `key`, which fail without a warning. Null stands both for a failure and for a
 * null that was read.
 */
function peek<T>(area: StorageArea, read: (storage: Storage) => T): T | null {
  const access = openArea(area)
  if (access.kind !== 'available') return null
  try {
    return read(access.storage)
  } catch {
    return null
  }
}

function change(
  operation: Operation,
  area: StorageArea,
  key: string | null,
  apply: (storage: Storage) => void,
): boolean {
  const access = openArea(area)
  // False without a warning, since outside a page there is no storage that could have failed; a
  // blocked area is logged below.
  if (access.kind === 'unavailable') return false
  try {
    if (access.kind === 'blocked') throw access.error
    apply(access.storage)
    return true
  } catch (error) {
    reportFailure(operation, area, key, error)
    return false
  }
}

function reportFailure(operation: Operation, area: StorageArea, key: string | null, error: unknown): void {
  // Keeps the account out of the log: `acct:42:theme` is shown as `acct:*:theme`, while a plain
  // `theme` stays as it is.
  const shownKey = key === null ? '(全部)' : key.replace(/^acct:[^:]+:/, 'acct:*:')
  console.warn(`[storage] ${operation} 失败: ${area}/${shownKey}`, error)
  // A failed read loses nothing that was to be kept, and clearing has no key to judge by, so
  // neither is told.
  if (operation !== 'read' && key !== null && holdsSignIn(key)) reportUnsavedSignIn()
}

/**
 * Matches the bare key and the one scoped to an account, such as `acct:42:auth-storage`. The colon
 * keeps out longer names that merely end alike.
 */
function holdsSignIn(key: string): boolean {
  return key === 'auth-storage' || key.endsWith(':auth-storage')
}
