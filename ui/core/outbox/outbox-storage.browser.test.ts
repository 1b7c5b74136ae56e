import { beforeEach, expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/fake-host'
import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { createOutboxCopies } from './outbox-copies'
import { outboxStorage } from './outbox-storage'

const storage = accountScopedStorage('42')
const databaseName = 'quorvane-learning:42'

beforeEach(async () => {
  localStorage.clear()
  await outboxStorage.clearLegacy('42')
})

async function databaseExists(): Promise<boolean> {
  return (await indexedDB.databases()).some(({ name }) => name === databaseName)
}

function createOlderDatabase(record: unknown): Promise<void> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(databaseName, 2)
    request.onerror = () => reject(request.error)
    request.onupgradeneeded = () => {
      request.result.createObjectStore('offline-queue', { autoIncrement: true }).add(record)
    }
    request.onsuccess = () => {
      request.result.close()
      resolve()
    }
  })
}

test('an older database that does not exist is asked for nothing, since its answer may never come', async () => {
  const requests = [vi.spyOn(indexedDB, 'open'), vi.spyOn(indexedDB, 'deleteDatabase')]
  expect(await outboxStorage.readLegacy('42')).toEqual({ ok: true, items: [], reopenStopped: true })
  expect(await outboxStorage.clearLegacy('42')).toBe(true)
  for (const request of requests) expect(request).not.toHaveBeenCalled()
  expect(await databaseExists()).toBe(false)
})

test('the older database and queue are read together and deleted together', async () => {
  await createOlderDatabase({ word_id: 'a' })
  storage.setItem('learning-offline-queue', '[{"word_id":"b"}]')
  storage.setItem('learning-offline-queue-migration', '1')
  expect(await outboxStorage.readLegacy('42')).toEqual({
    ok: true,
    items: [{ word_id: 'a' }, { word_id: 'b' }],
    reopenStopped: false,
  })
  expect(await outboxStorage.clearLegacy('42')).toBe(true)
  expect(await databaseExists()).toBe(false)
  expect(localStorage.length).toBe(0)
})

const DOCUMENT = 'learning-offline-outbox'
const REVISION = 'learning-offline-outbox-revision'

/** What local storage holds after the browser was killed before it wrote the last changes to the disk. */
async function storeAndForget(text: string): Promise<void> {
  const before = [DOCUMENT, REVISION].map((key) => [key, storage.getItem(key)] as const)
  expect(await outboxStorage.writeAuthority('42', text)).toBe(true)
  for (const [key, value] of before) {
    if (value === null) storage.removeItem(key)
    else storage.setItem(key, value)
  }
}

test('what local storage lost in the last second is read from the copy, for its own account only', async () => {
  await storeAndForget('first')
  expect(await outboxStorage.readAuthority('42')).toEqual({ kind: 'value', raw: 'first' })
  expect(storage.getItem(DOCUMENT)).toBe('first')
  await storeAndForget('second')
  expect(await outboxStorage.readAuthority('42')).toEqual({ kind: 'value', raw: 'second' })
  expect(await outboxStorage.readAuthority('43')).toEqual({ kind: 'absent' })
})

test('a copy that stayed behind never replaces a later document', async () => {
  await outboxStorage.writeAuthority('42', 'one waits')
  const copy = await createOutboxCopies().read('42')
  await outboxStorage.writeAuthority('42', 'sent and removed')
  if (copy) await createOutboxCopies().write('42', copy)
  expect(copy?.text).toBe('one waits')
  expect(await outboxStorage.readAuthority('42')).toEqual({ kind: 'value', raw: 'sent and removed' })

  // The page ended right after the first of its writes.
  await outboxStorage.writeAuthority('42', 'before')
  storage.setItem(DOCUMENT, 'after')
  expect(await outboxStorage.readAuthority('42')).toEqual({ kind: 'value', raw: 'after' })
})

test('a database that does not answer is waited for once, and used again when it does', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const opened = later<IDBDatabase>()
  const copies = createOutboxCopies(() => opened.promise)
  const late = copies.write('44', { revision: 1, text: 'late' })
  await vi.runAllTimersAsync()
  await late
  await copies.write('44', { revision: 2, text: 'left out' })
  expect(await copies.read('44')).toBeNull()
  vi.useRealTimers()

  const request = indexedDB.open('learning-offline-outbox')
  request.onsuccess = () => opened.resolve(request.result)
  await expect.poll(() => copies.read('44')).toEqual({ revision: 1, text: 'late' })
})

test('a copy of a corrupt document takes a free name and never replaces another', () => {
  expect(outboxStorage.backupCorrupt('42', 'first', 5)).toBe(true)
  expect(outboxStorage.backupCorrupt('42', 'second', 5)).toBe(true)
  expect(storage.getItem('learning-offline-outbox-corrupt-5')).toBe('first')
  expect(storage.getItem('learning-offline-outbox-corrupt-5-1')).toBe('second')
  for (let copy = 2; copy < 100; copy += 1) outboxStorage.backupCorrupt('42', 'more', 5)
  expect(outboxStorage.backupCorrupt('42', 'one too many', 5)).toBe(false)
})
