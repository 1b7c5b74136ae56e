/*
 * Drives the drift question through its states with a fake sender whose answers each test releases
 * by hand. That makes it possible to cancel, close or ask again while a decision is under way. The
 * callbacks write their names into one list, so a test sees which outcome was reported and that no
 * other was. The later tests cover the neighbouring helpers: sorting of failures, parsing of
 * server answers, and the memo between pages.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { later } from '@/ui/core/api/host.fixture'
import { sampleChangedWord } from '@/ui/session/endpoints/study.fixture'
import { rememberResumeDriftAnswer, resumeDriftAnswerKey, takeResumeDriftAnswer } from './answer-memo'
import { createDriftQuestion } from './drift-question'
import {
  classifyResumeDriftError,
  dayAttemptDriftTarget,
  parseResumeDrift,
  sessionRecordDriftTarget,
} from './resume-drift'

const item = (word_id: string) => sampleChangedWord(1, { word_id })
const drift: ResumeDrift = { target_id: 't', skip: [item('a'), item('b')], restore: [item('c')] }
const keep = { kind: 'keep' } as const
const refusal = (status: number | undefined, code = 'SOMETHING', detail: unknown = null) =>
  new APIError('', code, status, { code, detail })
/**
 * Imitates a server that rejects an unknown field; loc says at which level of the request the
 * field was found.
 */
const tooNew = (...loc: string[]) => refusal(422, 'HTTP_422', [{ loc, msg: '', type: 'unrecognized_keys' }])

interface Answer {
  readonly applied?: ResumeDriftDecision
}

let sent: { decision: ResumeDriftDecision; answer: ReturnType<typeof later<Answer | Error>> }[]
let told: string[]
let question: ReturnType<typeof createDriftQuestion<Answer>>

beforeEach(() => {
  sent = []
  told = []
  question = createDriftQuestion<Answer>(() => ({
    host: 'attempt',
    // Stays pending until the test resolves the stored answer. An Error is passed as a value and
    // thrown here, so one channel serves both success and failure.
    async send(decision) {
      const answer = later<Answer | Error>()
      sent.push({ decision, answer })
      const given = await answer.promise
      if (given instanceof Error) throw given
      return given
    },
    appliedOf: ({ applied }) => applied,
    onApplied: () => told.push('applied'),
    onKeep: () => told.push('keep'),
    onReread: () => told.push('reread'),
    onCancel: () => told.push('cancel'),
    onFail: () => told.push('fail'),
  }))
  // Opened first, as the page would do, because the lifetime check goes by it.
  question.open()
  question.ask(drift)
})

const status = () => question.store.getState().status
/**
 * Waits until the question has left 'sending', so it suits only answers that still count.
 */
async function answerLast(answer: Answer | Error) {
  sent.at(-1)?.answer.resolve(answer)
  await vi.waitFor(() => expect(status()).not.toBe('sending'))
}

/**
 * For answers that come too late. They must change nothing, so there is no status to wait for; a
 * timer runs after the pending promise callbacks instead.
 */
async function arrive(late: (typeof sent)[number] | undefined) {
  late?.answer.resolve({ applied: late.decision })
  // After everything that follows from it.
  await new Promise((resolve) => setTimeout(resolve))
}

test('an answer that did not arrive is sent again as the same decision', async () => {
  question.answer({ skip: true, restore: false })
  await answerLast(refusal(503))
  expect(status()).toBe('failed')
  // The same drift object leaves the failed state alone. Were it to ask anew, the retry below
  // would find nothing to send.
  question.ask(drift)
  question.retry()
  // The second call finds the question already sending and does nothing, hence two sends in all
  // and not three.
  question.retry()
  expect(sent).toHaveLength(2)
  const [first, second] = sent
  expect(second?.decision).toEqual(first?.decision)
  expect(first?.decision).toMatchObject({ target_id: 't', skip_word_ids: ['a', 'b'], restore_word_ids: [] })

  await answerLast({ applied: first?.decision })
  expect([status(), told]).toEqual(['idle', ['applied']])
  // The question is idle by now, so even the same drift is asked again, and its answer gets a
  // command id of its own.
  question.ask(drift)
  question.answer({ skip: true, restore: true })
  expect(sent[2]?.decision.command_id).not.toBe(first?.decision.command_id)
})

// The empty answer names no applied decision, so it can't match the one sent and leads to a
// reread. Of the two refusals with status 409, the code decides which one rereads and which one
// fails.
test.each<[string, Answer | Error, string]>([
  ['another decision was carried out', {}, 'reread'],
  ['there is another attempt', refusal(409, 'RESUME_DRIFT_TARGET_CHANGED'), 'reread'],
  ['the decision is refused', refusal(409, 'RESUME_DRIFT_COMMAND_CONFLICT'), 'fail'],
])('the question is over when %s', async (_, answer, outcome) => {
  question.answer({ skip: false, restore: true })
  await answerLast(answer)
  expect([status(), told]).toEqual(['idle', [outcome]])
})

test('nothing chosen sends nothing', () => {
  question.answer({ skip: false, restore: false })
  expect([status(), told, sent]).toEqual(['idle', ['keep'], []])
})

// First a cancelled question, then a closed one. In both the state has been replaced by the time
// the answer arrives, so 'applied' is never told.
test('an answer counts only for the question that waits for it, on a screen that is there', async () => {
  question.answer({ skip: true, restore: true })
  question.cancel()
  question.ask({ ...drift })
  await arrive(sent[0])
  expect([status(), told]).toEqual(['asking', ['cancel']])

  question.answer({ skip: true, restore: true })
  const alive = question.lifetime()
  question.close()
  expect(alive()).toBe(false)
  await arrive(sent[1])
  expect(told).toEqual(['cancel'])
  // Closing turned the sending state into a failed one, which is why a retry works after opening
  // and repeats the decision.
  question.open()
  question.retry()
  expect(sent[2]?.decision).toEqual(sent[1]?.decision)
})

// No status, 408 and 429 can be tried again, for either host. An unknown field directly in the
// body makes a record reread but an attempt fail; one level deeper, in the settings, both fail.
test.each([
  [refusal(undefined), 'retry', 'retry'],
  [refusal(408), 'retry', 'retry'],
  [refusal(429), 'retry', 'retry'],
  [refusal(404), 'fail', 'fail'],
  [tooNew('body'), 'fail', 'reread'],
  [tooNew('body', 'settings'), 'fail', 'fail'],
])('failure %#', (error, attempt, record) => {
  expect(classifyResumeDriftError(error, 'attempt')).toBe(attempt)
  expect(classifyResumeDriftError(error, 'record')).toBe(record)
})

// A resume_drift of null still shows that the server knows the field, so a target is given; when
// the key is absent, or there is no attempt, the result is null.
test('a server that knows of changes is told where marks were made, also when there are none', () => {
  const none = { target_id: 't', skip: [], restore: [] }
  expect(parseResumeDrift({ resume_drift: none })).toEqual({ supported: true, drift: null })
  // The very same object must come back, since the question compares drifts by identity.
  expect(parseResumeDrift({ resume_drift: drift }).drift).toBe(drift)
  expect(dayAttemptDriftTarget({ attempt: { id: 'a' }, resume_drift: null })).toEqual({ day_attempt_id: 'a' })
  expect(dayAttemptDriftTarget({ attempt: { id: 'a' } })).toBeNull()
  expect(dayAttemptDriftTarget({ attempt: null, resume_drift: null })).toBeNull()
  expect(sessionRecordDriftTarget({ record: { id: 'r' }, resume_drift: null })).toEqual({
    session_record_id: 'r',
  })
})

test('an answer given on the page before is taken once, within a minute', () => {
  const key = resumeDriftAnswerKey({ kind: 'planned', bookId: 'b', mode: 'study', dayNumber: 3 })
  expect(key).toBe('planned:b:study:3')
  expect(resumeDriftAnswerKey({ kind: 'record', mode: 'rage', bookId: 'b', side: 'study' })).toBe(
    'record:rage:b:study',
  )
  rememberResumeDriftAnswer(key, keep, 0)
  // Exactly at the limit the first take succeeds. The second gets null because the first removed
  // the answer.
  expect([takeResumeDriftAnswer(key, 60_000), takeResumeDriftAnswer(key, 60_000)]).toEqual([keep, null])
  rememberResumeDriftAnswer(key, keep, 0)
  expect(takeResumeDriftAnswer(key, 60_001)).toBeNull()
})
