/*
 * These tests drive the page's connectivity monitor through a fake host and fake timers, and read
 * its verdicts from the snapshot and from the console. A test picks what the next request will
 * meet in `evidence`, can hold requests back with `held`, and counts what went out in `sent`. The
 * monitor belongs to the module and outlives a test, so every test runs inside one subscription,
 * and ending it wipes what the monitor remembers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { type FakeAnswer, fakeHost, hostFailure, later, refusal } from '@/ui/core/api/host.fixture'
import { apiRequest } from '@/ui/core/api/request'
import { endSessionBoundary } from '@/ui/core/api/session-generation'
import {
  checkReachable,
  consumeRetryBudget,
  getConnectivitySnapshot,
  reportRequestFailure,
  subscribeConnectivity,
} from './network-status'

type Evidence = 'answer' | 'timeout' | 'lost' | 'error'

/**
 * Functions, so that a failure is thrown within the request that meets it. A refusal with status
 * 500 is still an answer of the server, and `classifyProbeFailure` ignores it; the two that throw
 * stand for no answer at all.
 */
const answers: Readonly<Record<Evidence, () => FakeAnswer>> = {
  answer: () => ({ body: { status: 'ok' } }),
  error: () => refusal(500),
  timeout: () => {
    throw hostFailure('NETWORK_TIMEOUT')
  },
  lost: () => {
    throw hostFailure('SERVER_UNREACHABLE')
  },
}

let evidence: Evidence
/**
 * While set, new requests wait for it. A test sets it, sends one request and clears it again, so
 * that only this request hangs and the probes after it are answered.
 */
let held: Promise<unknown> | null
let page: EventTarget
let stop: () => void
let sent: readonly ProxiedRequest[]
let errors: string[]
let resume: () => void

beforeEach(() => {
  vi.useFakeTimers()
  errors = []
  vi.spyOn(console, 'error').mockImplementation((line) => errors.push(String(line)))
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  page = new EventTarget()
  vi.stubGlobal('window', page)
  evidence = 'answer'
  held = null
  const host = fakeHost(async () => {
    // Read before the wait, so a request that is held keeps the evidence of the moment it was
    // sent, whatever the test picks later.
    const found = evidence
    await held
    return answers[found]()
  })
  sent = host.sent
  vi.stubGlobal('desktop', {
    ...host,
    onSystemResumed: (listener: () => void) => {
      resume = listener
      return () => {}
    },
  })
  endSessionBoundary()
  // The stubs have to stand first: the tests reach the monitor through events on `page` and
  // through the listener caught in `resume`.
  stop = subscribeConnectivity(() => {})
})

afterEach(() => {
  // Ends the subscription while the stubbed window and host still stand. This also clears the
  // verdict, the counts and the retry budget's past for the next test.
  stop()
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

/**
 * Each check is awaited before the evidence changes, so the outcomes are counted one by one and in
 * order. The result leaves out `failure` and `lastReachableAt`, which lets the table compare it
 * exactly.
 */
async function probe(...found: readonly Evidence[]) {
  for (const next of found) {
    evidence = next
    await checkReachable()
  }
  const { isOnline, probeStable, reachableEpoch } = getConnectivitySnapshot()
  return { isOnline, probeStable, reachableEpoch }
}

interface Verdict {
  readonly found: readonly Evidence[]
  readonly isOnline: boolean
  readonly probeStable?: boolean
  readonly reachableEpoch?: number
  /** What the console says of the outage. */
  readonly says?: string
}

// A timeout leaves the count of lost probes alone: lost, timeout, lost makes two and means
// offline. A lost probe does clear the timeouts, so timeout, timeout, lost leaves one lost probe
// and the page online. An error of the server only breaks a run of answers: the two answers after
// it form a new run and raise the epoch from 1 to 2.
test.each<Verdict>([
  { found: ['answer'], isOnline: true },
  { found: ['answer', 'answer', 'answer'], isOnline: true, probeStable: true, reachableEpoch: 1 },
  { found: ['lost'], isOnline: true },
  { found: ['lost', 'lost'], isOnline: false, says: '连续2次健康检查失败' },
  { found: ['lost', 'timeout', 'lost', 'lost'], isOnline: false, says: '连续2次健康检查失败' },
  { found: ['timeout', 'timeout', 'lost'], isOnline: true },
  { found: ['timeout', 'timeout', 'timeout'], isOnline: false, says: '连续3次健康检查无法完成' },
  { found: ['lost', 'lost', 'answer'], isOnline: true, says: '连续2次健康检查失败' },
  { found: ['answer', 'answer', 'error'], isOnline: true, reachableEpoch: 1 },
  {
    found: ['answer', 'answer', 'error', 'answer', 'answer'],
    isOnline: true,
    probeStable: true,
    reachableEpoch: 2,
  },
])('$found', async ({ found, isOnline, probeStable = false, reachableEpoch = 0, says }) => {
  expect(await probe(...found)).toEqual({ isOnline, probeStable, reachableEpoch })
  // One outage gives one line, even when probes go on failing, as in the row with a fourth probe
  // after the verdict.
  const verdicts = errors.filter((line) => line.startsWith('连续'))
  expect(verdicts).toEqual(says ? [`${says}，判定为断网`] : [])
})

test('what the system says overtakes a probe that is under way', async () => {
  const slow = later<void>()
  held = slow.promise
  evidence = 'answer'
  const overtaken = checkReachable()
  page.dispatchEvent(new Event('offline'))
  expect(getConnectivitySnapshot()).toMatchObject({ isOnline: false, failure: { code: 'NETWORK_OFFLINE' } })
  slow.resolve()
  // The held answer arrives after the system's report, and must neither bring the page back online
  // nor count as an answer.
  expect(await overtaken).toBe(false)
  expect(getConnectivitySnapshot().isOnline).toBe(false)

  held = null
  page.dispatchEvent(new Event('online'))
  // The system's word alone makes the page online, but it is no answer, so the counter stays at 0
  // until the probe that follows has returned.
  expect(getConnectivitySnapshot()).toMatchObject({ isOnline: true, lastReachableAt: 0 })
  expect(getConnectivitySnapshot().failure).toBeUndefined()
  await vi.advanceTimersByTimeAsync(0)
  expect(getConnectivitySnapshot().lastReachableAt).toBe(1)
})

// The first report sends a probe at 0 ms. At 500 ms the timeout falls within the same second and
// the plain error is no evidence, so at 999 ms there is still one probe. The report at 1000 ms
// brings the second.
test('a failed request makes the monitor look, at most once a second, and an error of the server does not', async () => {
  reportRequestFailure(createClientFailure('unreachable'))
  await vi.advanceTimersByTimeAsync(500)
  reportRequestFailure(createClientFailure('timeout'))
  reportRequestFailure(new Error('bug'))
  await vi.advanceTimersByTimeAsync(499)
  expect(sent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(1)
  reportRequestFailure(createClientFailure('unreachable'))
  await vi.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(2)
})

test('a call without an answer makes the monitor look, for as long as somebody waits for it', async () => {
  held = new Promise(() => {})
  const giveUp = new AbortController()
  const call = apiRequest('/api/v1/user/books', { signal: giveUp.signal }).catch(() => {})
  held = null
  // One millisecond short of the 3000 at which the monitor looks. By 6000 ms there have been two
  // pings, and the 9000 ms after the abort must add none.
  await vi.advanceTimersByTimeAsync(2999)
  expect(sent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(3001)
  giveUp.abort()
  await call
  await vi.advanceTimersByTimeAsync(9000)
  expect(sent.slice(1)).toMatchObject([{ endpoint: '/api/health/ping' }, { endpoint: '/api/health/ping' }])
})

// The query string tells this read from the monitor's own pings to the same endpoint. Becoming
// stable for the first time, with no outage before, does not repeat the read: three requests are
// the read and two probes. Only after two losses and two answers is it sent again, and it resolves
// while the first attempt still hangs.
test('a read that waited through an outage is asked for again after it, and its first answer counts', async () => {
  const dead = later<void>()
  held = dead.promise
  const read = apiRequest('/api/health/ping?of=this-test')
  held = null
  await vi.advanceTimersByTimeAsync(2999)
  await probe('answer', 'answer')
  expect(sent).toHaveLength(3)

  await vi.advanceTimersByTimeAsync(1)
  await probe('lost', 'lost', 'answer', 'answer')
  expect(sent.filter(({ endpoint }) => endpoint.includes('this-test'))).toHaveLength(2)
  expect(await read).toMatchObject({ data: { status: 'ok' } })
  dead.resolve()
})

test('a probe that takes too long says nothing for certain', async () => {
  held = new Promise(() => {})
  const check = checkReachable()
  // This is the probe's own time limit. The check resolves to the verdict and not to the outcome
  // of the probe, and one unfinished probe of the three needed leaves the page online.
  await vi.advanceTimersByTimeAsync(5000)
  expect(await check).toBe(true)
})

// Coming back online refills the budget, for which one answer is enough. A further answer while
// the page is already online gives nothing back.
test('one outage allows one automatic retry', async () => {
  expect([consumeRetryBudget(), consumeRetryBudget()]).toEqual([true, false])
  await probe('lost', 'lost', 'answer')
  expect([consumeRetryBudget(), consumeRetryBudget()]).toEqual([true, false])
  await probe('answer')
  expect(consumeRetryBudget()).toBe(false)
})

test('after sleep the connection has to prove itself again', async () => {
  await probe('answer', 'answer')
  resume()
  // Stability is lost at once, before any probe returns. The third request is the probe that
  // waking up sets off.
  expect(getConnectivitySnapshot().probeStable).toBe(false)
  await vi.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(3)
})

test('nothing is remembered once nobody listens', async () => {
  await probe('lost', 'lost')
  stop()
  expect(getConnectivitySnapshot()).toEqual({
    isOnline: true,
    probeStable: false,
    reachableEpoch: 0,
    lastReachableAt: 0,
  })
  // A new subscription starts from what the browser says, so the page is offline here before any
  // probe was sent. `stop` is replaced so that the cleanup ends this subscription too.
  vi.stubGlobal('navigator', { onLine: false })
  stop = subscribeConnectivity(() => {})
  expect(getConnectivitySnapshot().isOnline).toBe(false)
})
