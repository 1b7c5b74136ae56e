import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { deleteOlderDatabase, readOlderDatabase } from './older-database'
import { parseJson } from './outbox-document'

const DOCUMENT = 'learning-offline-outbox'
const OLDER_QUEUE = 'learning-offline-queue'
const OLDER_QUEUE_MIGRATION = 'learning-offline-queue-migration'
const BACKUP_NAMES = 100

export type AuthorityRead =
  { readonly kind: 'absent' } | { readonly kind: 'value'; readonly raw: string } | { readonly kind: 'error' }

export type LegacyRead =
  | {
      readonly ok: true
      readonly items: readonly unknown[]
      /** They were stopped by a version that gave up too early. */
      readonly reopenStopped: boolean
    }
  | { readonly ok: false; readonly error: unknown }

/** Where the outbox of an account is kept. Nothing here throws; each operation tells how it went. */
export interface OutboxStorage {
  readAuthority(accountId: string): AuthorityRead
  writeAuthority(accountId: string, text: string): boolean
  /** Puts a document that cannot be read aside, under a name of its own. */
  backupCorrupt(accountId: string, text: string, now: number): boolean
  /** What the stores of older versions hold. */
  readLegacy(accountId: string): Promise<LegacyRead>
  clearLegacy(accountId: string): Promise<boolean>
}

export const outboxStorage: OutboxStorage = {
  readAuthority(accountId) {
    const read = accountScopedStorage(accountId).tryGetItem(DOCUMENT)
    return read.state === 'value' ? { kind: 'value', raw: read.value } : { kind: read.state }
  },

  writeAuthority: (accountId, text) => accountScopedStorage(accountId).trySetItem(DOCUMENT, text),

  backupCorrupt(accountId, text, now) {
    const storage = accountScopedStorage(accountId)
    for (let copy = 0; copy < BACKUP_NAMES; copy += 1) {
      const name = `${DOCUMENT}-corrupt-${now}${copy === 0 ? '' : `-${copy}`}`
      const { state } = storage.tryGetItem(name)
      if (state === 'error') return false
      if (state === 'absent') return storage.trySetItem(name, text)
    }
    return false
  },

  async readLegacy(accountId) {
    const storage = accountScopedStorage(accountId)
    const queue = storage.tryGetItem(OLDER_QUEUE)
    if (queue.state === 'error') return { ok: false, error: queue.error }
    try {
      const fromDatabase = await readOlderDatabase(accountId)
      const fromQueue = queue.state === 'value' ? parseJson(queue.value) : []
      const migration = Number(storage.getItem(OLDER_QUEUE_MIGRATION))
      return {
        ok: true,
        items: [...fromDatabase, ...(Array.isArray(fromQueue) ? fromQueue : [])],
        reopenStopped: !(Number.isInteger(migration) && migration >= 1),
      }
    } catch (error) {
      return { ok: false, error }
    }
  },

  async clearLegacy(accountId) {
    const storage = accountScopedStorage(accountId)
    storage.removeItem(OLDER_QUEUE)
    storage.removeItem(OLDER_QUEUE_MIGRATION)
    const queueGone = storage.tryGetItem(OLDER_QUEUE).state === 'absent'
    const databaseGone = await deleteOlderDatabase(accountId)
    return queueGone && databaseGone
  },
}
