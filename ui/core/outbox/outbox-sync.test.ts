/*
 * Checks in which order a run sends the waiting judgments, how it treats each kind of failure, and
 * what lets the end of a session or a held-back judgment go on. startSync loads items into an
 * outbox over fake storage, mirrors its view into the progress store and connects the sync to a
 * scripted server. A test changes the server's behaviour, starts a run, and compares the recorded
 * requests, waits and reports with what is still waiting. The progress store is shared by all
 * tests, so its state is set anew before each one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import {
  FakeOutboxStorage,
  type StartedOutbox,
  startOutbox,
  testAnswer,
  testId,
  testItem,
  testRequest,
} from './outbox.fixture'
import type { OutboxItem } from './outbox-item'
import { createOutboxSync } from './outbox-sync'
import { emptyOfflineProgress, useOfflineProgressStore, type WrapupEntry } from './progress-store'

const ATTEMPT = testId(900)
/**
 * The event number doubles as the expected position: ofAttempt(2) expects position 2 unless the
 * fields override it.
 */
const ofAttempt = (event: number, fields: Partial<OutboxItem> = {}) =>
  testItem(event, { attempt_id: ATTEMPT, expected_position: event, ...fields })
const serverError = () => new APIError('busy', 'SERVICE_UNAVAILABLE', 503)
const unreachable = () => createClientFailure('unreachable')
/**
 * For a request that reached the server but whose answer was lost; returned from onRequest, it is
 * thrown only after the event has been counted.
 */
const answerCutOff = () => createClientFailure('unreachable', { invalidResponse: true })

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  useOfflineProgressStore.setState({
    ...emptyOfflineProgress,
    isOnline: true,
    reachableEpoch: 0,
    lastReachableAt: 0,
  })
})
afterEach(() => vi.restoreAllMocks())

/** A page with these judgments waiting, and a server that counts each event id once. */
async function startSync(items: readonly OutboxItem[]) {
  const storage = new FakeOutboxStorage()
  storage.store('42', { items })
  // Set up before the load, so that the progress store, which the sync reads too, also gets the
  // loaded items.
  const page = startOutbox(storage, (view) =>
    useOfflineProgressStore.setState({
      offlineQueue: view.items,
      offlineQueueStorageFault: view.storageFault,
    }),
  )
  await page.outbox.load('42')

  const sent: number[] = []
  const counted = new Set<string>()
  const server = {
    confirmLearner: async () => true,
    /** May throw before the judgment takes effect, or give what becomes of the answer afterwards. */
    onRequest: (_: JudgmentRequest): Partial<JudgeResponse> | Error | undefined => undefined,
  }
  const waits: number[] = []
  const reported: string[] = []
  const blocked: string[] = []
  const onSynced = vi.fn()
  const sync = createOutboxSync({
    outbox: page.outbox,
    progress: useOfflineProgressStore,
    // Read from the page at each call, so that a test can switch the account or the session in the
    // middle of a run.
    activeAccountId: () => page.session.accountId,
    captureSession: () => page.session.permit,
    confirmLearner: () => server.confirmLearner(),
    send: async (request) => {
      // Test ids end in the event number, so a run reads as [1, 2]. It is noted before the server
      // answers, which keeps failed tries in the list.
      sent.push(Number(request.event_id.slice(-12)))
      const answer = server.onRequest(request)
      // Not reached when onRequest throws. Since this is a set, a repeated request under the same
      // id adds nothing.
      counted.add(request.event_id)
      if (answer instanceof Error) throw answer
      return { ...testAnswer(), ...answer }
    },
    // Resolves at once, so retries take no real time while their delays can still be compared.
    wait: async (milliseconds) => {
      waits.push(milliseconds)
    },
    reportFailure: (error) => {
      const failure = normalizeError(error)
      reported.push(failure.code)
      return failure
    },
    showBlocked: ({ code }) => blocked.push(code),
    onJudgmentsCounted: () => undefined,
    onSynced,
  })
  return { page, sync, server, sent, counted, waits, reported, blocked, onSynced }
}

/** Answers requests for these events with a failure before they take effect. */
function refuse(events: readonly number[], failure: () => Error) {
  return ({ event_id }: JudgmentRequest) => {
    if (events.includes(Number(event_id.slice(-12)))) throw failure()
    return undefined
  }
}

describe('a run of the queue', () => {
  test('keeps back what follows a judgment that cannot go, in its attempt and only there', async () => {
    // Judgments 1 and 2 share an attempt, 3 has none. The run tries 1 three times with two waits
    // between, skips 2 because it must not overtake 1, and still sends 3.
    const { page, sync, server, sent, waits } = await startSync([ofAttempt(1), ofAttempt(2), testItem(3)])
    server.onRequest = refuse([1], serverError)
    await sync.sync('reachable')
    expect(sent).toEqual([1, 1, 1, 3])
    expect(waits).toEqual([1_000, 1_500])
    // Only the judgment that was tried has a failed run counted against it; 2 was merely held
    // back.
    expect(page.view().items).toMatchObject([{ roundFailCount: 1 }, { roundFailCount: 0 }])
  })

  test('gives up a refused judgment alone, and shows each reason once', async () => {
    const { page, sync, server, sent, reported, blocked } = await startSync([
      ofAttempt(1),
      ofAttempt(2),
      ofAttempt(3),
      testItem(4, { corrected_event_id: testId(1) }),
    ])
    // A 404 is final, so 1 and 2 get one try each. Judgment 3 goes although it shares their
    // attempt, but 4 corrects the stopped 1 and stays behind, without a reason of its own.
    server.onRequest = refuse([1, 2], () => new APIError('gone', 'NOT_FOUND', 404))
    await sync.sync('reachable')
    expect(sent).toEqual([1, 2, 3])
    expect(page.view().items.map((item) => item.stoppedReason)).toEqual(['NOT_FOUND', 'NOT_FOUND', undefined])
    expect([reported, blocked]).toEqual([['NOT_FOUND', 'NOT_FOUND'], ['NOT_FOUND']])
    // Another run must not take up stopped judgments, nor the correction that depends on one.
    await sync.sync('reachable')
    expect(sent).toEqual([1, 2, 3])
  })

  test('sends again what may have arrived, under the same id, so that it counts once', async () => {
    const { page, sync, server, sent, counted, onSynced } = await startSync([ofAttempt(1), ofAttempt(2)])
    // The current request is already in sent here, so tries one and two see lengths 1 and 2 and
    // lose their answers, and the third succeeds. Three tries of judgment 1 still count as one,
    // hence onSynced gets 2.
    server.onRequest = () => (sent.length < 3 ? answerCutOff() : { attempt: { id: ATTEMPT, position: 9 } })
    await sync.sync('reachable')
    expect(sent).toEqual([1, 1, 1, 2])
    expect([...counted]).toEqual([testId(1), testId(2)])
    expect(page.waiting()).toEqual([])
    expect(onSynced).toHaveBeenCalledExactlyOnceWith(2)
  })

  test('sends each judgment at the position that its attempt has reached by then', async () => {
    const { sync, server } = await startSync([
      ofAttempt(1, { expected_position: 5 }),
      ofAttempt(2, { expected_position: 5 }),
    ])
    const positions: unknown[] = []
    server.onRequest = ({ expected_position = 0 }) => {
      positions.push(expected_position)
      // Both items were stored with position 5. The answer to the first moves the attempt to 6,
      // and the second has to go out with 6 or it would be out of date.
      return { attempt: { id: ATTEMPT, position: expected_position + 1 } }
    }
    await sync.sync('reachable')
    expect(positions).toEqual([5, 6])
  })

  test('settles quietly what an attempt that has moved on refuses', async () => {
    const { page, sync, server, sent, reported } = await startSync([
      ofAttempt(1),
      ofAttempt(2, { corrected_event_id: testId(1) }),
      ofAttempt(3),
    ])
    // The attempt stands at 30 while judgment 1 expected 1, so sending again is pointless. Its
    // correction leaves the queue unsent, and judgment 3 still gets its turn.
    const detail = { attempt_id: ATTEMPT, current_position: 30, queue_total: 40 }
    server.onRequest = refuse([1], () => new APIError('moved', 'CONFLICT', 409, { detail }))
    await sync.sync('reachable')
    expect(sent).toEqual([1, 3])
    expect(page.waiting()).toEqual([])
    expect(page.receipts).toMatchObject([
      { kind: 'position-stale', serverPosition: 30 },
      { kind: 'accepted' },
    ])
    expect(reported).toEqual([])
  })

  test('sends a judgment whose attempt has ended once more, for its word alone', async () => {
    const { page, sync, server, sent, reported } = await startSync([ofAttempt(1), ofAttempt(2)])
    // A null attempt_id, unlike the conflict that names a position in a live attempt, means there
    // is nothing left to be in step with. Each judgment goes twice: first with its attempt, then
    // without attempt and position.
    const detail = { attempt_id: null, current_position: 0, queue_total: 0 }
    server.onRequest = ({ attempt_id, expected_position }) => {
      if (attempt_id === undefined && expected_position === undefined) return undefined
      throw new APIError('over', 'CONFLICT', 409, { detail })
    }
    await sync.sync('reachable')
    expect(sent).toEqual([1, 1, 2, 2])
    expect(page.waiting()).toEqual([])
    expect(reported).toEqual([])
  })

  test('starts only once the server has named the learner, and then sends nothing of another', async () => {
    const { page, sync, server, sent } = await startSync([testItem(1)])
    server.confirmLearner = async () => false
    await sync.sync('reachable')
    // The account changes while the confirmation is under way, so it has to be compared again
    // afterwards, or judgments of 42 would go out under 43.
    server.confirmLearner = async () => {
      page.session.accountId = '43'
      return true
    }
    await sync.sync('reachable')
    expect(sent).toEqual([])
    expect(page.storage.stored().items).toHaveLength(1)
  })

  test('does not call it synced when the server says that it refused the judgment', async () => {
    const { page, sync, server, onSynced } = await startSync([testItem(1)])
    // A refusal inside a normal answer, not a thrown error: the item leaves the queue, but without
    // a receipt.
    server.onRequest = () => ({ conflict: true })
    await sync.sync('reachable')
    expect(page.waiting()).toEqual([])
    expect(page.receipts).toEqual([])
    expect(onSynced).not.toHaveBeenCalled()
  })

  test.each([
    [
      'another account signed in',
      (page: { session: { accountId: string | null } }) => (page.session.accountId = '43'),
    ],
    ['the session changed', (page: { session: { permit: number | null } }) => (page.session.permit = 8)],
  ])('ends at once when %s, and leaves the judgments as they were', async (_, change) => {
    const { page, sync, server, sent, onSynced } = await startSync([testItem(1), testItem(2)])
    // The change happens while the first request is under way. Its failure belongs to the session,
    // so no failed run is counted and the second judgment is not tried.
    server.onRequest = () => {
      change(page)
      return createClientFailure('session-boundary')
    }
    await sync.sync('reachable')
    expect(sent).toEqual([1])
    expect(page.storage.stored().items).toMatchObject([{ roundFailCount: 0 }, { roundFailCount: 0 }])
    expect(onSynced).not.toHaveBeenCalled()
  })

  test('is joined by whoever asks for one meanwhile, and followed by one for what came in', async () => {
    const { page, sync, server, sent } = await startSync([testItem(1)])
    let late: Promise<unknown> = Promise.resolve()
    server.onRequest = ({ event_id }) => {
      // Admitted while judgment 1 is being sent, too late for the list of the current run. The
      // promise is kept because this callback cannot wait for it.
      if (event_id === testId(1)) late = page.admit(testRequest(2), { how: 'queue' })
      return undefined
    }
    await Promise.all([sync.sync('reachable'), sync.sync('reachable')])
    await late
    expect(sent).toEqual([1, 2])
  })
})

describe('the end of a session', () => {
  function wrapup(send: () => Promise<unknown>): WrapupEntry {
    return {
      key: 'day',
      userId: '42',
      // Holds the end back only for judgments of this attempt; others in the queue do not matter.
      waitsFor: (item) => item.attempt_id === ATTEMPT,
      send,
      abandon: vi.fn(),
    }
  }

  test('waits for every judgment of it that can still be sent', async () => {
    const { sync, server, onSynced } = await startSync([
      ofAttempt(1, { roundFailCount: 2 }),
      ofAttempt(2),
      testItem(3),
    ])
    const end = vi.fn(async () => undefined)
    useOfflineProgressStore.getState().enqueueWrapup(wrapup(end))
    // Judgment 1 starts with two failed runs, so the first sync brings it to three. The end must
    // wait even then, because a later run can still deliver it.
    server.onRequest = refuse([1], serverError)
    await sync.sync('reachable')
    await sync.sync('reachable')
    expect(end).not.toHaveBeenCalled()

    server.onRequest = () => undefined
    await sync.sync('reachable')
    expect(end).toHaveBeenCalledOnce()
    expect(onSynced).toHaveBeenLastCalledWith(3)
    expect(useOfflineProgressStore.getState().wrapupQueue).toEqual([])
  })

  // The last two columns are the entries left in the queue and the calls of abandon: 503 and 401
  // keep the entry, 404 drops it.
  test.each([
    ['stays for a passing failure', serverError, 1, 0],
    ['stays while the session must be renewed', () => new APIError('expired', 'SESSION_EXPIRED', 401), 1, 0],
    ['is given up when it is refused', () => new APIError('gone', 'NOT_FOUND', 404), 0, 1],
  ])('%s', async (_, failure, held, abandoned) => {
    const { sync } = await startSync([])
    const entry = wrapup(() => Promise.reject(failure()))
    useOfflineProgressStore.getState().enqueueWrapup(entry)
    await sync.sync('reachable')
    expect(useOfflineProgressStore.getState().wrapupQueue).toHaveLength(held)
    expect(entry.abandon).toHaveBeenCalledTimes(abandoned)
  })
})

describe('following the connection', () => {
  // Keeps the epoch unless one is given: probe(3) after probe(2, 1) is another answer on the same
  // connection, whereas probe(0, 0) starts the counting over.
  const probe = (
    lastReachableAt: number,
    reachableEpoch = useOfflineProgressStore.getState().reachableEpoch,
  ) => useOfflineProgressStore.setState({ lastReachableAt, reachableEpoch })
  /** Lets a run that was started come to its end; with nothing running it does nothing. */
  const settle = () => new Promise((resolve) => setTimeout(resolve))

  test('a new judgment goes with the next probe that reaches the server, though the monitor counts anew', async () => {
    const { page, sync, sent } = await startSync([])
    const stop = sync.start()
    probe(5, 1)
    await page.admit(testRequest(1), { how: 'queue' })
    await settle()
    probe(0, 0)
    await settle()
    expect(sent).toEqual([])
    // This 1 is lower than the 5 seen before the reset. Waiting for a value above the highest one
    // seen would leave the judgment unsent.
    probe(1)
    await settle()
    expect(sent).toEqual([1])
    stop()
  })

  test.each([
    ['a new connection', async () => probe(0, 0)],
    ['the next judgment', async (page: StartedOutbox) => page.admit(testRequest(2), { how: 'queue' })],
  ])('what failed in three runs waits for %s', async (_, happens) => {
    const { page, sync, server, sent } = await startSync([testItem(1)])
    const stop = sync.start()
    server.onRequest = refuse([1], unreachable)
    probe(2, 1)
    await settle()
    // Together with the probe before, five reach the server, but only three runs of three tries
    // are made, which gives the 9 requests.
    for (const reached of [3, 4, 5, 6]) {
      probe(reached)
      await settle()
    }
    expect(sent).toHaveLength(9)
    expect(page.view().items).toMatchObject([{ roundFailCount: 3 }])
    await sync.sync('online')
    expect(sent).toHaveLength(9)

    server.onRequest = () => undefined
    // The server would accept it now, yet a further probe on the same connection is not enough to
    // try again.
    probe(7)
    await settle()
    expect(sent).toHaveLength(9)
    await happens(page)
    // After a new judgment the epoch is still 1, so this probe brings no new connection, and it is
    // that judgment which released the first.
    probe(8, 1)
    await settle()
    expect(page.waiting()).toEqual([])
    stop()
  })
})
