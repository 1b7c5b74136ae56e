/*
 * Checks what becomes of a judgment between the screen, the outbox and the server, and what the
 * learner hears of it. Each test opens a screen with its own outbox and storage, submits
 * judgments, and then compares four traces: the requests sent, the items stored or waiting, the
 * follow-ups for clock, figures and notebook, and the toasts. The answer function decides how the
 * server behaves, and page.session.accountId decides who is signed in. Since an online answer is
 * noted in the outbox after submit has resolved, tests wait for whenIdle before they expect
 * storage to be empty.
 */
import { toast } from 'sonner'
import { afterEach, describe, expect, test } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { startOutbox, testAnswer, testId } from '@/ui/core/outbox/outbox.fixture'
import type { JudgmentInput } from './judgment-input'
import { isSubmissionAccepted, judgmentSubmissionOf } from './judgment-outcomes'
import { createJudgmentSubmission } from './judgment-submission'

const QUEUED = { resilience: 'offline-queue' } as const
/**
 * The exact texts the learner sees: this one says that the judgment is cached offline, the next
 * that a word left the notebook and can be restored there once online.
 */
const KEPT = '已离线缓存'
const REMOVED = '已从生词本移除，联网后可在生词本恢复'

// The toasts live in one store for the whole module, so one left over would be counted in the next
// test.
afterEach(() => {
  toast.dismiss()
})

/**
 * A toast without a title comes out as false or undefined instead of being dropped, so an
 * unexpected one still breaks a comparison.
 */
const toasts = () => toast.getToasts().map((shown) => 'title' in shown && shown.title)

/** A session screen on an outbox of its own. `answer` is what the server does with a judgment. */
function openScreen(answer: (request: JudgmentRequest) => Promise<JudgeResponse> = async () => testAnswer()) {
  const page = startOutbox()
  const followUps: string[] = []
  // The dependencies read isOffline and answer from this object at each call. A test that changes
  // them midway must keep the whole screen, since destructuring would only give it copies of the
  // values.
  const screen = { isOffline: false, answer, followUps, sent: [] as JudgmentRequest[] }
  const submission = createJudgmentSubmission({
    outbox: page.outbox,
    // Read anew at each call, so a change of account takes effect in the middle of a submission.
    captureSession: () => page.session.permit,
    isKnownOffline: () => screen.isOffline,
    send(request) {
      screen.sent.push(request)
      return screen.answer(request)
    },
    session: () => ({ mode: 'rage', side: 'study', autoAddVocabulary: true }),
    // Account 43 plays the other learner. A null account passes this check and is stopped later,
    // when the outbox has no credential for it.
    isOwnSession: () => page.session.accountId !== '43',
    onSessionTime: ({ time_spent_seconds }) => followUps.push(`clock ${time_spent_seconds}`),
    refreshFigures: () => followUps.push('figures'),
    noticeNotebook: ({ autoAdded, wordLabel }) => followUps.push(`notebook ${autoAdded} ${wordLabel}`),
  })
  return Object.assign(screen, { page, submission })
}

/**
 * The number ties the ids together: event 1 judges word 1001 at place 1. Two judgments with the
 * same number are therefore about the same word.
 */
function judgmentOf(event: number, fields: Partial<JudgmentInput> = {}): JudgmentInput {
  return {
    eventId: testId(event),
    wordId: testId(1000 + event),
    wordLabel: 'harbour',
    judgment: 'recognized',
    sessionId: 'rage:1',
    judgmentOrder: event,
    ...fields,
  }
}

const fail = (error: unknown) => () => Promise.reject(error)
/**
 * One shared object, so that a test can check that the caller gets this very error and not a copy
 * or a wrapper.
 */
const offline = createClientFailure('offline')

test('a judgment is stored before it leaves, and its answer reaches the clock, the figures and the notebook', async () => {
  const { page, submission, followUps, ...screen } = openScreen(async ({ event_id }) => {
    // Runs at the moment of sending, which proves that the item was in storage before the request
    // left.
    expect(page.storage.stored().items).toMatchObject([{ event_id }])
    return { ...testAnswer(), time_spent_seconds: 12, auto_added_to_vocabulary: true }
  })
  const result = await submission.submit(judgmentOf(1), QUEUED)
  expect(result).toMatchObject({ status: 'submitted', response: { success: true } })
  expect(screen.sent).toMatchObject([{ mode: 'rage', side: 'study', auto_add_vocabulary: true }])
  expect(followUps).toEqual(['clock 12', 'figures', 'notebook true harbour'])
  await page.outbox.whenIdle()
  expect(page.storage.stored().items).toEqual([])
})

test('the result holds the request as it was sent, at the position that the outbox knows', async () => {
  const { submission, sent } = openScreen(async () => testAnswer({ id: testId(900), position: 5 }))
  const attempt = { id: testId(900), position: 4 }
  await submission.submit(judgmentOf(1, { attempt }), QUEUED)
  const result = await submission.submit(judgmentOf(2, { attempt }), QUEUED)
  // Both inputs say position 4. The first answer reports 5, the outbox remembers it, and the
  // second request leaves with 5 instead of its own 4.
  expect(sent.map((request) => request.expected_position)).toEqual([4, 5])
  // The same object as the one sent, not the request as it was first built from the input.
  expect(result.request).toBe(sent[1])
})

describe('a failure to send', () => {
  // The last column is the toast. The ended session has none, since by then somebody else may be
  // looking at the screen.
  test.each([
    ['without a connection', offline, KEPT],
    ['of the server', new APIError('', 'X', 503), KEPT],
    ['for a sign-in that ran out', new APIError('', 'X', 401), KEPT],
    ['because the sign-in session ended', createClientFailure('session-boundary'), undefined],
  ])('%s keeps the judgment for later', async (_, error, notice) => {
    const { page, submission, followUps } = openScreen(fail(error))
    const result = await submission.submit(judgmentOf(1), QUEUED)
    expect([result.status, isSubmissionAccepted(result)]).toEqual(['offline', true])
    expect(page.waiting()).toEqual([testId(1)])
    // Without an answer there is no time for the clock and no notebook fact, but the figures
    // change because a waiting judgment counts as done.
    expect(followUps).toEqual(['figures'])
    expect(toasts()).toEqual(notice === undefined ? [] : [notice])
  })

  test.each([
    ['refused', new APIError('', 'X', 400)],
    ['stopped on this computer', createClientFailure('clock-skew')],
  ])('that is final, %s, goes to the caller and leaves nothing waiting', async (_, error) => {
    const { page, submission, followUps } = openScreen(fail(error))
    await expect(submission.submit(judgmentOf(1), QUEUED)).rejects.toBe(error)
    // The refusal reaches the caller before the outbox has dropped the item.
    await page.outbox.whenIdle()
    expect([page.waiting(), page.storage.stored().items, followUps, toasts()]).toEqual([[], [], [], []])
  })

  test('promises nothing when the judgment could not be stored', async () => {
    const { page, submission } = openScreen(fail(offline))
    // The judgment is then held in memory only. It still waits to be sent, but would be lost with
    // the window, so the learner must not be told that it is kept.
    page.storage.failing.add('write')
    expect(await submission.submit(judgmentOf(1), QUEUED)).toMatchObject({ status: 'offline' })
    expect([page.waiting(), page.view().unpersisted, toasts()]).toEqual([[testId(1)], true, []])
  })

  test('is the caller’s alone where nothing is to be kept', async () => {
    const { page, submission } = openScreen(fail(offline))
    await expect(submission.submit(judgmentOf(1), { resilience: 'throw' })).rejects.toBe(offline)
    // This mode goes around the outbox altogether, so storage isn't even touched.
    expect(page.storage.texts.size).toBe(0)
  })
})

// A conflict has the status submitted and leaves the outbox, yet ends before the clock, the
// figures and the notebook are told.
test('a conflicting answer is an answer, but changes nothing', async () => {
  const { page, submission, followUps } = openScreen(async () => ({ ...testAnswer(), conflict: true }))
  const result = await submission.submit(judgmentOf(1), QUEUED)
  expect([result.status, isSubmissionAccepted(result)]).toEqual(['submitted', false])
  await page.outbox.whenIdle()
  expect([page.storage.stored().items, followUps]).toEqual([[], []])
})

test('offline, each session says once that its judgments are kept', async () => {
  const screen = openScreen()
  screen.isOffline = true
  // The index serves as event number: events 0 and 1 belong to the first session, 2 and 3 to the
  // second, which makes four waiting judgments but two toasts.
  for (const [event, sessionId] of ['rage:1', 'rage:1', 'rage:2', 'rage:2'].entries()) {
    await screen.submission.submit(judgmentOf(event, { sessionId }), QUEUED)
  }
  expect(toasts()).toEqual([KEPT, KEPT])
  expect(screen.page.waiting()).toHaveLength(4)
  expect(screen.sent).toEqual([])
})

test('the second judgment of a pair waits behind the first, also when the connection is back', async () => {
  const screen = openScreen(fail(offline))
  await screen.submission.submit(judgmentOf(1), QUEUED)
  screen.answer = async () => testAnswer()
  const second = judgmentOf(2, { isCorrection: true, correctedEventId: testId(1) })
  // The server would answer by now. Sending the correction straight away would let it overtake the
  // judgment that it corrects, so the flag puts it in the queue.
  await screen.submission.submit(second, { ...QUEUED, forceOffline: true })
  expect(screen.page.waiting()).toEqual([testId(1), testId(2)])
  // The one request is the failed attempt of the first judgment.
  expect(screen.sent).toHaveLength(1)
})

describe('the account', () => {
  test('must be known before anything is stored or sent', async () => {
    const { page, submission, sent } = openScreen()
    page.session.accountId = null
    // The missing credential is reported as a storage failure, before the outbox is asked to take
    // anything in.
    await expect(submission.submit(judgmentOf(1), QUEUED)).rejects.toMatchObject({
      code: 'LOCAL_STORAGE_FAILED',
    })
    expect([page.storage.texts.size, sent.length]).toEqual([0, 0])
  })

  test('leaves a screen to somebody else, whose judgments it never takes', async () => {
    const { page, submission, sent } = openScreen()
    page.session.accountId = '43'
    // Here the check of the session's owner fails first, so the code differs from the one for an
    // unknown account.
    await expect(submission.submit(judgmentOf(1), QUEUED)).rejects.toMatchObject({
      code: 'SESSION_BOUNDARY_ABORTED',
    })
    expect([page.storage.texts.size, sent.length]).toEqual([0, 0])
  })

  test.each(['before the judgment leaves', 'while it is on its way'])('changes %s', async (when) => {
    const { page, submission, sent, followUps } = openScreen(async () => {
      page.session.accountId = '43'
      throw createClientFailure('session-boundary')
    })
    const submitted = submission.submit(judgmentOf(1), QUEUED)
    // submit has run up to its first wait by now and holds the credential of account 42. The
    // change thus falls between storing and sending, and the request doesn't leave.
    if (when.startsWith('before')) page.session.accountId = '43'
    expect(await submitted).toMatchObject({ status: 'offline' })
    expect(sent).toHaveLength(when.startsWith('before') ? 0 : 1)
    // The item stays with the learner who made the judgment, whoever is signed in when the sending
    // ends.
    expect(page.storage.stored('42').items).toMatchObject([{ event_id: testId(1), userId: '42' }])
    expect(page.storage.stored('43').items).toEqual([])
    expect([followUps, toasts()]).toEqual([['figures'], []])
  })
})

test('a correction made offline tells when it takes a word out of the notebook that this session put there', async () => {
  const screen = openScreen()
  screen.isOffline = true
  // A correction has an id of its own, 51 for event 1, but the word of the judgment that it
  // corrects.
  const correct = (event: number) =>
    screen.submission.submit(
      judgmentOf(event, { eventId: testId(50 + event), isCorrection: true, correctedEventId: testId(event) }),
      QUEUED,
    )
  await screen.submission.submit(judgmentOf(1, { judgment: 'unknown' }), QUEUED)
  await screen.submission.submit(judgmentOf(2), QUEUED)
  // Word 2 was recognized at once, so this session never put it in the notebook and there is no
  // removal to tell.
  await correct(2)
  expect(toasts()).toEqual([KEPT])
  await correct(1)
  // The repeat finds the word already taken out and adds no second toast.
  await correct(1)
  expect(toasts()).toEqual([KEPT, REMOVED])
})

test.each([
  [{ status: 'idle' }, null],
  [
    { status: 'pending', eventId: 'e' },
    { id: 'e', outcome: 'pending' },
  ],
  [
    { status: 'success', accepted: true },
    { id: '7', outcome: 'accepted' },
  ],
  [
    { status: 'success', accepted: false },
    { id: '7', outcome: 'rejected' },
  ],
  [
    { status: 'error', accepted: true },
    { id: '7', outcome: 'rejected' },
  ],
] as const)('the step to the next word sees %o as %o', (sent, state) => {
  // Rows without an eventId get their id from submittedAt, hence 7 as text. The error row shows
  // that accepted counts only together with success.
  expect(judgmentSubmissionOf({ submittedAt: 7, ...sent })).toEqual(state)
})
