/*
 * Drives the page's shared tracker with fake timers and a faked host, and checks what reaches the
 * server, when and in what order. A test sets `answer`, tracks events, moves the clock and reads
 * the uploads back from the recorded request bodies. The tracker's buffer, timer and pause live in
 * its module and outlast a test, so each test starts from a reset.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { endSessionBoundary } from '@/ui/core/api/session-generation'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { flushClientEvents, resetClientEvents, trackClientEvent } from './client-events'
import { createClientEvents } from './event-upload'

/**
 * Read anew at each request, so a test can change it between uploads; a pending promise keeps an
 * upload in flight.
 */
let answer: FakeAnswer | Promise<FakeAnswer>
let errors: string[]

beforeEach(() => {
  vi.useFakeTimers()
  errors = []
  vi.spyOn(console, 'error').mockImplementation((line) => errors.push(String(line)))
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.stubGlobal('window', fakeStorageWindow())
  answer = success({ accepted_count: 50, rejected: [] })
  endSessionBoundary()
  // Drops the buffer, timer and pause of the test before, and also the stored session id, which is
  // why the storage stub comes first.
  resetClientEvents()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

interface SentEvent {
  readonly session_id: string
  readonly props: { readonly book_id?: string }
}

function server() {
  const { sent, ...host } = fakeHost(() => answer)
  vi.stubGlobal('desktop', host)
  const uploads = (): SentEvent[][] => sent.map(({ body }) => JSON.parse(body ?? '').events)
  return {
    /** The number of events in each upload so far. */
    batches: () => uploads().map(({ length }) => length),
    bookIds: () => uploads().flatMap((events) => events.map(({ props }) => props.book_id)),
    sessionIds: () => new Set(uploads().flatMap((events) => events.map(({ session_id }) => session_id))),
  }
}

function track(count: number, bookId = 'b'): void {
  for (let nth = 0; nth < count; nth += 1) trackClientEvent('book_selected', { book_id: bookId })
}

test('events go together 5 s after the first, or at once when there are ten', async () => {
  const { batches } = server()
  track(1)
  await vi.advanceTimersByTimeAsync(4000)
  // Nine events now wait, one short of an immediate upload. The later eight leave the first one's
  // timer alone, so it still fires at 5000 ms.
  track(8)
  await vi.advanceTimersByTimeAsync(999)
  expect(batches()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(batches()).toEqual([9])
  track(10)
  await vi.advanceTimersByTimeAsync(0)
  expect(batches()).toEqual([9, 10])
})

test('many events go in batches of fifty, one at a time', async () => {
  const { batches } = server()
  const slow = later<FakeAnswer>()
  answer = slow.promise
  // The tenth event starts an upload of ten while 120 wait behind it. Once that ends, a 5 s timer
  // precedes each further batch, so 15 s carry 50, 50 and 20.
  track(130)
  await vi.advanceTimersByTimeAsync(0)
  answer = success({})
  slow.resolve(success({}))
  await vi.advanceTimersByTimeAsync(15_000)
  expect(batches()).toEqual([10, 50, 50, 20])
})

test.each([
  { name: 'in trouble', refused: refusal(503, 'SERVICE_UNAVAILABLE'), heldMs: Number.POSITIVE_INFINITY },
  {
    name: 'that asks for 30 s',
    refused: refusal(429, 'X', { headers: { 'retry-after': '30' } }),
    heldMs: 30_000,
  },
  { name: 'that asks to slow down', refused: refusal(429, 'X'), heldMs: 5000 },
])('a server $name gets the same events later, in their order', async ({ refused, heldMs }) => {
  const { batches, bookIds } = server()
  answer = refused
  track(2, 'first')
  await flushClientEvents()
  answer = success({})
  // After a 503 no timer is armed, so even ten minutes bring no retry until another event comes.
  // After a 429 the retry must not come a millisecond early.
  await vi.advanceTimersByTimeAsync(Math.min(heldMs, 600_000) - 1)
  expect(batches()).toEqual([2])
  track(1, 'second')
  await vi.advanceTimersByTimeAsync(5000)
  expect(bookIds()).toEqual(['first', 'first', 'first', 'first', 'second'])
})

test('a wait of more than a minute costs the batch, which is reported; a refusal costs it without a word', async () => {
  const { batches } = server()
  answer = refusal(429, 'X', { headers: { 'retry-after': '120' } })
  track(2)
  await flushClientEvents()
  expect(errors.join()).toContain('本批放弃')
  answer = refusal(400, 'BAD_REQUEST')
  track(1)
  // The 5 s timer arms itself again until the pause is over, so the event leaves between the two
  // checks; refused with 400, it is not kept.
  await vi.advanceTimersByTimeAsync(59_999)
  expect(batches()).toEqual([2])
  await vi.advanceTimersByTimeAsync(5001)
  expect(batches()).toEqual([2, 1])
  await flushClientEvents()
  expect(batches()).toEqual([2, 1])
  expect(errors).toHaveLength(1)
})

test('a sign-out takes its events with it, those on their way included', async () => {
  const { bookIds, sessionIds } = server()
  const slow = later<FakeAnswer>()
  answer = slow.promise
  track(1, 'old')
  const upload = flushClientEvents()
  track(1, 'old-waiting')
  // Empties the buffer of 'old-waiting' and moves the generation on, so the 503 that follows can't
  // put 'old' back.
  resetClientEvents()
  slow.resolve(refusal(503))
  await upload
  answer = success({})
  track(1, 'new')
  await vi.advanceTimersByTimeAsync(5000)
  expect(bookIds()).toEqual(['old', 'new'])
  expect(sessionIds().size).toBe(2)
})

test('events whose receipt cannot be read are not sent again', async () => {
  const { bookIds } = server()
  // An unreadable receipt is replaced by one without rejections, so the batch counts as delivered.
  answer = success({ accepted_count: 'all' })
  track(1, 'first')
  await flushClientEvents()
  track(1, 'second')
  await flushClientEvents()
  expect(bookIds()).toEqual(['first', 'second'])
})

test('the oldest events give way when too many wait', async () => {
  const { bookIds } = server()
  answer = refusal(503)
  track(10, 'old')
  await vi.advanceTimersByTimeAsync(0)
  const stuck = later<FakeAnswer>()
  answer = stuck.promise
  // The first new event is the eleventh waiting and sets off an upload of 11. When that is
  // refused, 11 + 199 = 210 events exceed the limit of 200, and the ten old ones go.
  track(200, 'new')
  await vi.advanceTimersByTimeAsync(0)
  answer = success({})
  stuck.resolve(refusal(503))
  await vi.advanceTimersByTimeAsync(0)
  await flushClientEvents()
  expect(bookIds().slice(-50)).toEqual(Array(50).fill('new'))
})

test('hiding the window sends what waits', async () => {
  const page = Object.assign(new EventTarget(), { visibilityState: 'visible' })
  vi.stubGlobal('document', page)
  const send = vi.fn(async () => ({ rejected: [] }))
  // The listener is attached when the first valid event is tracked, so `document` has to be
  // stubbed before.
  createClientEvents({ send, isSessionOpen: () => true }).trackClientEvent('session_active', {})
  page.visibilityState = 'hidden'
  page.dispatchEvent(new Event('visibilitychange'))
  expect(send).toHaveBeenCalledOnce()
})

test('an event that breaks the contract is reported and not sent', async () => {
  const { batches } = server()
  trackClientEvent('day_started', { book_id: 'b', day_index: 1.5, mode: 'planned' })
  await flushClientEvents()
  expect(batches()).toEqual([])
  expect(errors.join()).toContain('埋点事件不符合契约: day_started props.day_index')
})
