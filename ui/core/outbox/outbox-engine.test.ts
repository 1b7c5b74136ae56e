/*
 * Runs the outbox against a fake storage whose reads, writes, backups and deletions can be made to
 * fail, and compares what the page shows with what is stored. A judgment is admitted, then either
 * concluded with the fate of its direct sending or settled after a replay. A second outbox started
 * on the same storage plays the part of a restart: it knows what was stored and nothing that the
 * first one held in memory. The order of the calls matters throughout, since the outbox runs its
 * operations one after the other.
 */
import { describe, expect, test } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import {
  admitOnline,
  FakeOutboxStorage,
  startOutbox,
  testAnswer,
  testId,
  testItem,
  testRequest,
} from './outbox.fixture'
import { emptyOutboxDocument } from './outbox-document'
import type { OutboxItem } from './outbox-item'

const ATTEMPT = testId(900)
const inAttempt = (event: number, expected_position: number) =>
  testRequest(event, { attempt_id: ATTEMPT, expected_position })
const storageFailure = { code: 'LOCAL_STORAGE_FAILED' }

describe('a judgment on its way to the server', () => {
  test('is stored before it may be sent, hidden while under way, and waits again after a crash', async () => {
    const page = startOutbox()
    await admitOnline(page, testRequest(1))
    expect(page.storage.stored().items).toHaveLength(1)
    expect(page.waiting()).toEqual([])
    // A judgment under way is not among the visible items, so a replay cannot send it a second
    // time.
    expect(await page.outbox.prepareSend(page.credential, testId(1))).toBeNull()

    // The mark of being under way lives in memory only. The new outbox cannot know whether the
    // judgment arrived, so it has to wait for a replay.
    const restarted = startOutbox(page.storage)
    await restarted.outbox.load('42')
    expect(restarted.waiting()).toEqual([testId(1)])
  })

  test.each([
    ['accepted', { kind: 'accepted', response: testAnswer() }, []],
    ['rejected', { kind: 'rejected' }, []],
    ['unknown', { kind: 'unknown' }, [testId(1)]],
    ['not-sent', { kind: 'not-sent' }, [testId(1)]],
  ] as const)('leaves or stays when it is concluded as %s', async (_, outcome, waiting) => {
    const page = startOutbox()
    const ticket = await admitOnline(page, testRequest(1))
    // Nothing is left to be saved in any of the four cases: the judgment was stored on admission,
    // and it either leaves or simply becomes visible again.
    expect(await page.outbox.concludeOnline(ticket, outcome)).toEqual({ persisted: true })
    expect(page.waiting()).toEqual(waiting)
    expect(page.storage.stored().items.map((item) => item.event_id)).toEqual(waiting)
  })

  test('leaves without waiting for a slow disk, but counts as kept only when it would outlive the browser', async () => {
    const page = startOutbox()
    const safe = later<void>()
    // Stands for a disk that has not confirmed anything until the test says so.
    page.storage.written = () => safe.promise
    const [first, second] = [await admitOnline(page, testRequest(1)), await admitOnline(page, testRequest(2))]
    // This would hang if an accepted judgment waited for the disk, because the promise is still
    // open here.
    await page.outbox.concludeOnline(first, { kind: 'accepted', response: testAnswer() })
    const kept: string[] = []
    const keeping = [
      page.outbox.concludeOnline(second, { kind: 'not-sent' }).then(() => kept.push('sent in vain')),
      page.admit(testRequest(3), { how: 'queue' }).then(() => kept.push('queued')),
    ]
    // The queue runs empty although the disk has not answered, as the wait for it takes place
    // outside the queue. Inside, one slow write would hold up every later operation.
    await page.outbox.whenIdle()
    expect(kept).toEqual([])
    safe.resolve()
    await Promise.all(keeping)
  })

  test('does not overtake an earlier one of its event or attempt that still waits', async () => {
    const page = startOutbox()
    await page.admit(inAttempt(1, 0), { knownOffline: true })
    expect(await page.admit(inAttempt(2, 1))).toEqual({ kind: 'queued' })
    // This one is tied to event 1 by the event it corrects. Arriving first, it would correct
    // something the server does not have yet.
    expect(await page.admit(testRequest(3, { corrected_event_id: testId(1) }))).toEqual({ kind: 'queued' })
    await admitOnline(page, testRequest(4))

    // A stopped judgment no longer holds back others of its attempt, so event 5 may go out at
    // once. Its own corrections would still have to wait, since the chain is compared before the
    // reason for stopping.
    for (const event of [1, 2]) {
      await page.outbox.settle(page.credential, testId(event), {
        kind: 'stopped',
        reason: 'VALIDATION_ERROR',
      })
    }
    await admitOnline(page, inAttempt(5, 2))
  })

  test('never claims an older position than the server confirmed for its attempt', async () => {
    const page = startOutbox()
    const first = await admitOnline(page, inAttempt(1, 10))
    const answer = testAnswer({ id: ATTEMPT, position: 12 })
    await page.outbox.concludeOnline(first, { kind: 'accepted', response: answer })

    // The greater of the claimed 10 and the confirmed 12 is sent.
    expect((await admitOnline(page, inAttempt(2, 10))).request.expected_position).toBe(12)
    await page.admit(inAttempt(3, 10), { how: 'queue' })
    // A queued item keeps the position it was admitted with. It is raised to 12 only when it is
    // prepared for sending, so confirmations that arrive during the wait count too.
    expect(page.storage.stored().items.at(-1)).toMatchObject({ expected_position: 10 })
    expect(await page.outbox.prepareSend(page.credential, testId(3))).toMatchObject({ position: 12 })
  })

  test('keeps its attempt from being forgotten from the moment it is handed over', async () => {
    const page = startOutbox()
    // These are 21 positions that no item refers to, one more than are kept, so pruning would
    // forget 'attempt-0' first.
    const passPositions = Array.from({ length: 21 }, (_, index) => ({
      attemptId: `attempt-${index}`,
      position: 5,
    }))
    page.storage.store('42', { passPositions })
    const other = page.admit(testRequest(1))
    // Called before the first admission has run. The attempt is protected at the call and not when
    // its turn comes, so the stored position 5 is still there to replace the claimed 1.
    const ofOldestAttempt = page.admit(testRequest(2, { attempt_id: 'attempt-0', expected_position: 1 }))
    await other
    expect(await ofOldestAttempt).toMatchObject({ ticket: { request: { expected_position: 5 } } })
  })
})

describe('when storage fails', () => {
  test('a judgment is still sent, and kept once its fate is unknown', async () => {
    const page = startOutbox()
    // Loaded while storage still works, so that only writing fails below and the document counts
    // as readable.
    await page.outbox.load('42')
    page.storage.failing.add('write')
    const refused = await admitOnline(page, testRequest(1))
    const lost = await admitOnline(page, testRequest(2))
    expect(page.view().storageFault).toBe(true)
    // Nothing has to be kept of a refused judgment, so this is true although writing still fails.
    expect(await page.outbox.concludeOnline(refused, { kind: 'rejected' })).toEqual({ persisted: true })
    // The server may or may not have the lost one. It stays in memory, and the caller learns that
    // it would not outlive the browser.
    expect(await page.outbox.concludeOnline(lost, { kind: 'unknown' })).toEqual({ persisted: false })
    expect(page.view()).toMatchObject({ items: [{ event_id: testId(2) }], unpersisted: true })
    // With no sending to fall back on, a judgment that cannot be stored must fail loudly.
    await expect(page.admit(testRequest(3), { how: 'queue' })).rejects.toMatchObject(storageFailure)

    page.storage.failing.delete('write')
    // The whole document is written each time, so the first write that succeeds also saves event
    // 2. Event 3 was refused and is not in it.
    await page.admit(testRequest(4), { how: 'queue' })
    expect(page.storage.stored().items.map((item) => item.event_id)).toEqual([testId(2), testId(4)])
    expect(page.view()).toMatchObject({ unpersisted: false, storageFault: false })
  })

  test('study goes on while only positions are not stored', async () => {
    const page = startOutbox()
    await page.outbox.load('42')
    page.storage.failing.add('write')
    // Each request claims 0, but the position confirmed in memory wins: 0, then 1, then 2. Only
    // unsaved judgments would block the next admission, not unsaved positions.
    for (const place of [0, 1, 2]) {
      const ticket = await admitOnline(page, inAttempt(place, 0))
      expect(ticket.request.expected_position).toBe(place)
      const response = testAnswer({ id: ATTEMPT, position: place + 1 })
      await page.outbox.concludeOnline(ticket, { kind: 'accepted', response })
    }
    expect(page.view()).toMatchObject({ items: [], storageFault: true })
  })

  test('what could not be read is never written over, and joined with what came meanwhile', async () => {
    const page = startOutbox()
    const ticket = await admitOnline(page, testRequest(1))
    // Replaces the stored document, so the judgment of the ticket is now in no storage and must
    // come from the ticket itself.
    page.storage.store('42', { items: [testItem(5)] })
    const restarted = startOutbox(page.storage)
    page.storage.failing.add('read')
    await expect(restarted.admit(testRequest(2))).rejects.toMatchObject(storageFailure)
    expect(await restarted.outbox.concludeOnline(ticket, { kind: 'unknown' })).toEqual({ persisted: false })
    // Writing event 1 now would have wiped out event 5, which this outbox has not been able to
    // see.
    expect(page.storage.stored().items.map((item) => item.event_id)).toEqual([testId(5)])

    page.storage.failing.delete('read')
    await restarted.outbox.load('42')
    // The next load reads what was stored, puts what waited in memory behind it and writes both.
    expect(page.storage.stored().items.map((item) => item.event_id)).toEqual([testId(5), testId(1)])
    expect(restarted.view()).toMatchObject({ unpersisted: false, storageFault: false })
  })

  test.each(['{"format":2,"items":[]}', 'not JSON'])(
    'an unreadable document is put aside first: %s',
    async (text) => {
      const page = startOutbox()
      page.storage.texts.set('42', text)
      page.storage.failing.add('backup')
      await expect(page.admit(testRequest(1))).rejects.toMatchObject(storageFailure)
      // Without a backup the text may not be replaced, even if it cannot be understood; the
      // admission fails instead.
      expect(page.storage.texts.get('42')).toBe(text)

      page.storage.failing.delete('backup')
      await admitOnline(page, testRequest(2))
      expect(page.storage.backups).toEqual([text])
      expect(page.storage.stored().items).toHaveLength(1)
    },
  )
})

test('judgments that only an earlier document holds are joined in, also when the latest one is damaged', async () => {
  // With a readable latest document its order leads and event 1 is added behind it, while event 2
  // appears once although both hold it. With a damaged one the earlier document is all there is.
  for (const [latest, joined] of [
    [
      [testItem(2), testItem(3)],
      [2, 3, 1],
    ],
    [null, [1, 2]],
  ] as const) {
    const page = startOutbox()
    page.storage.store('42', { items: [testItem(1), testItem(2)] })
    // Copied before the next lines overwrite the text of the account.
    page.storage.unread = [...page.storage.texts.values()]
    if (latest) page.storage.store('42', { items: latest })
    else page.storage.texts.set('42', 'damaged')
    await page.outbox.load('42')
    expect(page.waiting()).toEqual(joined.map(testId))
    expect(page.storage.stored().items).toHaveLength(joined.length)
  }
})

test('judgments that storage gave too late are joined in as soon as they can be read', async () => {
  const page = startOutbox()
  const readAuthority = page.storage.readAuthority.bind(page.storage)
  let tellReadable: (() => void) | undefined
  // Only the first read is answered this way: it finds no text and leaves a callback for later.
  // Further reads go to the real method again.
  page.storage.readAuthority = async (_, onReadable) => {
    tellReadable = onReadable
    page.storage.readAuthority = readAuthority
    return { ok: true, texts: [] }
  }
  await page.admit(testRequest(2), { how: 'queue' })
  page.storage.unread = [JSON.stringify({ ...emptyOutboxDocument(), items: [testItem(1)] })]
  // The callback only queues another read, so the result is there once the queue is idle.
  tellReadable?.()
  await page.outbox.whenIdle()
  expect(page.waiting()).toEqual([testId(2), testId(1)])
  expect(page.storage.stored().items).toHaveLength(2)
})

test('a hundred judgments can wait; refused ones do not take their place', async () => {
  const page = startOutbox()
  // Of these 149 items only the 99 without a reason for stopping count. Event 300 is the
  // hundredth, and 301 finds no room.
  const refused = Array.from({ length: 50 }, (_, event) => testItem(event, { stoppedReason: 'NOT_FOUND' }))
  const waiting = Array.from({ length: 99 }, (_, event) => testItem(100 + event))
  page.storage.store('42', { items: [...refused, ...waiting] })
  await page.admit(testRequest(300), { how: 'queue' })
  await expect(page.admit(testRequest(301), { how: 'queue' })).rejects.toMatchObject(storageFailure)
  expect(page.view().storageFault).toBe(true)
  // The limit holds for judgments that have to wait. One that can be sent at once is let through.
  await admitOnline(page, testRequest(302))
})

describe('a replayed judgment', () => {
  test('that the server has leaves with a receipt and moves its attempt', async () => {
    const page = startOutbox()
    page.storage.store('42', { items: [testItem(1, { attempt_id: ATTEMPT, expected_position: 3 })] })
    const response = testAnswer({ id: ATTEMPT, position: 4 })
    expect(await page.outbox.settle(page.credential, testId(1), { kind: 'accepted', response })).toEqual({
      counted: true,
    })
    // The item left with the first answer, so a repeated one finds nothing, counts nothing and
    // gives no second receipt.
    expect(await page.outbox.settle(page.credential, testId(1), { kind: 'accepted', response })).toEqual({
      counted: false,
    })
    expect(page.receipts).toMatchObject([{ kind: 'accepted', response }])
    expect(page.storage.stored()).toMatchObject({
      items: [],
      passPositions: [{ attemptId: ATTEMPT, position: 4 }],
    })
  })

  test('whose attempt has moved on leaves with its corrections, and is told once a run', async () => {
    const page = startOutbox()
    const ofAttempt = { attempt_id: ATTEMPT, expected_position: 3 }
    page.storage.store('42', {
      items: [
        testItem(1, ofAttempt),
        testItem(2, { ...ofAttempt, corrected_event_id: testId(1) }),
        testItem(3, ofAttempt),
        testItem(4, ofAttempt),
      ],
    })
    const stale = (roundId: number) =>
      ({ kind: 'position-stale', error: 'moved on', sentPosition: 3, serverPosition: 9, roundId }) as const
    // Event 2 corrects event 1 and goes with it, since it would have nothing left to correct. That
    // makes four diagnoses for three receipts.
    await page.outbox.settle(page.credential, testId(1), stale(1))
    await page.outbox.settle(page.credential, testId(3), stale(1))
    // Same attempt but another round, so the learner is told again; event 3 shared the round of
    // event 1 and stayed silent.
    await page.outbox.settle(page.credential, testId(4), stale(2))
    expect(page.receipts).toMatchObject([
      { notify: true, serverPosition: 9, removed: [{ event_id: testId(1) }, { event_id: testId(2) }] },
      { notify: false },
      { notify: true },
    ])
    expect(page.waiting()).toEqual([])
    expect(page.diagnoses.map(({ reason }) => reason)).toEqual([
      'position-stale',
      'orphan-correction',
      'position-stale',
      'position-stale',
    ])
  })

  test('that was stopped for a trouble of this computer is tried again after a restart', async () => {
    const page = startOutbox()
    page.storage.store('42', {
      items: [
        testItem(1, { stoppedReason: 'LOCAL_CLOCK_SKEW_EXCESSIVE', roundFailCount: 3 }),
        testItem(2, { stoppedReason: 'NOT_FOUND' }),
      ],
    })
    await page.outbox.load('42')
    const reasons = () => page.view().items.map((item) => item.stoppedReason)
    expect(reasons()).toEqual([undefined, 'NOT_FOUND'])
    await page.outbox.settle(page.credential, testId(1), { kind: 'stopped', reason: 'DEVICE_ID_UNAVAILABLE' })
    // Loading again in the same outbox is no restart, so the reason stays. Otherwise the judgment
    // would be tried again and again within one session.
    await page.outbox.load('42')
    expect(reasons()).toEqual(['DEVICE_ID_UNAVAILABLE', 'NOT_FOUND'])
  })
})

test('an account never shows or sends what belongs to another', async () => {
  const page = startOutbox()
  const credential = page.outbox.credentialNow(7)
  const slow = await admitOnline(page, testRequest(1))
  page.session.accountId = '43'
  await page.outbox.load('43')
  // The ticket names its own account, so the judgment is kept for '42' even though '43' is signed
  // in, and the page of '43' is not told.
  await page.outbox.concludeOnline(slow, { kind: 'unknown' })
  expect(page.waiting()).toEqual([])
  expect(page.storage.stored('43').items).toEqual([])
  expect(page.storage.stored('42').items).toHaveLength(1)
  expect(credential && page.outbox.canSendNow(credential)).toBe(false)

  page.session.accountId = '42'
  expect(credential && page.outbox.canSendNow(credential)).toBe(true)
  // The same account under a new sign-in session is not enough: the credential was taken under
  // permit 7.
  page.session.permit = 8
  expect(credential && page.outbox.canSendNow(credential)).toBe(false)
})

describe('what older versions left', () => {
  const { event_id: _, ...withoutId } = testItem(3)
  // Event 2 appears twice with different states, the record without an id twice in the same form,
  // and event 4 belongs to another account.
  const records: OutboxItem[] = [
    testItem(2, { roundFailCount: 3 }),
    testItem(2, { stoppedReason: 'NOT_FOUND', roundFailCount: 1 }),
    withoutId,
    withoutId,
    testItem(1),
    testItem(4, { userId: '43' }),
  ]

  test('is adopted once, each judgment a single time, and deleted after it is stored', async () => {
    const storage = new FakeOutboxStorage()
    storage.legacy = { ok: true, items: [...records, 'broken'], reopenStopped: false }
    storage.failing.add('write')
    const failing = startOutbox(storage)
    await failing.outbox.load('42')
    // Adoption could not be stored, so all seven old entries, the broken one included, must still
    // be there for the next start.
    expect(storage.legacy.items).toHaveLength(7)

    storage.failing.delete('write')
    const page = startOutbox(storage)
    await page.outbox.load('42')
    // The two records of event 2 become one that keeps the reason for stopping and the higher
    // count, 3 rather than 1. The record without an id gets the same id as in the failed run, so
    // trying again does not make it a new judgment.
    expect(page.view().items).toMatchObject([
      { event_id: testId(1), origin: 'legacy' },
      { event_id: testId(2), stoppedReason: 'NOT_FOUND', roundFailCount: 3 },
      { event_id: failing.view().items[2]?.event_id, word_id: testId(1003) },
    ])
    expect(storage.legacy).toMatchObject({ items: [] })
    expect(storage.stored()).toMatchObject({ legacyMigrated: true, legacyCleared: true })
  })

  test('is only deleted, not adopted again, when an earlier deletion failed', async () => {
    const storage = new FakeOutboxStorage()
    storage.legacy = { ok: true, items: [testItem(1, { stoppedReason: 'X' })], reopenStopped: true }
    // The old store outlives its adoption here, which leaves the document marked as migrated but
    // not as cleared.
    storage.failing.add('clear')
    const page = startOutbox(storage)
    await page.outbox.load('42')
    expect(page.view().items).toMatchObject([{ event_id: testId(1), roundFailCount: 0 }])
    // The old store asks for stopped judgments to be reopened, so 'X' is gone after adoption.
    expect(page.view().items[0]?.stoppedReason).toBeUndefined()
    await page.outbox.settle(page.credential, testId(1), { kind: 'accepted', response: testAnswer() })

    storage.failing.delete('clear')
    const restarted = startOutbox(storage)
    await restarted.outbox.load('42')
    // Event 1 was still in the old store at this start. Adopting it again would bring back a
    // judgment that the server has already accepted.
    expect(restarted.waiting()).toEqual([])
    expect(storage.stored().legacyCleared).toBe(true)
  })
})
