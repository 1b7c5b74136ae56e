import { z } from '@/shared/contracts/content/schema'
import { answerInTime } from './answer-in-time'

const DocumentCopy = z.object({
  /** Of two copies, the one with the higher revision was written later. */
  revision: z.number(),
  text: z.string(),
})
export type DocumentCopy = Readonly<z.infer<typeof DocumentCopy>>

const STORE = 'documents'

/** After a start, and more so after a sudden end, a database can take seconds that is in good order. */
const START_PATIENCE_MS = 5_000
/** The learner may be waiting. */
const WRITE_PATIENCE_MS = 1_000

/**
 * Copies of a document that every account has, in a database of the browser's. What is written there outlives the
 * browser at once, in local storage up to a minute later. A database that fails or does not answer costs the copies,
 * and nothing else.
 *
 * Each start of the page writes copies of its own, and deletes those of earlier starts only after it has read them: so
 * none is lost to a start that did not get an answer in time.
 */
export function createDocumentCopies(
  database: string,
  open = typeof indexedDB === 'undefined' ? null : openDatabase,
) {
  const start = crypto.randomUUID()
  const readAccounts = new Set<string>()
  /** By account, what the database does not have yet. */
  const unwritten = new Map<string, DocumentCopy>()
  let opened: Promise<IDBDatabase> | null = null
  let lastWrite = Promise.resolve(true)
  /** Somebody has waited in vain; until everything is written, nobody else waits. */
  let isBehind = false
  let hasWritten = false

  async function transact<Result>(
    mode: IDBTransactionMode,
    request: (documents: IDBObjectStore) => IDBRequest<Result>,
  ): Promise<Result | null> {
    if (!open) return null
    try {
      opened ??= open(database)
      return await completed((await opened).transaction(STORE, mode), request)
    } catch (error) {
      console.warn(`[storage] 浏览器数据库不可用: ${database}`, error)
      opened = null
      return null
    }
  }

  return {
    /** The copies of an account, the latest first. Whoever got none in time hears when they can be read after all. */
    async read(accountId: string, onReadable?: () => void): Promise<readonly DocumentCopy[]> {
      const read = lastWrite.then(() =>
        transact<unknown[]>('readonly', (documents) => documents.getAll(copiesOf(accountId))),
      )
      const found = await answerInTime(START_PATIENCE_MS, read)
      if (!found) {
        void read.then((late) => late && onReadable?.())
        return []
      }
      readAccounts.add(accountId)
      return found
        .flatMap((copy) => DocumentCopy.safeParse(copy).data ?? [])
        .toSorted((a, b) => b.revision - a.revision)
    },

    /** Of what is written while the database is busy, only the last needs to reach it. */
    write(accountId: string, copy: DocumentCopy): void {
      unwritten.set(accountId, copy)
      const write: Promise<boolean> = lastWrite.then(async () => {
        const latest = unwritten.get(accountId)
        if (latest) {
          const key = await transact('readwrite', (documents) => {
            if (readAccounts.has(accountId)) documents.delete(copiesOf(accountId))
            return documents.put(latest, [accountId, start])
          })
          // After a failure the next write in the queue tries again.
          if (key && unwritten.get(accountId) === latest) unwritten.delete(accountId)
          hasWritten ||= key !== null
        }
        if (lastWrite === write) isBehind = false
        return true
      })
      lastWrite = write
    },

    /** Resolves when everything written would outlive the browser, or is not worth waiting for any longer. */
    async written(): Promise<void> {
      if (isBehind) return
      const patienceMs = hasWritten ? WRITE_PATIENCE_MS : START_PATIENCE_MS
      isBehind = (await answerInTime(patienceMs, lastWrite)) === null
    },
  }
}

/** Lists sort after texts: every start of this account, and no other account. */
function copiesOf(accountId: string): IDBKeyRange {
  return IDBKeyRange.bound([accountId], [accountId, []])
}

function openDatabase(database: string): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(database, 1)
    request.onupgradeneeded = () => request.result.createObjectStore(STORE)
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

function completed<Result>(
  transaction: IDBTransaction,
  request: (documents: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const asked = request(transaction.objectStore(STORE))
    transaction.oncomplete = () => resolve(asked.result)
    transaction.onabort = () => reject(transaction.error)
  })
}
