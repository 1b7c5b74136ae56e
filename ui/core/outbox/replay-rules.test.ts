/*
 * Checks the rules by which waiting judgments are sent again: what a failure means, who goes
 * first, what the request holds and whom the answer concerns. Nothing is sent here; each rule is
 * called directly with items from the fixture, whose events are numbered through testId so that an
 * expected order can be written as plain numbers. The cases follow a judgment's way through a
 * replay, from verdict and order to the request, a refused pass and the receipt.
 */
import { expect, test } from 'vitest'
import { APIError, InvalidResponseError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { testId, testItem } from './outbox.fixture'
import type { OutboxItem } from './outbox-item'
import { classifyPassConflict } from './pass-conflict'
import { canAnyStillGo, eligibleOutboxItems } from './replay-order'
import { matchesReceiptScope } from './replay-receipts'
import { buildReplayRequest } from './replay-request'
import { classifyReplayFailure } from './replay-verdict'

/**
 * Without a code the status number doubles as the code, so refused(500) says nothing beyond its
 * status.
 */
const refused = (statusCode: number, code: string | number = statusCode) => new APIError('', code, statusCode)

// A code can outweigh its status. Both 401 cases share a status that normally passes, but a
// refused signature is caught by its code before the statuses are looked at, so it gives the
// judgment up while an expired session keeps it.
test.each([
  ['an answer cut off', createClientFailure('unreachable', { invalidResponse: true }), 'replay'],
  ['no network', createClientFailure('offline'), 'replay'],
  ['an answer that nobody waits for any more', new DOMException('', 'AbortError'), 'replay'],
  ['a changed session', createClientFailure('session-boundary'), 'discard'],
  ['a wrong clock', createClientFailure('clock-skew'), 'fail'],
  ['a server in trouble', refused(500), 'replay'],
  ['too many requests', refused(429), 'replay'],
  ['a session that could not be renewed', refused(401, 'SESSION_EXPIRED'), 'replay'],
  ['an application too old', refused(426, 'APP_VERSION_UNSUPPORTED'), 'replay'],
  ['a signature refused', refused(401, 'REQUEST_SIGNATURE_INVALID'), 'fail'],
  ['a quota', refused(403, 'CONTENT_NEW_QUOTA_EXCEEDED'), 'fail'],
  ['a judgment refused', refused(422), 'fail'],
  ['a mistake of this page', new Error('离线队列缺少day_id'), 'fail'],
])('%s means %s: %s', (_, error, verdict) => {
  expect(classifyReplayFailure(error, testId(1))).toBe(verdict)
})

// An unreadable answer may mean that the judgment did arrive. Sending it again is harmless only
// when the server can recognise it by its event id, so the same error gives "fail" without an id
// and "replay" with one.
test('what has no event id is sent again after an answer cut off, not after one in another form', () => {
  const cutOff = createClientFailure('unreachable', { invalidResponse: true })
  const inAnotherForm = new InvalidResponseError('', 'UNKNOWN_ERROR')
  expect([cutOff, inAnotherForm].map((error) => classifyReplayFailure(error))).toEqual(['replay', 'fail'])
  expect(classifyReplayFailure(inAnotherForm, testId(1))).toBe('replay')
})

/**
 * Instants that differ only in their seconds, all in UTC, so the order does not depend on the time
 * zone of the machine.
 */
const at = (second: number) => new Date(Date.UTC(2026, 0, 1, 0, 0, second)).toISOString()
/**
 * Linked to its judgment by corrected_event_id alone; the extra fields come last, so a case can
 * override whatever was set before them.
 */
const correction = (event: number, of: number, fields: Partial<OutboxItem> = {}) =>
  testItem(event, { corrected_event_id: testId(of), ...fields })

/** The event is also its place. */
const ofAttempt = (event: number, second: number, fields: Partial<OutboxItem> = {}) =>
  testItem(event, { attempt_id: 'a', timestamp: at(second), ...fields })

// Each case gives the items as stored and the event numbers that may go, in order. In the case of
// places with the clock set back, place 2 was judged at second 9, yet it precedes places 3 and 4
// from seconds 2 and 3. Correction 9 comes straight after its judgment 3, and items 5 and 1, which
// belong to no attempt, follow by their own times. The last two cases differ in reach: a judgment
// that must wait blocks the rest of its attempt, one given up blocks only its corrections.
test.each<[string, OutboxItem[], number[]]>([
  ['by time', [testItem(2), testItem(1)], [1, 2]],
  [
    'a correction after its judgment at the same moment',
    [
      correction(3, 1, { timestamp: at(1) }),
      testItem(2, { timestamp: at(1) }),
      testItem(1, { timestamp: at(1) }),
    ],
    [1, 3, 2],
  ],
  [
    'a correction after its judgment although the clock was set back',
    [testItem(1, { timestamp: at(9) }), correction(2, 1, { timestamp: at(1) })],
    [1, 2],
  ],
  [
    'each place after the one before it although the clock was set back',
    [
      ofAttempt(2, 9),
      correction(9, 3, { timestamp: at(1) }),
      testItem(1, { timestamp: at(5) }),
      ofAttempt(3, 2),
      ofAttempt(4, 3),
      testItem(5, { timestamp: at(4) }),
    ],
    [2, 3, 9, 4, 5, 1],
  ],
  [
    'a place judged anew only once the server has come as far as it had then',
    [
      ofAttempt(7, 9, { expected_position: 7 }),
      ofAttempt(2, 1, { expected_position: 7 }),
      ofAttempt(8, 2, { expected_position: 7 }),
    ],
    [7, 2, 8],
  ],
  [
    'a place judged anew after all that was said before, of which the page had no answer yet',
    [
      ofAttempt(3, 1, { expected_position: 3 }),
      ofAttempt(4, 2, { expected_position: 3 }),
      ofAttempt(1, 3, { expected_position: 3 }),
      ofAttempt(5, 4, { expected_position: 3 }),
    ],
    [3, 4, 1, 5],
  ],
  [
    'nothing of an attempt after a judgment that must wait',
    [
      testItem(1, { attempt_id: 'a', roundFailCount: 3 }),
      testItem(2, { attempt_id: 'a' }),
      testItem(3, { attempt_id: 'b' }),
      correction(4, 2),
    ],
    [3],
  ],
  [
    'only the corrections are held back by a judgment given up',
    [
      testItem(1, { attempt_id: 'a', stoppedReason: 'X' }),
      correction(2, 1),
      testItem(3, { attempt_id: 'a' }),
    ],
    [3],
  ],
])('judgments go in order: %s', (_, items, order) => {
  // The whole list is compared, so an item that must be held back fails the case if it turns up
  // anywhere.
  expect(eligibleOutboxItems(items).map((item) => item.event_id)).toEqual(order.map(testId))
})

test('what failed often can still go; what was refused cannot, nor can its corrections', () => {
  const refused = [testItem(1, { stoppedReason: 'X' }), correction(2, 1)]
  expect(canAnyStillGo(refused)).toBe(false)
  // An item with three failures is not eligible in the table above, but it still counts here: it
  // is only waiting, whereas a stoppedReason is final.
  expect(canAnyStillGo([...refused, testItem(3, { roundFailCount: 3 })])).toBe(true)
})

test('a replayed judgment says so, and an older one is sent under the same id each time', async () => {
  // Takes away the event id and moves the day to progress_id, the form of an older item. The
  // attempt id has to stay, because a position is sent only together with one.
  const { event_id: _, day_id, ...older } = testItem(1, { attempt_id: testId(9), expected_position: 2 })
  const first = await buildReplayRequest({ ...older, progress_id: day_id }, 7)
  // The position handed over, 7, wins over the 2 stored in the item.
  expect(first).toMatchObject({ delivery_channel: 'offline_replay', day_id, expected_position: 7 })
  // A different position must not change the id, or the server would take the second sending for a
  // new judgment.
  expect(await buildReplayRequest({ ...older, progress_id: day_id }, 8)).toMatchObject({
    event_id: first.event_id,
  })
  // With neither day_id nor progress_id a planned judgment has no day, and the promise rejects
  // before a request is built.
  await expect(buildReplayRequest(older)).rejects.toThrow('离线队列缺少day_id')
})

// With no open attempt, only the last task tells a finished pass from one that is gone. Another
// attempt means gone even on the last task. For the page's own attempt the result carries the
// server's position 30, not the 3 that the page believed.
test.each([
  [null, true, { kind: 'pass-finished' }],
  [null, false, { kind: 'pass-gone' }],
  ['other', true, { kind: 'pass-gone' }],
  ['mine', true, { kind: 'position-stale', attempt: { id: 'mine', position: 30 } }],
])('a refused judgment whose open attempt is %s (its last one: %s)', (attempt_id, finalTask, expected) => {
  const detail = { attempt_id, current_position: 30, queue_total: 40 }
  const error = new APIError('', 'CONFLICT', 409, { detail })
  expect(classifyPassConflict(error, { attempt: { id: 'mine', position: 3 }, finalTask })).toEqual(expected)
})

test('a receipt belongs to the screens of its own account, attempt, visit or session', () => {
  // One item carries attempt, visit and session at once, so each scope below is tried against the
  // same receipt.
  const ofDay = { item: testItem(1, { attempt_id: 'a', visit_id: testId(5), session_id: 's' }) }
  const day = { userId: '42', attemptId: 'a', visitId: testId(5) }
  expect(matchesReceiptScope(day, ofDay, 'time')).toBe(true)
  expect(matchesReceiptScope({ ...day, visitId: testId(6) }, ofDay, 'time')).toBe(false)
  // Another visit to the same attempt still sees its position move, though the study time is not
  // its own.
  expect(matchesReceiptScope({ ...day, visitId: testId(6) }, ofDay, 'position')).toBe(true)
  // The account is compared before the level, so even "global" does not cross accounts.
  expect(matchesReceiptScope({ ...day, userId: '43' }, ofDay, 'global')).toBe(false)
  expect(matchesReceiptScope({ userId: '42', sessionId: 's' }, ofDay, 'time')).toBe(true)
  // A scope without an attempt matches by session and for time only; it has no position that could
  // move.
  expect(matchesReceiptScope({ userId: '42', sessionId: 's' }, ofDay, 'position')).toBe(false)
})
