const STORE = 'offline-queue'

const databaseName = (accountId: string) => `quorvane-learning:${accountId}`

/** The browser database in which an older version kept unsent judgments. Reading never creates it. */
export async function readOlderDatabase(accountId: string): Promise<unknown[]> {
  if (!(await exists(databaseName(accountId)))) return []
  const database = await open(databaseName(accountId))
  try {
    if (!database.objectStoreNames.contains(STORE)) return []
    return await readAll(database.transaction(STORE, 'readonly'))
  } finally {
    database.close()
  }
}

/** Tells whether the database is gone. */
export async function deleteOlderDatabase(accountId: string): Promise<boolean> {
  if (!(await exists(databaseName(accountId)))) return true
  return new Promise((resolve) => {
    const request = indexedDB.deleteDatabase(databaseName(accountId))
    request.onsuccess = () => resolve(true)
    request.onerror = () => resolve(false)
    request.onblocked = () => resolve(false)
  })
}

/**
 * Opening or deleting a database that does not exist makes Chromium create it first. When the page is left in the
 * middle of that, the next page's request for the same name is never answered, and with it the whole outbox waits.
 */
async function exists(name: string): Promise<boolean> {
  if (typeof indexedDB === 'undefined') return false
  return (await indexedDB.databases()).some((database) => database.name === name)
}

function open(name: string): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(name)
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
    request.onblocked = () => reject(new Error('旧离线队列库被占用'))
  })
}

/** Waits for the whole transaction: until it has ended, the database cannot be deleted. */
function readAll(transaction: IDBTransaction): Promise<unknown[]> {
  return new Promise((resolve, reject) => {
    const request = transaction.objectStore(STORE).getAll()
    transaction.oncomplete = () => resolve(request.result)
    transaction.onabort = () => reject(transaction.error)
  })
}
