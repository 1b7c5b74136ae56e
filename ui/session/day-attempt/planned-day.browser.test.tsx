/*
 * Runs the planned Day hooks in a real page against a fake host and checks both what the screen
 * shows and what it sends. The host reads the module's variables at each request, so a test steers
 * the server by assigning them, even while the screen is open. The `Day` component publishes its
 * latest hook results in `shown` and its callbacks, in order, in `told`, while `bodies` and
 * `started` read the requests back from the host. Setup renews all of this before each test;
 * teardown takes the screen away first and lets its last requests finish.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, StrictMode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { DayPreview, DaySession } from '@/shared/contracts/learning/days'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { flushClientEvents } from '@/ui/core/events/client-events'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { rememberResumeDriftAnswer, resumeDriftAnswerKey } from '@/ui/session/drift/answer-memo'
import { buildResumeDriftDecision } from '@/ui/session/drift/resume-drift'
import {
  sampleAttempt,
  sampleChangedWord,
  sampleDayEntry,
  sampleDayPreview,
  sampleDaySession,
  sampleDayWord,
  sampleId,
  sampleSessionWord,
} from '@/ui/session/endpoints/study.fixture'
import { getContentSupply } from '@/ui/word/supply/supplies'
import { noteDayStage } from './day-stage'
import { useEndAtOnce } from './use-end-at-once'
import { useNextWordsAudioPrefetch } from './use-next-words-audio-prefetch'
import { usePlannedDayAttempt } from './use-planned-day-attempt'
import { usePlannedSettlement } from './use-planned-settlement'

type Options = Partial<Parameters<typeof usePlannedDayAttempt>[0]>
type Request = Readonly<Record<string, unknown>>

const day = { bookId: sampleId(900), mode: 'study', dayNumber: 1 } as const
/**
 * Built from the same Day as the screen's options, so an answer remembered under it is the one the
 * screen picks up.
 */
const answerKey = resumeDriftAnswerKey({ kind: 'planned', ...day })
const words = [1, 2, 3]
/**
 * The target is the id that the tests expect of the running attempt, and word 2 of the three is
 * the one that may be skipped.
 */
const drift: ResumeDrift = { target_id: sampleId(700), skip: [sampleChangedWord(2)], restore: [] }
const finished = sampleDayEntry({ status: 'restart' })
/**
 * Given fields come last, so a test can put another attempt in place of the sample one.
 */
const going = (fields: Parameters<typeof sampleDayEntry>[0] = {}) =>
  sampleDayEntry({ status: 'continue', attempt: sampleAttempt(), ...fields })
const session = (fields: Partial<DaySession> = {}) =>
  sampleDaySession(
    words.map((number) => sampleSessionWord(number)),
    fields,
  )

let client: QueryClient
let preview: DayPreview
/** What the server says to each start in turn; to further ones that the attempt goes on. */
let starts: (FakeAnswer | Promise<FakeAnswer>)[]
/** Where the attempt stands on the server. */
let progress: DaySession
/**
 * With 'completed' the settlement's outcome is `completed`; with 'in_progress' only the attempt
 * has ended and the Day goes on.
 */
let completion: { readonly status: 'completed' | 'in_progress' }
/** What the server says to the first ends, before it takes one. */
let refusedEnds: FakeAnswer[]
let host: ReturnType<typeof fakeHost>
/**
 * Replaced at each render, so polls have to read it inside their callback; a copy taken earlier
 * keeps the old values.
 */
let shown: ReturnType<typeof usePlannedDayAttempt> & {
  readonly settlement: ReturnType<typeof usePlannedSettlement>
  readonly endAtOnce: ReturnType<typeof useEndAtOnce>
}
let told: string[]

function Day(options: Options) {
  const attempt = usePlannedDayAttempt({
    ...day,
    onSessionReady: ({ current_index }) => told.push(`ready at ${current_index}`),
    onSessionInvalidated: () => told.push('over'),
    onDayPreviewReady: () => told.push('previewed'),
    ...options,
  })
  const settlement = usePlannedSettlement({
    ...day,
    wrapup: attempt.plannedWrapup,
    onSessionTime: () => told.push('clock stopped'),
  })
  shown = { ...attempt, settlement, endAtOnce: useEndAtOnce(attempt.isOver, settlement) }
  return null
}

/**
 * The parameter hides the module's three `words`, and the index is fixed at 1, the second word.
 */
function Sounds({ words }: { readonly words: readonly { readonly id: string }[] }) {
  useNextWordsAudioPrefetch({ bookId: day.bookId, words, currentIndex: 1 })
  return null
}

/** Draws as in development, where every effect runs, is cleaned up and runs again. */
const draw = (content: ReactNode) =>
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={client}>{content}</QueryClientProvider>
    </StrictMode>,
  )
const open = (options: Options = {}) => draw(<Day {...options} />)

/**
 * Bodies come in the order they were sent, and a request without a text body counts as an empty
 * object. JSON drops undefined fields, so a wish that was not expressed is missing from the body
 * altogether.
 */
const bodies = (end: string): Request[] =>
  host.sent
    .filter(({ endpoint }) => endpoint.endsWith(end))
    .map(({ body }) => JSON.parse(typeof body === 'string' ? body : '{}'))
const started = () => bodies('/start')
const isReady = () => expect.poll(() => shown.isLoading).toBe(false)
/** After everything that follows from what has already arrived. */
const settled = async () => {
  await expect.poll(() => client.isFetching()).toBe(0)
  // The query count knows nothing of promise callbacks that are still queued; a timer runs only
  // after them.
  await new Promise((resolve) => setTimeout(resolve))
}

beforeEach(() => {
  // Without retries a refused query fails at once, and the network mode lets queries run whatever
  // the browser thinks of its connection.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  preview = sampleDayPreview(words.map((number) => sampleDayWord(number)))
  starts = []
  told = []
  progress = session({ current_index: 2 })
  completion = { status: 'completed' }
  refusedEnds = []
  host = fakeHost(({ endpoint }) => {
    if (endpoint.includes('/learning/preview')) return success(preview)
    // An entry may be a promise, which keeps that start open until the test resolves it. Once the
    // list is empty, each start succeeds with a plain session.
    if (endpoint.endsWith('/start')) return starts.shift() ?? success(session())
    if (endpoint.endsWith('/progress')) return success({ session: progress })
    if (endpoint.endsWith('/exit')) return success({ time_spent_seconds: 1, today_total_seconds: 1 })
    if (endpoint.endsWith('/events')) return success({ rejected: [] })
    if (!endpoint.endsWith('/complete')) return refusal(404, 'NOT_FOUND')
    return (
      refusedEnds.shift() ??
      success({
        dayProgress: completion,
        settlement: {
          session_new_marks: { analysis: 0, mnemonic: 0 },
          opening_skipped_words: [],
          day_remaining_tasks: 0,
        },
      })
    )
  })
  vi.stubGlobal('desktop', host)
  // The stage lives in storage rather than in the screen, so it is written anew here; otherwise an
  // 'over' noted in one test could hold back the start in the next.
  noteDayStage(day, 'under way')
  switchStorageAccount('42')
  useAuthStore.setState({ user: { id: '42', role: 'user' }, isAuthenticated: true, isConfirmed: true })
})
// The order matters: taking the screen away can still send an exit, which needs the stubbed host
// and the account, so both are given up only after the requests have settled.
afterEach(async () => {
  drawOnPage(null)
  await settled()
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

test('a Day on screen never begins for the learner who signs in next', async () => {
  open()
  await isReady()
  switchStorageAccount('43')
  // Another pass method changes the start conditions, which would normally lead to a second start;
  // under the new account it has to end in an error instead.
  open({ passMethod: 'spelling' })
  await expect.poll(() => shown.error?.message).toContain('账号已切换')
  expect(started()).toHaveLength(1)
})

test('a Day starts once, however often it is previewed, and again under other conditions', async () => {
  open({ passMethod: 'spelling' })
  await isReady()
  expect(shown.sessionWords.map(({ spelling }) => spelling)).toEqual(['word1', 'word2', 'word3'])
  // A changed preview makes the query deliver a new object. It is told as 'previewed' again, but
  // its Day and wishes equal those already started under, so no start follows.
  preview = { ...preview, completed_words: 1 }
  await client.invalidateQueries({ queryKey: queryKeys.dayPreviewRoot() })
  await settled()
  expect(told).toEqual(['previewed', 'ready at 0', 'previewed'])
  expect(started()).toMatchObject([{ pass_method: 'spelling', exclude_known: false }])

  open({ passMethod: 'judgment' })
  await expect.poll(started).toHaveLength(2)
  await isReady()
  const [first, second] = started()
  expect(second?.visit_id).not.toBe(first?.visit_id)
  // The visit that the new conditions replaced is closed on the server under its own id.
  await expect.poll(() => bodies('/exit')).toMatchObject([{ visit_id: first?.visit_id }])
})

test('a Day finished since it was last open is only read again, from where that was left', async () => {
  open({ passMethod: 'browse' })
  await isReady()
  drawOnPage(null)
  await expect.poll(() => bodies('/exit')).toHaveLength(1)

  // A finished Day in browse mode is built from the preview alone, and position 2 of 3 is where it
  // opens.
  preview = { ...preview, session_entry: finished, rebrowse_position: { position: 2, queue_total: 3 } }
  // Without this note the finished Day would not be allowed to begin.
  noteDayStage(day, 'asked for again')
  open({ passMethod: 'browse' })
  await expect.poll(() => told.at(-1)).toBe('ready at 2')
  expect([shown.sessionAttempt, shown.markSessionHost, shown.sessionWords.length]).toEqual([null, null, 3])
  drawOnPage(null)
  await settled()
  // Both counts are still those of the first opening: reading a Day again has no visit, so there
  // is nothing to start or to exit.
  expect([started().length, bodies('/exit').length]).toEqual([1, 1])
})

test.each(['here', 'on another device'])(
  'a Day that was finished %s begins again only for who asks for it',
  async (place) => {
    open()
    await isReady()
    // When the Day ends here the preview still shows it unfinished, so only the stage noted in
    // this window can hold back the next start. In the other case only the preview tells.
    if (place === 'here') await shown.settlement.settle()
    else preview = { ...preview, session_entry: finished }
    drawOnPage(null)
    open()
    await expect.poll(() => told.at(-1)).toBe('over')
    await settled()
    expect(started()).toHaveLength(1)
    expect(toast.getToasts()).toHaveLength(place === 'here' ? 0 : 1)

    drawOnPage(null)
    noteDayStage(day, 'asked for again')
    open()
    await expect.poll(started).toHaveLength(2)
    // Sends the completion event of the 'here' case now, so that it does not turn up among another
    // test's events.
    await flushClientEvents()
  },
)

test('a failed start is tried again as the same visit, and a wish to begin anew is fulfilled once', async () => {
  starts = [refusal(503)]
  open({ intent: 'restart' })
  await expect.poll(() => shown.error).not.toBeNull()
  expect(shown.isLoading).toBe(false)
  void shown.retryCurrentVisit()
  await expect.poll(() => told.at(-1)).toBe('ready at 0')
  const [first, second] = started()
  // The failed start stays pending, and the retry reuses its visit, so both bodies are equal,
  // intent included.
  expect(second).toEqual(first)
  expect(first?.intent).toBe('restart_with_new_settings')

  completion = { status: 'in_progress' }
  await expect(shown.settlement.settle()).resolves.toMatchObject({ kind: 'attempt_ended' })
  void shown.retryCurrentVisit()
  await expect.poll(started).toHaveLength(3)
  // The successful second start used up the wish to restart. Sent a third time, it would throw
  // away what was studied since.
  expect(started()[2]).not.toHaveProperty('intent')
  expect(started()[2]?.visit_id).not.toBe(first?.visit_id)
})

test('the learner decides about changed words before going on', async () => {
  const asking = session({ session_entry: going({ resume_drift: drift }) })
  // The first start brings the question, the second refuses the decision that answers it.
  starts = [success(asking), refusal(503)]
  open()
  await expect.poll(() => shown.resumeDrift.prompt?.status).toBe('asking')
  // While the question is open the session is held back: the screen still loads, and 'ready' has
  // not been told.
  expect([shown.isLoading, shown.resumeDrift.remainingWords, told]).toEqual([true, 3, ['previewed']])
  shown.resumeDrift.prompt?.answer({ skip: true, restore: false })
  await expect.poll(() => shown.resumeDrift.prompt?.status).toBe('failed')

  const decision = started()[1]?.resume_drift_decision
  expect(decision).toMatchObject({ skip_word_ids: [sampleId(2)], target_id: drift.target_id })
  // The server's answer has to repeat the decision it applied. That is known only once the
  // decision has been sent, so this answer is queued late.
  starts = [success({ ...session(), session_entry: { ...going(), resume_drift_applied: decision } })]
  shown.resumeDrift.prompt?.retry()
  await isReady()
  expect(shown.markSessionHost).toEqual({ day_attempt_id: sampleId(700) })
  expect([shown.resumeDrift.prompt, told.at(-1)]).toEqual([null, 'ready at 0'])
  // The retry repeats the refused request exactly, and all three starts belong to one visit.
  expect(started()[2]).toEqual(started()[1])
  expect(started()[2]?.visit_id).toBe(started()[0]?.visit_id)
})

test.each(['here', 'on the page before'])(
  'who is asked %s and skips all that is left ends the attempt, with the words passed before',
  async (asked) => {
    const attempt = sampleAttempt({ position: 1 })
    // One word is already passed. With an answer from the page before, the screen reads this
    // progress before it sends the decision, since the answer to the decision no longer holds that
    // word.
    progress = session({ current_index: 1, session_entry: going({ attempt, resume_drift: drift }) })
    // Held open until the decision has been sent, because the answer must contain it.
    const answer = later<FakeAnswer>()
    if (asked === 'here') starts = [success(progress), answer.promise]
    else {
      rememberResumeDriftAnswer(answerKey, buildResumeDriftDecision(drift, { skip: true, restore: false }))
      starts = [answer.promise]
    }
    open()
    if (asked === 'here') {
      await expect.poll(() => shown.resumeDrift.prompt?.status).toBe('asking')
      shown.resumeDrift.prompt?.answer({ skip: true, restore: false })
    }
    const decision = () => started().at(-1)?.resume_drift_decision
    await expect.poll(decision).toBeDefined()
    const session_entry = { ...finished, resume_drift_applied: decision() }
    answer.resolve(success({ ...sampleDaySession([]), all_words_excluded: true, session_entry }))
    // Set before the next await, so it is in place when the screen, with nothing left to study,
    // sends its end.
    refusedEnds = [refusal(400)]
    await expect.poll(() => shown.endAtOnce.retry).not.toBeNull()
    // The answer itself has no words; the one shown is the word passed before position 1, taken
    // from the session as it was before the decision.
    expect([told.includes('ready at 1'), shown.sessionWords.length]).toEqual([true, 1])
    shown.endAtOnce.retry?.()
    await expect.poll(() => shown.settlement.outcome?.kind).toBe('completed')
    expect(shown.endAtOnce).toEqual({ isEnding: false, retry: null })
    // The refused end and its retry both name the attempt from before the decision, although the
    // final answer describes a finished Day.
    expect(bodies('/complete')).toMatchObject([{ attempt_id: attempt.id }, { attempt_id: attempt.id }])
    await flushClientEvents()
    expect(bodies('/events')).toMatchObject([{ events: [{ event_name: 'day_completed' }] }])
  },
)

test('a decision that finished the Day, whose answer was lost, is sent again before the Day is read anew', async () => {
  const attempt = sampleAttempt({ position: 1, pass_method: 'browse' })
  progress = session({ current_index: 1, session_entry: going({ attempt, resume_drift: drift }) })
  const answer = buildResumeDriftDecision(drift, { skip: true, restore: false })
  rememberResumeDriftAnswer(answerKey, answer)
  starts = [refusal(503)]
  open({ passMethod: 'browse' })
  // The 503 leaves it unknown whether the decision was applied, so the decision stays pending for
  // the retry.
  await expect.poll(() => shown.error).not.toBeNull()

  const resume_drift_applied = answer.kind === 'decide' ? answer.decision : undefined
  const session_entry = { ...finished, resume_drift_applied }
  // A finished Day in browse mode would normally just be read again without a start. The
  // unanswered decision takes precedence and is sent once more.
  preview = { ...preview, session_entry: finished }
  // This progress has no attempt, so it does not replace the session read before the first try.
  // That is why one passed word is still shown below.
  progress = sampleDaySession([], { session_entry: finished })
  starts = [success(sampleDaySession([], { session_entry }))]
  void shown.retryCurrentVisit()
  await expect.poll(() => shown.settlement.outcome?.kind).toBe('completed')
  expect([started()[1], shown.sessionWords.length]).toEqual([started()[0], 1])
  await flushClientEvents()
})

test('what was answered on the page before is not asked again', async () => {
  const asking = success(session({ session_entry: going({ resume_drift: drift }) }))
  rememberResumeDriftAnswer(answerKey, { kind: 'keep' })
  // Both starts report the same changed words. The remembered 'keep' covers only the first; a new
  // visit starts plain and asks again.
  starts = [asking, asking]
  open()
  await isReady()
  expect(shown.resumeDrift.prompt).toBeNull()
  void shown.startNewVisit()
  await expect.poll(() => shown.resumeDrift.prompt?.status).toBe('asking')
})

test('an answer about an attempt that is gone leads back to the Day as it is now', async () => {
  const gone = refusal(409, 'RESUME_DRIFT_TARGET_CHANGED')
  rememberResumeDriftAnswer(answerKey, buildResumeDriftDecision(drift, { skip: true, restore: true }))
  starts = [gone]
  open()
  await isReady()
  // The refused decision is dropped, the preview is read anew, and because it still fits the
  // screen a second start goes out without a decision.
  expect(started().map((body) => 'resume_drift_decision' in body)).toEqual([true, false])

  drawOnPage(null)
  rememberResumeDriftAnswer(answerKey, buildResumeDriftDecision(drift, { skip: true, restore: true }))
  starts = [gone]
  // Now the attempt on the server is passed by another method than this screen's, so after the
  // refusal the Day is given up with a message.
  preview = {
    ...preview,
    session_entry: going({ attempt: sampleAttempt({ pass_method: 'spelling' }) }),
  }
  open()
  await expect.poll(() => told.at(-1)).toBe('over')
  expect(toast.getToasts()).toHaveLength(1)
  // Two starts from the first part and the refused one here; the reread sends no fourth.
  expect(started()).toHaveLength(3)
})

test('a Day that another device finished while the learner was asked about it does not begin anew', async () => {
  starts = [
    success(session({ session_entry: going({ resume_drift: drift }) })),
    refusal(409, 'RESUME_DRIFT_TARGET_CHANGED'),
  ]
  open()
  await expect.poll(() => shown.resumeDrift.prompt?.status).toBe('asking')
  // Changed while the question is on screen, so only the reread after the refusal finds the Day
  // finished.
  preview = { ...preview, session_entry: finished }
  shown.resumeDrift.prompt?.answer({ skip: true, restore: false })
  await expect.poll(() => told).toContain('over')
  await settled()
  expect([started().length, toast.getToasts().length]).toEqual([2, 1])
})

test('an answer to a start that was given up changes nothing', async () => {
  const slow = later<FakeAnswer>()
  starts = [slow.promise]
  open()
  await expect.poll(started).toHaveLength(1)
  // The other pass method begins a new start, and the slow one no longer counts as current.
  open({ passMethod: 'spelling' })
  await isReady()
  slow.resolve(success(session({ current_index: 1 })))
  await settled()
  // Had the late answer been taken, 'ready at 1' would follow.
  expect(told).toEqual(['previewed', 'ready at 0'])
})

test('the words that come next are fetched ahead, and their sounds', async () => {
  // The stub keeps anything from being fetched; only the demands of the latest call are compared,
  // by the last two digits of each word id.
  const ensure = vi.spyOn(getContentSupply(client), 'ensure').mockReturnValue()
  const wanted = () => ensure.mock.lastCall?.[0].demands.map(({ wordId }) => Number(wordId.slice(-2)))
  const nine = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((number) => sampleSessionWord(number))
  starts = [success(sampleDaySession(nine, { current_index: 1 }))]
  open()
  // Index 1 shows word 2, so the three words after it are wanted.
  await expect.poll(wanted).toEqual([3, 4, 5])
  // Here the index itself is included: 6 is word 7, giving 7, 8 and 9.
  shown.preloadWordsAndResources(6)
  await expect.poll(wanted).toEqual([7, 8, 9])
  draw(<Sounds words={nine} />)
  // Sounds reach five words ahead of index 1. There is no poll, so the demand must have been made
  // by the time `draw` returns.
  expect(wanted()).toEqual([3, 4, 5, 6, 7])
})

test('a screen that has lost its place reads where the attempt stands', async () => {
  open()
  await isReady()
  // The second call comes while the first is still running, and both get the same place, index 2
  // of the progress set up before each test.
  const asked = [shown.resynchronizeSession(), shown.resynchronizeSession()]
  await expect(Promise.all(asked)).resolves.toMatchObject([{ current_index: 2 }, { current_index: 2 }])
  await expect.poll(() => told.at(-1)).toBe('ready at 2')
  expect(shown.initialData?.current_index).toBe(2)

  // Finished on another device.
  progress = session({ session_entry: finished })
  // A Day without a running attempt has no place to return to: the answer is null and the session
  // is told to be over.
  await expect(shown.resynchronizeSession()).resolves.toBeNull()
  expect(told.at(-1)).toBe('over')
})

test('a finished Day is told once', async () => {
  open()
  await isReady()
  await expect(shown.settlement.settle()).resolves.toMatchObject({ kind: 'completed' })
  await expect.poll(() => shown.settlement.outcome?.kind).toBe('completed')
  expect(told.at(-1)).toBe('clock stopped')
  // Draws the screen again after the end; the single event below shows that this does not report
  // the Day a second time.
  open({ passMethod: undefined })
  await flushClientEvents()
  expect(bodies('/events')).toMatchObject([
    { events: [{ event_name: 'day_completed', props: { day_index: 1, mode: 'study' } }] },
  ])
  expect(bodies('/complete')).toMatchObject([{ attempt_id: sampleId(700), visit_id: started()[0]?.visit_id }])
})
