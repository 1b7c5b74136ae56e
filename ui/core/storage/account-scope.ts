import {
  getStoredItem,
  removeStoredItem,
  type StoredItemRead,
  setStoredItem,
  tryGetStoredItem,
} from './safe-storage'

const SIGNED_OUT = 'anon'

let currentAccount = SIGNED_OUT
let resettingStores = false

/** Local storage in which every account has keys of its own. */
export interface AccountStorage {
  getItem(key: string): string | null
  tryGetItem(key: string): StoredItemRead
  setItem(key: string, value: string): void
  /** Tells whether the text was written. */
  trySetItem(key: string, value: string): boolean
  removeItem(key: string): void
}

/** The storage of one account (null: of nobody), or, without an argument, of whoever is signed in at each call. */
export function accountScopedStorage(accountId?: string | null): AccountStorage {
  const scoped = (key: string) =>
    ['acct', accountId === undefined ? currentAccount : (accountId ?? SIGNED_OUT), key].join(':')
  const trySetItem = (key: string, value: string) =>
    !resettingStores && setStoredItem('local', scoped(key), value)
  return {
    getItem: (key) => getStoredItem('local', scoped(key)),
    tryGetItem: (key) => tryGetStoredItem('local', scoped(key)),
    setItem: (key, value) => {
      trySetItem(key, value)
    },
    trySetItem,
    removeItem: (key) => removeStoredItem('local', scoped(key)),
  }
}

/** Null while signed out. */
export function activeAccountId(): string | null {
  return currentAccount === SIGNED_OUT ? null : currentAccount
}

/** What a store of the page must offer to follow the signed-in account. */
export interface AccountScopedStore<Fields> {
  setState(fields: Fields): void
  /** Reads the store again from the keys of the account that is signed in now. */
  readonly persist?: { rehydrate(): unknown }
}

interface Follower {
  reset(): void
  reread(): void
}

const followers: Follower[] = []

/** Lets the store change with the signed-in account: back to its defaults first, then read anew. */
export function registerAccountScopedStore<Fields extends object>(
  store: AccountScopedStore<NoInfer<Fields>>,
  defaults: Fields,
): void {
  followers.push({
    reset: () => store.setState(defaults),
    reread: () => store.persist?.rehydrate(),
  })
}

/**
 * Moves every registered store to the keys of another account; null when nobody is signed in.
 * All forget the old account before the first reads the new one, so that a store which follows another cannot
 * write what it still knew.
 */
export function switchStorageAccount(accountId: string | null): void {
  const account = accountId ?? SIGNED_OUT
  if (account === currentAccount) return
  currentAccount = account
  // A store writes whatever it is set to; its defaults must not replace what the new account has stored.
  resettingStores = true
  for (const follower of followers) attempt(follower.reset)
  resettingStores = false
  for (const follower of followers) attempt(follower.reread)
}

/** One store's failing listener must not leave the others with the old account's data. */
function attempt(step: () => void): void {
  try {
    step()
  } catch (error) {
    console.error('[storage] 切换账号时本地数据处理失败:', error)
  }
}
