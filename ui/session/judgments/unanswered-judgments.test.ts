/*
 * Checks which judgments end up in the outbox, and in what order they are sent, when tries fail,
 * the learner leaves or signs out. Each test scripts the outcome of successive tries through
 * openScreen, acts on the screen, and then reads with kept() what the outbox still holds. The ids
 * in `sent` show the tries themselves, repeated ones included.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { later } from '@/ui/core/api/host.fixture'
import { startOutbox, testAnswer, testId, testRequest } from '@/ui/core/outbox/outbox.fixture'
import type { SubmissionResult } from './judgment-input'
import { createUnansweredJudgments } from './unanswered-judgments'

const SESSION = 'vocabulary:1'
const request = testRequest(1, { session_id: SESSION })
const lost = createClientFailure('offline')
type Answer = SubmissionResult | Error
const answered: SubmissionResult = { status: 'submitted', request, response: testAnswer() }

/** A screen of account 42 on an outbox of its own. `answers` is what comes of each try. */
function openScreen(...answers: readonly (Answer | Promise<Answer>)[]) {
  const page = startOutbox()
  const coming = [...answers]
  const sent: string[] = []
  const unanswered = createUnansweredJudgments({
    outbox: page.outbox,
    userId: '42',
    async submitRequest({ event_id }) {
      sent.push(event_id)
      // Awaiting the scripted entry lets a test pass a promise that is still open, which keeps the
      // request on its way until the test resolves it. Once the script has run out, a try counts
      // as submitted.
      const answer = await coming.shift()
      if (answer instanceof Error) throw answer
      return answer ?? answered
    },
  })
  // The outbox is written without the screen waiting for it, so this lets it come to rest before
  // account 42 is loaded and looked at.
  async function kept() {
    await page.outbox.whenIdle()
    await page.outbox.load('42')
    return page.waiting()
  }
  return { page, unanswered, kept, sent }
}

afterEach(() => vi.restoreAllMocks())

test('nobody but the learner sends a failed judgment again as long as the session goes on', async () => {
  const { unanswered, kept } = openScreen(lost)
  await expect(unanswered.send(request)).rejects.toBe(lost)
  expect(await kept()).toEqual([])
  // No scripted answer is left, so this try succeeds. That takes the request out of the unanswered
  // ones, and leave() has nothing to hand over.
  await unanswered.send(request)
  expect(unanswered.leave(SESSION)).toEqual([])
  expect(await kept()).toEqual([])
})

// Change 2 is lost at first, so sending 3 tries 2 again. If 2 arrives or is refused for good, 3
// follows and the tries are 1, 2, 2, 3. If 2 is lost again, 3 is never tried and both stay
// unanswered.
test.each([
  ['arrives now', answered, []],
  ['is refused now', new APIError('', 'X', 422), []],
  ['is lost again', lost, [testId(2), testId(3), testId(4)]],
])('a lost change of mind goes before the next one, and %s', async (_, outcome, waiting) => {
  const { unanswered, kept, sent } = openScreen(answered, lost, outcome)
  const change = (nth: number) => testRequest(nth, { session_id: SESSION, corrected_event_id: testId(1) })
  await unanswered.send(request)
  for (const nth of [2, 3]) await unanswered.send(change(nth)).catch(() => null)
  expect(sent).toEqual([1, 2, 2, ...(waiting.length ? [] : [3])].map(testId))
  unanswered.leave(SESSION)
  // Where 2 and 3 have gone to the outbox, 4 must queue behind them although a try would succeed
  // now; sent directly, it would be overtaken by the older changes.
  await unanswered.send(change(4))
  expect(await kept()).toEqual(waiting)
})

test('the outbox has what a learner leaves behind, also one who signs out first', async () => {
  const { page, unanswered, kept } = openScreen(lost)
  await expect(unanswered.send(request)).rejects.toBe(lost)
  // The screen holds on to the user id it was made with, so the judgment is kept for account 42
  // even with nobody signed in. Signing in again below is only for reading it.
  page.session.accountId = null
  expect(unanswered.leave(SESSION)).toEqual([request])
  await page.outbox.whenIdle()
  page.session.accountId = '42'
  expect(await kept()).toEqual([testId(1)])
})

test.each([
  ['is lost', lost, [testId(1), testId(2)]],
  ['arrives', answered, []],
  ['is refused', new APIError('', 'X', 422), []],
])('what is on its way when the learner leaves and %s', async (_, outcome, waiting) => {
  const answer = later<Answer>()
  const { unanswered, kept } = openScreen(answer.promise)
  const sending = unanswered.send(request).catch(() => null)
  // Nothing has failed yet, so leave() finds nothing to hand over and only remembers the session.
  // When the try fails afterwards, send() sees that the session was left and queues the request
  // itself.
  unanswered.leave(SESSION)
  answer.resolve(outcome)
  const result = await sending
  // Without the judgment that it corrects, the server could make nothing of it.
  if (result?.status === 'offline') {
    // Goes straight to the outbox without a try, and has to come out behind the judgment it
    // corrects: 1, then 2.
    const correction = testRequest(2, { session_id: SESSION, corrected_event_id: testId(1) })
    await unanswered.send(correction, { forceOffline: true })
  }
  expect(await kept()).toEqual(waiting)
})
