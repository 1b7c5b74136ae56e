import { z } from '@/shared/contracts/content/schema'

const DocumentCopy = z.object({
  /** Of two copies, the one with the higher revision was written later. */
  revision: z.number(),
  text: z.string(),
})
export type DocumentCopy = Readonly<z.infer<typeof DocumentCopy>>

const DATABASE = 'learning-offline-outbox'
const STORE = 'documents'

/** Read at the start, when there is hardly a judgment to hold up yet; a disk can be slow then. */
const READ_PATIENCE_MS = 10_000
/** A judgment waits for this: long enough for a busy computer, and no more than once for a broken database. */
const WRITE_PATIENCE_MS = 5_000

/**
 * A copy of every account's document in the browser's database. What is written there is on the disk at once, in
 * local storage up to a second later. A database that fails or does not answer costs the copies, and nothing else.
 */
export function createOutboxCopies(open = typeof indexedDB === 'undefined' ? null : openDatabase) {
  let opened: Promise<IDBDatabase> | null = null
  /** It owes an answer; until that has come, nobody waits for another one. */
  let isOverdue = false

  async function transact<Result>(
    mode: IDBTransactionMode,
    request: (documents: IDBObjectStore) => IDBRequest<Result>,
  ): Promise<Result | null> {
    if (!open) return null
    try {
      opened ??= open()
      return await completed((await opened).transaction(STORE, mode), request)
    } catch (error) {
      console.warn('[offline-outbox] 浏览器数据库不可用:', error)
      opened = null
      return null
    }
  }

  /** Null when the database has failed, or has not answered in time. */
  async function inTime<Result>(patienceMs: number, ask: () => Promise<Result>): Promise<Result | null> {
    if (isOverdue) return null
    let timer: ReturnType<typeof setTimeout> | undefined
    const tooLate = new Promise<null>((resolve) => {
      timer = setTimeout(() => {
        isOverdue = true
        resolve(null)
      }, patienceMs)
    })
    const answer = ask().finally(() => {
      clearTimeout(timer)
      isOverdue = false
    })
    return Promise.race([answer, tooLate])
  }

  return {
    async read(accountId: string): Promise<DocumentCopy | null> {
      const read = () => transact<unknown>('readonly', (documents) => documents.get(accountId))
      return DocumentCopy.safeParse(await inTime(READ_PATIENCE_MS, read)).data ?? null
    },

    /** Resolves when the copy would outlive the end of every process, or when there will be none. */
    async write(accountId: string, copy: DocumentCopy): Promise<void> {
      await inTime(WRITE_PATIENCE_MS, () =>
        transact('readwrite', (documents) => documents.put(copy, accountId)),
      )
    },
  }
}

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1)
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
