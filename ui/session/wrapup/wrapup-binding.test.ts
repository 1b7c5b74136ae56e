/*
 * Drives the binding without React, against a server whose replies are scripted per call. `bind`
 * shows a session, opens it and lets the opening finish, so each test starts from there and reads
 * the view as it changes. Time is faked, which lets the wait of the end screen be stepped to the
 * millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { openedRecord, refused, settled, startWrapup, status, unreachable } from './wrapup.fixture'
import { createWrapupBinding, type ShownSessionOptions } from './wrapup-binding'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const record = { source: { mode: 'rage', book_id: 'book' }, side: 'study' } as const

async function bind(
  replies: NonNullable<Parameters<typeof startWrapup>[0]>['replies'],
  options: Partial<ShownSessionOptions<string>> = {},
) {
  const server = await startWrapup({ replies })
  const refreshCaches = vi.fn()
  const binding = createWrapupBinding<string>({
    createSessionWrapup: server.createSessionWrapup,
    refreshCaches,
  })
  // Handed back to the tests, which show it again with a few fields changed, as a redrawn screen
  // would.
  const shown: ShownSessionOptions<string> = {
    sessionKey: 'a',
    record,
    prepare: (end) => () => server.settle(end),
    leave: vi.fn(),
    ...options,
  }
  // Has to come before `open`, which acts on the session shown last.
  binding.show(shown)
  binding.open()
  await settled()
  // `view` is a function because each change replaces the object; a stored one would stay as it
  // was.
  return { ...server, binding, shown, refreshCaches, view: () => binding.viewOf('a') }
}
const marks = { analysis: 1, mnemonic: 0 }

test('a completed session is known with what its record says', async () => {
  const onReceipt = vi.fn()
  const { binding, refreshCaches, view } = await bind({}, { onReceipt })
  const outcome = { sessionKey: 'a', status: 'settled', receipt: 'receipt', marks }
  await expect(binding.complete()).resolves.toEqual(outcome)
  expect(view()?.outcome).toEqual(outcome)
  // One refresh and one receipt, although the outcome is both returned and shown.
  expect([refreshCaches.mock.calls.length, onReceipt.mock.calls]).toEqual([1, [['receipt']]])
})

test('the end screen waits 3 seconds at most, and hears of the rest later', async () => {
  // Both replies are held open, to let the settlement and the record's end arrive separately.
  const settling = later<void>()
  const ending = later<void>()
  const { binding, view } = await bind({ settle: [settling.promise], end: [ending.promise] })
  const complete = binding.complete()
  await vi.advanceTimersByTimeAsync(2_999)
  expect(view()?.outcome).toBeNull()
  // 2,999 + 1 reaches the limit of 3,000 ms, and only then is there an outcome.
  await vi.advanceTimersByTimeAsync(1)
  await expect(complete).resolves.toMatchObject({ status: 'pending', receipt: null, marks: null })
  settling.resolve()
  await settled()
  // The settlement replaces `pending` by itself; the marks stay null until the record's end is
  // patched in.
  expect(view()?.outcome).toMatchObject({ status: 'settled', receipt: 'receipt', marks: null })
  ending.resolve()
  await settled()
  expect(view()?.outcome).toMatchObject({ status: 'settled', marks })
})

test('an end that waits for the network turns into what the server says then', async () => {
  // The first reply puts the end in the queue, so `complete` gives `pending` with no time
  // advanced. The second answers the attempt after reconnecting, and its refusal turns the view to
  // `failed`.
  const { binding, view, reconnect } = await bind({ settle: [unreachable(), refused()] })
  await expect(binding.complete()).resolves.toMatchObject({ status: 'pending' })
  await reconnect()
  expect(view()?.outcome).toMatchObject({ status: 'failed', receipt: null })
})

test('an opening that stalls can be tried again', async () => {
  const { calls, view } = await bind({ start: [status(429)] })
  expect(view()?.openingFailure?.error).toMatchObject({ statusCode: 429 })
  view()?.openingFailure?.retry()
  await settled()
  // The second `start` comes from `retry` alone; the scripted 429 is used up, so it opens the
  // record.
  expect(calls).toEqual(['start', 'start'])
  expect(view()).toMatchObject({ openingFailure: null, opening: openedRecord })
})

test('a session that gets its record late opens it then, and only once', async () => {
  const { binding, calls, shown } = await bind({ start: [status(503)] }, { record: null })
  // Without a record this repeats the first opening and does nothing. Of the two calls after
  // `show`, the first asks for the record and the second finds that done.
  binding.open()
  binding.show({ ...shown, record })
  binding.open()
  binding.open()
  await settled()
  expect(calls).toEqual(['start'])
})

test('what was not opened is left without a call, and can not be completed', async () => {
  const { binding, calls, shown } = await bind({})
  // `b` is shown but never opened: `exit` goes straight to the screen's `leave`, and the single
  // `start` is that of `a`.
  binding.show({ ...shown, sessionKey: 'b' })
  binding.exit()
  await expect(binding.complete()).resolves.toMatchObject({ sessionKey: 'b', status: 'failed' })
  expect(shown.leave).toHaveBeenCalledOnce()
  expect(calls).toEqual(['start'])
})
