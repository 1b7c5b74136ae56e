import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { deleteOlderDatabase, readOlderDatabase } from './older-database'
import { createOutboxCopies, type DocumentCopy } from './outbox-copies'
import { parseJson } from './outbox-document'

const DOCUMENT = 'learning-offline-outbox'
/** When the document was written last, in milliseconds; always of the same length, so that it fits when storage is full. */
const REVISION = 'learning-offline-outbox-revision'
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
  readAuthority(accountId: string): Promise<AuthorityRead>
  /** Once this resolves with true, the text outlives the end of every process. */
  writeAuthority(accountId: string, text: string): Promise<boolean>
  /** Puts a document that cannot be read aside, under a name of its own. */
  backupCorrupt(accountId: string, text: string, now: number): boolean
  /** What the stores of older versions hold. */
  readLegacy(accountId: string): Promise<LegacyRead>
  clearLegacy(accountId: string): Promise<boolean>
}

const copies = createOutboxCopies()

const storedRevision = (accountId: string) => Number(accountScopedStorage(accountId).getItem(REVISION)) || 0

/**
 * The revision after the document, and the copy after both: wherever the browser ends in between, a copy that is
 * older than the document never has a higher revision.
 */
function store(accountId: string, { text, revision }: DocumentCopy): boolean {
  const storage = accountScopedStorage(accountId)
  return storage.trySetItem(DOCUMENT, text) && storage.trySetItem(REVISION, String(revision))
}

export const outboxStorage: OutboxStorage = {
  async readAuthority(accountId) {
    const copy = await copies.read(accountId)
    const read = accountScopedStorage(accountId).tryGetItem(DOCUMENT)
    if (read.state !== 'error' && copy && copy.revision > storedRevision(accountId)) {
      store(accountId, copy)
      return { kind: 'value', raw: copy.text }
    }
    return read.state === 'value' ? { kind: 'value', raw: read.value } : { kind: read.state }
  },

  async writeAuthority(accountId, text) {
    const revision = Math.max(Date.now(), storedRevision(accountId) + 1)
    if (!store(accountId, { text, revision })) return false
    await copies.write(accountId, { text, revision })
    return true
  },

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
