import { afterEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { later } from '@/ui/core/api/fake-host'
import { startOutbox, testAnswer, testId, testRequest } from '@/ui/core/outbox/outbox-fixtures'
import type { SubmissionResult } from './judgment-input'
import { createUnansweredJudgments } from './unanswered-judgments'

const request = testRequest(1)
const lost = createClientFailure('offline')
const answered: SubmissionResult = { status: 'submitted', request, response: testAnswer() }

/** A screen of account 42 on an outbox of its own. `answers` is what comes of each try. */
function openScreen(...answers: readonly (Error | Promise<SubmissionResult | Error>)[]) {
  const page = startOutbox()
  const coming = [...answers]
  const unanswered = createUnansweredJudgments({
    outbox: page.outbox,
    userId: '42',
    async submitRequest() {
      const answer = await coming.shift()
      if (answer instanceof Error) throw answer
      return answer ?? answered
    },
  })
  async function kept() {
    await page.outbox.whenIdle()
    await page.outbox.load('42')
    return { stored: page.storage.stored().items.map((item) => item.event_id), waiting: page.waiting() }
  }
  return { page, unanswered, kept }
}

afterEach(() => vi.restoreAllMocks())

test('a judgment without an answer is stored, and nobody but the learner sends it as long as the screen is there', async () => {
  const { unanswered, kept } = openScreen(lost)
  await expect(unanswered.send(request)).rejects.toBe(lost)
  expect(await kept()).toEqual({ stored: [testId(1)], waiting: [] })
  await unanswered.send(request)
  expect(await kept()).toEqual({ stored: [], waiting: [] })
})

test('the outbox has what a learner leaves behind, also one who signs out first', async () => {
  const { page, unanswered, kept } = openScreen(lost)
  await expect(unanswered.send(request)).rejects.toBe(lost)
  page.session.accountId = null
  unanswered.screenGoes()
  await page.outbox.whenIdle()
  page.session.accountId = '42'
  expect(await kept()).toEqual({ stored: [testId(1)], waiting: [testId(1)] })
})

test.each([
  ['is lost', lost, [testId(1)]],
  ['arrives', answered, []],
  ['is refused', new APIError('', 'X', 422), []],
])('what is on its way when the learner leaves and %s', async (_, outcome, waiting) => {
  const answer = later<SubmissionResult | Error>()
  const { unanswered, kept } = openScreen(answer.promise)
  const sending = unanswered.send(request).catch(() => null)
  unanswered.leave()
  expect(await kept()).toEqual({ stored: [testId(1)], waiting: [] })
  answer.resolve(outcome)
  await sending
  expect(await kept()).toEqual({ stored: waiting, waiting })
})
