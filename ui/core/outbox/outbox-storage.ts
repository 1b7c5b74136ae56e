import { parseJson } from '@/shared/contracts/values/json'
import { createAccountDocument } from '@/ui/core/storage/account-document'
import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { answerInTime } from '@/ui/core/storage/answer-in-time'
import { deleteOlderDatabase, readOlderDatabase } from './older-database'

const DOCUMENT = 'learning-offline-outbox'
const OLDER_QUEUE = 'learning-offline-queue'
const OLDER_QUEUE_MIGRATION = 'learning-offline-queue-migration'
const BACKUP_NAMES = 100
/** A database that does not answer must not keep the learner from learning. */
const OLDER_DATABASE_PATIENCE_MS = 2_000

export type AuthorityRead =
  /** The latest document first; those after it may hold judgments that it lacks. */
  { readonly ok: true; readonly texts: readonly string[] } | { readonly ok: false }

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
  /** Calls back when there is more to read, which did not come in time. */
  readAuthority(accountId: string, onReadable?: () => void): Promise<AuthorityRead>
  /** Tells whether the text was written. */
  writeAuthority(accountId: string, text: string): boolean
  /** Resolves when what was written would outlive the end of every process, as far as that can be waited for. */
  written(): Promise<void>
  /** Puts a document that cannot be read aside, under a name of its own. */
  backupCorrupt(accountId: string, text: string, now: number): boolean
  /** What the stores of older versions hold. */
  readLegacy(accountId: string): Promise<LegacyRead>
  clearLegacy(accountId: string): Promise<boolean>
}

export function createOutboxStorage(document = createAccountDocument(DOCUMENT)): OutboxStorage {
  return {
    async readAuthority(accountId, onReadable) {
      const copies = await document.readCopies(accountId, onReadable)
      const { stored, revision } = document.read(accountId)
      if (stored.state === 'error') return { ok: false }
      const [latestCopy] = copies
      const texts = copies.map(({ text }) => text)
      // The browser ended before it had brought the last changes to the disk.
      if (stored.state === 'absent' || (latestCopy && revision < latestCopy.revision))
        return { ok: true, texts }
      return { ok: true, texts: [stored.value, ...texts.filter((text) => text !== stored.value)] }
    },

    writeAuthority: document.write,
    written: document.written,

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
        const fromDatabase = await answerInTime(OLDER_DATABASE_PATIENCE_MS, readOlderDatabase(accountId))
        if (!fromDatabase) throw new Error('The older database does not answer')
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
      const databaseGone = await answerInTime(OLDER_DATABASE_PATIENCE_MS, deleteOlderDatabase(accountId))
      return queueGone && databaseGone === true
    },
  }
}
