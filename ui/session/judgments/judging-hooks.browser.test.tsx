/*
 * Runs the submission hook and the response timer hook inside a React tree, with the server and
 * the clock under the test's control. The submission tests put a fake host in place of the global
 * desktop object, so a judgment passes through the page's shared outbox before it is counted in
 * host.sent. Calling the same draw again redraws one hook with new options, which is how the tests
 * change the word, a setting or the receipt identity. Tests that advance time switch to fake
 * timers before they draw.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, hostFailure, later, success } from '@/ui/core/api/host.fixture'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { testAnswer, testId, testItem } from '@/ui/core/outbox/outbox.fixture'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { publishReplayReceipt, type ReceiptScope } from '@/ui/core/outbox/replay-receipts'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import { signInForEachTest } from './signed-in-learner.fixture'
import { useJudgmentSubmission } from './use-judgment-submission'
import { useWordResponseTimer } from './use-response-timer'

signInForEachTest()
// The marks gather in one global array, so without a fresh one the comparison of the whole array
// below would also see marks of earlier tests.
beforeEach(() => {
  window.__QV_PERF = []
})

/** As React draws in development. */
function drawing<Options, Value>(useValue: (options: Options) => Value) {
  // One client for each drawing keeps cached queries from passing between tests, while redraws
  // share it.
  const client = new QueryClient()
  return holdHook(useValue, (content) => (
    <StrictMode>
      <QueryClientProvider client={client}>{content}</QueryClientProvider>
    </StrictMode>
  )).draw
}

test('a judgment goes through the page’s outbox to the server, with what the screen shows now', async () => {
  const host = fakeHost(() => success({ ...testAnswer(), time_spent_seconds: 9 }))
  vi.stubGlobal('desktop', host)
  const heard: unknown[] = []
  const draw = drawing(useJudgmentSubmission)
  const first = draw({ mode: 'rage', side: 'study' })
  const last = draw({
    mode: 'rage',
    side: 'study',
    autoAddVocabulary: true,
    onSessionTime: (answer) => heard.push(answer.time_spent_seconds),
  })
  // The handle stays the same object across redraws, so a screen may hold on to it. Submitting
  // through the first one must still use the options of the last draw, here the notebook setting
  // and the clock callback.
  expect(last).toBe(first)

  const judgment = { wordId: testId(1), judgment: 'unknown', judgmentOrder: 0, round: 'R1' } as const
  await first.submit(judgment, { resilience: 'offline-queue' })
  expect(host.sent.map(({ endpoint }) => endpoint)).toEqual(['/api/v1/user/learning/judge'])
  expect(host.sent[0]?.body).toContain('"auto_add_vocabulary":true')
  expect(heard).toEqual([9])
  expect(window.__QV_PERF).toMatchObject([
    { type: 'judgment', payload: { recognized: false, round: 'R1', mode: 'rage', offlineQueued: false } },
  ])
  // submit resolves before the outbox has noted the answer, so the queue is only worth reading
  // once the outbox is idle.
  await offlineOutbox.whenIdle()
  expect(useOfflineProgressStore.getState().offlineQueue).toEqual([])
})

test('a judgment without an answer is left to the outbox after 15 seconds, however often it was sent in them', async () => {
  // Only the timeouts are faked; Date and the other timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const host = fakeHost((_, nth) => {
    // The first attempt fails at once and the second is left hanging, so only the time limit can
    // end the submission.
    if (nth === 0) throw hostFailure('SERVER_UNREACHABLE')
    return later<FakeAnswer>().promise
  })
  vi.stubGlobal('desktop', host)
  const { submit } = drawing(useJudgmentSubmission)({ mode: 'rage', side: 'study' })
  const judgment = { eventId: testId(1), wordId: testId(2), judgment: 'fuzzy', judgmentOrder: 0 } as const
  const landed = vi.fn()
  const sending = submit(judgment, { resilience: 'offline-queue' }).then(landed)
  await vi.waitFor(() => expect(host.sent).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(14_900)
  // The limit spans both attempts: at 14,900 ms the second is still open, and 100 ms later the
  // judgment is offline. A limit that began anew with the retry would end later than that.
  expect([host.sent.length, landed.mock.calls.length]).toEqual([2, 0])
  await vi.advanceTimersByTimeAsync(100)
  await sending
  expect(landed.mock.calls).toMatchObject([[{ status: 'offline' }]])
  expect(useOfflineProgressStore.getState().offlineQueue).toMatchObject([{ event_id: testId(1) }])
  // Two more minutes bring no third attempt.
  await vi.advanceTimersByTimeAsync(120_000)
  expect(host.sent).toHaveLength(2)
})

test('a judgment that arrives later feeds the clock only of its own account, attempt and visit', () => {
  const onSessionTime = vi.fn()
  const draw = drawing(useJudgmentSubmission)
  const [attempt_id, visit_id] = [testId(900), testId(901)]
  const replay = (identity: ReceiptScope | null) => {
    // Cleared before each draw, so the returned count belongs to this one receipt.
    onSessionTime.mockClear()
    draw({ mode: 'planned', side: 'study', onSessionTime, receiptIdentity: () => identity })
    publishReplayReceipt({
      kind: 'accepted',
      item: testItem(1, { attempt_id, visit_id }),
      response: testAnswer(),
    })
    return onSessionTime.mock.calls.length
  }
  // Matches the receipt in all three parts. The cases below change one part at a time, and the
  // last has no identity at all.
  const identity = { userId: '42', attemptId: attempt_id, visitId: visit_id }
  expect([
    replay(identity),
    replay({ ...identity, userId: '43' }),
    replay({ ...identity, attemptId: testId(902) }),
    replay({ ...identity, visitId: testId(902) }),
    replay(null),
  ]).toEqual([1, 0, 0, 0, 0])
})

test('each word is timed from when it is shown, until the learner looks elsewhere or judges it again', async () => {
  vi.useFakeTimers()
  // Keeps the result from depending on whether the test window happens to have focus.
  vi.spyOn(document, 'hasFocus').mockReturnValue(true)
  const draw = drawing(useWordResponseTimer)
  const { getJudgmentMeta, markRevisionJudgment } = draw({ currentWordId: 'a', judged: false })
  const metaAfter = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds)
    return getJudgmentMeta()
  }
  expect(metaAfter(700)).toEqual({ response_time_ms: 700, response_time_status: 'measured' })
  draw({ currentWordId: 'a', judged: true })
  // Being judged doesn't stop the clock: 700 + 100 ms since the word was shown.
  expect(metaAfter(100)).toMatchObject({ response_time_ms: 800 })

  draw({ currentWordId: 'b', judged: false })
  window.dispatchEvent(new Event('blur'))
  // The time runs on after the blur, and only the status tells that it can't be relied on.
  expect(metaAfter(300)).toEqual({ response_time_ms: 300, response_time_status: 'suspended' })

  draw({ currentWordId: 'c', judged: false })
  const settings = document.createElement('div')
  settings.role = 'dialog'
  document.body.append(settings)
  // The page hears of it at the end of its turn.
  await Promise.resolve()
  // The dialog is gone before the time is read, which shows that a suspension lasts for the rest
  // of the word.
  settings.remove()
  expect(metaAfter(200)).toEqual({ response_time_ms: 200, response_time_status: 'suspended' })
  markRevisionJudgment()
  expect(metaAfter(1)).toEqual({ response_time_status: 'unmeasured' })
  // Going back to a word that is already judged gives no time either, although the same word was
  // measured earlier.
  draw({ currentWordId: 'a', judged: true })
  expect(metaAfter(1)).toEqual({ response_time_status: 'unmeasured' })
})

test('the next session times its first word anew, also when it is the one that the last session stopped at', () => {
  vi.useFakeTimers()
  const draw = drawing(useWordResponseTimer)
  // Covers a last session that ended on a judged word and one that ended on an open word.
  for (const judged of [true, false]) {
    draw({ currentWordId: 'a', judged })
    // A null word marks the gap between sessions. Without a reset there, the minute that follows
    // would count and the result would be 60,400 ms or more instead of 400.
    draw({ currentWordId: null, judged: false })
    vi.advanceTimersByTime(60_000)
    const { getJudgmentMeta } = draw({ currentWordId: 'a', judged: false })
    vi.advanceTimersByTime(400)
    expect(getJudgmentMeta()).toMatchObject({ response_time_ms: 400 })
  }
})
