/*
 * Runs the outbox storage against the real localStorage and IndexedDB of a browser, for one
 * account. Tests fill the older stores or write backups, then look into the browser's stores
 * directly to see what is left. They share those stores, so each test starts by clearing them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { createOutboxStorage } from './outbox-storage'

const storage = accountScopedStorage('42')
const outboxStorage = createOutboxStorage()
const databaseName = 'quorvane-learning:42'

beforeEach(async () => {
  localStorage.clear()
  // Clearing localStorage does not touch IndexedDB, so a database left by an earlier test has to
  // go separately.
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
      // An open connection would hold up the later deletion of the database.
      request.result.close()
      resolve()
    }
  })
}

test('an older database that does not exist is asked for nothing, since its answer may never come', async () => {
  const requests = [vi.spyOn(indexedDB, 'open'), vi.spyOn(indexedDB, 'deleteDatabase')]
  // With no migration marker stored, Number(null) gives 0, which is below 1, so stopped items are
  // reopened.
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

test('a copy of a corrupt document takes a free name and never replaces another', () => {
  expect(outboxStorage.backupCorrupt('42', 'first', 5)).toBe(true)
  expect(outboxStorage.backupCorrupt('42', 'second', 5)).toBe(true)
  expect(storage.getItem('learning-offline-outbox-corrupt-5')).toBe('first')
  expect(storage.getItem('learning-offline-outbox-corrupt-5-1')).toBe('second')
  // Copies 0 and 1 exist already; 2 to 99 use up the remaining names of the hundred, and the next
  // backup is refused.
  for (let copy = 2; copy < 100; copy += 1) outboxStorage.backupCorrupt('42', 'more', 5)
  expect(outboxStorage.backupCorrupt('42', 'one too many', 5)).toBe(false)
})
