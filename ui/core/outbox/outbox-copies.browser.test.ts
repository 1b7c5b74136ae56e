/*
 * Tests, with the browser's own database, that the copy beside local storage brings back texts
 * lost in a sudden end. A new outbox storage stands for a new start of the page, and `thenKilled`
 * rolls back local storage but not the database, so what a later start reads beyond the rollback
 * comes from the copy. Some tests hold the database back or let it fail, to see how long a write
 * waits and what still arrives.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { createAccountDocument } from '@/ui/core/storage/account-document'
import { createDocumentCopies } from '@/ui/core/storage/document-copies'
import { createOutboxStorage, type OutboxStorage } from './outbox-storage'

let account: string
beforeEach(() => {
  // Local storage and the database outlast a test; a new account keeps its texts apart.
  account = crypto.randomUUID()
})

/** Ends what is done like the browser's sudden end, which comes before local storage has reached the disk. */
async function thenKilled(write: () => Promise<void>): Promise<void> {
  const onDisk = Object.entries(localStorage)
  await write()
  localStorage.clear()
  for (const [key, value] of onDisk) localStorage.setItem(key, value)
}

async function store(started: OutboxStorage, text: string): Promise<void> {
  expect(started.writeAuthority(account, text)).toBe(true)
  // `writeAuthority` answers at once; `written` is what waits for the copy.
  await started.written()
}

const readAfterStart = (accountId = account) => createOutboxStorage().readAuthority(accountId)

test('what local storage had not brought to the disk is read from the copy, for its own account only', async () => {
  const first = createOutboxStorage()
  await store(first, 'on the disk')
  // The clock is set back meanwhile.
  vi.setSystemTime(0)
  // At clock 0 this write seems older than the first one, yet it must be the one that is read.
  await thenKilled(() => store(first, 'later'))
  vi.useRealTimers()
  expect(await readAfterStart()).toEqual({ ok: true, texts: ['later'] })
  // The id without its first character is the end of the stored one: a match by ending would find
  // the wrong account.
  expect(await readAfterStart(account.slice(1))).toEqual({ ok: true, texts: [] })
})

const name = 'learning-offline-outbox'

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve) => {
    const request = indexedDB.open(name)
    request.onupgradeneeded = () => request.result.createObjectStore('documents')
    request.onsuccess = () => resolve(request.result)
  })

const startWithDatabase = (open: () => Promise<IDBDatabase>) =>
  createOutboxStorage(createAccountDocument(name, createDocumentCopies(name, open)))

/** A start of the page whose database answers only when it is told to. */
function startWithSlowDatabase() {
  const opened = later<IDBDatabase>()
  const answer = () => void openDatabase().then(opened.resolve)
  return { slow: startWithDatabase(() => opened.promise), answer }
}

test('a start that could not read the copy in time hears of it later, or leaves it to the next one', async () => {
  await thenKilled(() => store(createOutboxStorage(), 'before the end'))
  const { slow, answer } = startWithSlowDatabase()
  // Only the timeouts are faked; the database goes on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const isReadable = vi.fn()
  const read = slow.readAuthority(account, isReadable)
  await vi.runAllTimersAsync()
  expect(await read).toEqual({ ok: true, texts: [] })
  vi.useRealTimers()
  expect(isReadable).not.toHaveBeenCalled()
  answer()
  await expect.poll(() => isReadable.mock.calls).toHaveLength(1)
  await thenKilled(() => store(slow, 'after it'))

  const next = createOutboxStorage()
  // Local storage was rolled back both times, so both texts come from the copy: a start that never
  // read the first text must not replace it.
  expect(await next.readAuthority(account)).toEqual({ ok: true, texts: ['after it', 'before the end'] })
  await store(next, 'both')
  expect(await readAfterStart()).toEqual({ ok: true, texts: ['both'] })
})

test('what is written right after a sudden end is safe when it says so, though the database takes seconds', async () => {
  const { slow, answer } = startWithSlowDatabase()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await thenKilled(async () => {
    const isSafe = vi.fn()
    const stored = store(slow, 'at once').then(isSafe)
    await vi.advanceTimersByTimeAsync(4_000)
    // After 4 seconds the write still does not count as safe: this start has had no answer from
    // the database yet.
    expect(isSafe).not.toHaveBeenCalled()
    answer()
    await stored
  })
  vi.useRealTimers()
  expect(await readAfterStart()).toEqual({ ok: true, texts: ['at once'] })
})

test('a database that has kept something since the start holds nobody up for more than a second', async () => {
  const started = createOutboxStorage()
  await store(started, 'first')
  // The handler is never set, so the end of the transaction goes unheard.
  const completion = vi.spyOn(IDBTransaction.prototype, 'oncomplete', 'set').mockReturnValue()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const goOn = vi.fn()
  void store(started, 'second').then(goOn)
  await vi.advanceTimersByTimeAsync(1_000)
  expect(goOn).toHaveBeenCalled()
  vi.useRealTimers()
  completion.mockRestore()
})

test('a slow database is waited for once, and gets everything that was written meanwhile', async () => {
  const { slow, answer } = startWithSlowDatabase()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await thenKilled(async () => {
    const first = store(slow, 'first')
    await vi.runAllTimersAsync()
    await first
    // No timer is moved on here: a second wait for the database would hang the test.
    await store(slow, 'second')
  })
  vi.useRealTimers()
  answer()
  await expect.poll(() => readAfterStart()).toEqual({ ok: true, texts: ['second'] })
})

test('a database that failed once gets the text that was written meanwhile', async () => {
  vi.spyOn(console, 'warn').mockImplementationOnce(() => undefined)
  // Only the first opening fails; later ones reach the database.
  const open = vi.fn(openDatabase).mockRejectedValueOnce(new Error('closed'))
  const started = startWithDatabase(open)
  await thenKilled(async () => {
    // Not awaited, so that `second` is written while `first` is still under way.
    started.writeAuthority(account, 'first')
    await store(started, 'second')
  })
  expect(await readAfterStart()).toEqual({ ok: true, texts: ['second'] })
})
