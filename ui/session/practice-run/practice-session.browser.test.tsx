/*
 * Plays whole practice sessions through the real hook against a fake server installed as the
 * desktop host. A test draws a session, acts through its actions, and compares both its state and
 * the steps that the server noted. Most state changes arrive later, so tests poll for them and
 * call session() anew to see the latest render. Refusals set on the server by step name stand in
 * for errors, lost connections and slow answers.
 */
import { toast } from 'sonner'
import { expect, it, vi } from 'vitest'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { type FakeAnswer, hostFailure, later, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import {
  sampleChangedWord,
  sampleId,
  samplePracticeWord,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { drawSession } from './drawn-session.fixture'
import { judgmentsSent, practiceServer, sampleBookId, typedWord } from './practice.fixture'
import { type PracticeSession, type PracticeSessionOptions, usePracticeSession } from './use-practice-session'

/**
 * A timeout of zero lets promise callbacks that are already queued run first.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve))

signInForEachTest()

const words = [1, 2, 3].map((number) => samplePracticeWord(number))
const wordIds = words.map((word) => word.word_id)
/**
 * A record over all three words. Position counts the words already passed, so recordAt(1) goes on
 * at word2.
 */
const recordAt = (position: number, fields: Partial<SessionRecord> = {}) =>
  sampleSessionRecord(wordIds, { id: sampleId(801), position, ...fields })

type Server = ReturnType<typeof practiceServer>

/**
 * The host is put in place before the session is drawn, because drawing already starts requests. A
 * return to the preview is noted among the server's steps, where tests look for it.
 */
function practise(
  server: Server,
  options: Partial<PracticeSessionOptions> = {},
  search = '',
): () => PracticeSession {
  vi.stubGlobal('desktop', server.host)
  const onReturnToPreview = () => server.steps.push('return to preview')
  return drawSession(
    () => usePracticeSession({ bookId: sampleBookId, mode: 'speed', onReturnToPreview, ...options }),
    search,
  )
}

/**
 * The ping fails as well as the event being sent, so a check of the connection can't find the
 * server again. Tests end this state by clearing the refusals and reconnecting.
 */
async function disconnect(server: Server, session: () => PracticeSession): Promise<void> {
  for (const step of ['ping', 'words'] as const) {
    server.refusals.set(step, () => {
      throw hostFailure('SERVER_UNREACHABLE')
    })
  }
  window.dispatchEvent(new Event('offline'))
  await expect.poll(() => session().state.isOffline).toBe(true)
}

/**
 * An entry without a title shows up as false rather than being left out.
 */
const toasts = () => toast.getToasts().map((shown) => 'title' in shown && shown.title)
const spellingOnScreen = (session: () => PracticeSession) => () => session().state.currentWord?.spelling

/** What the server heard, but for the reads. A session and its record end side by side, in whichever order. */
function written({ steps }: Server): readonly string[] {
  const writes = steps.filter((step) => !step.startsWith('words'))
  const isEnd = (step: string) => step.startsWith('end')
  // Sorting just the end steps gives them a fixed order for comparison; all other steps keep the
  // order in which they were heard.
  return [...writes.filter((step) => !isEnd(step)), ...writes.filter(isEnd).toSorted()]
}

it('goes through a rage session from its pool to its end', async () => {
  const server = practiceServer(words.slice(0, 2))
  const session = practise(server, { mode: 'rage' })
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  // A word without a judgment can't be passed.
  expect(session().actions.handleNext()).toBe('blocked')
  await session().actions.handleJudge('unknown')
  await session().actions.handleJudge('fuzzy')
  expect(session().actions.handleNext()).toBe('advanced')
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  await session().actions.handleJudge('recognized')
  // The record moves on with the judgment itself, before handleNext is called.
  await expect.poll(() => written(server)).toContain('advance to 2')
  // A second call at the end gives the same answer, and the steps below still hold one end of the
  // session and one of the record.
  expect([session().actions.handleNext(), session().actions.handleNext()]).toEqual(['completed', 'completed'])

  await expect.poll(() => session().state.showSummary).toBe(true)
  const done = { done: 2, target: 20, startDone: 0 }
  await expect.poll(() => session().state.rageDaily).toEqual({ status: 'confirmed', ...done })
  const { recognizedCount, fuzzyCount, unknownCount, wrapupOutcome } = session().state
  // word1 was rated unknown and then fuzzy. It counts once, under its last rating, so unknown is
  // 0.
  expect([recognizedCount, fuzzyCount, unknownCount, wrapupOutcome?.status]).toEqual([1, 1, 0, 'settled'])
  expect(written(server)).toEqual([
    'open continue',
    'begin',
    'judge word1 unknown on study',
    'advance to 1',
    'judge word1 fuzzy on study as a correction',
    'judge word2 recognized on study',
    'advance to 2',
    'end after 2 words',
    'end record by complete at 2',
  ])
  // The correction in the middle carries no response time: that of the first judgment is the one
  // that counts as measured.
  const isTimed = judgmentsSent(server).map(({ response_time_ms }) => response_time_ms !== undefined)
  expect(isTimed).toEqual([true, false, true])
})

// The record has word1 behind it, so the session opens at word2 with one of three words passed and
// no way back to word1.
it('goes on with a record, not back behind it, and can be stopped', async () => {
  const server = practiceServer(words, { record: recordAt(1) })
  const session = practise(server, {}, '?side=review')
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  expect(session().state).toMatchObject({
    title: '竞速复习',
    canGoBack: false,
    progress: { passed: 1, total: 3 },
  })
  await session().actions.handleJudge('recognized')
  session().actions.handleNext()
  await expect.poll(spellingOnScreen(session)).toBe('word3')
  // The first call goes from word3 to word2. The second has no effect, as word2 is where the
  // session went on.
  session().actions.handlePrev()
  session().actions.handlePrev()
  await expect.poll(spellingOnScreen(session)).toBe('word2')

  await session().actions.handleStop()
  await expect.poll(() => session().state.showSummary).toBe(true)
  // The session counts the one word judged in it, while the record stands at 2 because it came in
  // with 1.
  expect(written(server)).toEqual([
    'open continue',
    'begin',
    'judge word2 recognized on review',
    'advance to 2',
    'end after 1 words',
    'end record by exit at 2',
  ])
})

// Position 3 of three words leaves nothing to show, so the summary comes without an action by the
// learner. Both the session and the record still have to be ended, hence two end steps.
it('ends a record that has no word left, as soon as its opening says so too', async () => {
  const server = practiceServer(words, { record: recordAt(3) })
  const session = practise(server, { mode: 'fsrs' })
  await expect.poll(() => session().state.showSummary).toBe(true)
  expect(written(server).filter((step) => step.startsWith('end'))).toHaveLength(2)

  // The server now holds a record from the start, which lets the restart show word1 again.
  server.record = recordAt(0)
  await session().actions.handleRestart()
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  expect(toasts()).toEqual([])
})

// The record would go on at word2, but that word is reported as one to skip. No word is shown
// until the learner answers; after agreeing to skip, word3 comes first.
it('asks about words that changed elsewhere before it goes on', async () => {
  const drift = { target_id: sampleId(801), skip: [sampleChangedWord(2)], restore: [] }
  const server = practiceServer(words, { record: recordAt(1), drift })
  const session = practise(server)
  await expect.poll(() => session().state.resumeDrift.prompt?.status).toBe('asking')
  expect(session().state.isLoading).toBe(true)
  session().state.resumeDrift.prompt?.answer({ skip: true, restore: false })
  await expect.poll(() => session().state.isLoading).toBe(false)
  expect(session().state.currentWord?.spelling).toBe('word3')
  // The record is opened a second time with one word left out, and study time begins after that.
  await expect.poll(() => written(server)).toEqual(['open continue', 'open continue without 1', 'begin'])
})

it('opens a session at a chosen word again once the server is reached, and when the learner asks', async () => {
  const server = practiceServer(words)
  // The first opening throws as if the server were out of reach and puts a refusal with 429 in
  // place for the next one. Both kinds of failure are met in turn.
  server.refusals.set('open', () => {
    server.refusals.set('open', () => refusal(429))
    throw hostFailure('SERVER_UNREACHABLE')
  })
  // With a chosen start word the session waits for its record, so a failed opening stops it
  // instead of letting it go on without one.
  const session = practise(server, { startWordId: sampleId(1) })
  await expect.poll(() => session().state.openingFailure).not.toBeNull()
  expect(session().state.isLoading).toBe(false)
  server.refusals.clear()
  session().state.openingFailure?.retry()
  // Its study time begins with the word, however long that takes to come.
  expect(server.steps).not.toContain('begin')
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  await expect.poll(() => server.steps).toContain('begin')
})

it('begins another session only with words that were read anew', async () => {
  const server = practiceServer(words.slice(0, 1))
  const session = practise(server, { mode: 'rage' })
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  await session().actions.handleJudge('recognized')
  session().actions.handleNext()
  await expect.poll(() => session().state.showSummary).toBe(true)
  const { sessionId } = session().state

  // When the words can't be read again, the old summary and session id must stay and the learner
  // gets a toast.
  server.refusals.set('words', () => refusal(500))
  await session().actions.handleRestart()
  expect(toasts()).toEqual(['队列刷新失败'])
  expect(session().state).toMatchObject({ showSummary: true, sessionId, isJudging: false })

  server.refusals.clear()
  server.pool = words.slice(1)
  server.doneToday = 19
  await session().actions.handleRestart()
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  expect(session().state).toMatchObject({ showSummary: false, completedWords: 0, totalWords: 1 })
  // A new id separates the judgments of the new session from those of the old one.
  expect(session().state.sessionId).not.toBe(sessionId)
  await expect.poll(() => server.steps.slice(-2)).toEqual(['open restart', 'begin'])
})

// The word with entry_kind 'new' is sent on the study side although the session is a review.
// Beyond the target no record exists, so the server hears no step that opens, advances or ends
// one.
it('reviews new words on the study side, and beyond the day’s target without a record', async () => {
  const server = practiceServer([samplePracticeWord(1), { ...samplePracticeWord(2), entry_kind: 'new' }])
  const session = practise(server, { mode: 'fsrs', fsrsBeyondTarget: true })
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  await session().actions.handleJudge('recognized')
  session().actions.handleNext()
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  await session().actions.handleJudge('fuzzy')
  // Emptied before the last word is passed, so no further words can be found and the completion is
  // 'today'.
  server.pool = []
  session().actions.handleNext()
  await expect.poll(() => session().state.showSummary).toBe(true)
  expect(session().state).toMatchObject({ completion: 'today', summaryTotalWords: 2 })
  expect(written(server)).toEqual([
    'begin',
    'judge word1 recognized on review',
    'judge word2 fuzzy on study',
    'end after 2 words',
  ])

  // A restart with nothing left to practise keeps the summary on screen.
  await session().actions.handleRestart()
  expect(session().state).toMatchObject({ showSummary: true, completion: 'today' })
})

it('saves a typed word before it moves on, and again only when its rating has changed', async () => {
  const server = practiceServer(words)
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  const { submitSpellingWord, handleNext } = session().actions
  // The array is evaluated from left to right: the save has finished before handleNext is called,
  // which would otherwise find the word unjudged.
  expect([await submitSpellingWord(typedWord(1, 'fuzzy')), handleNext()]).toEqual([true, 'advanced'])
  expect(await submitSpellingWord(typedWord(2, 'fuzzy'))).toBe(true)
  await expect.poll(spellingOnScreen(session)).toBe('word2')
  session().actions.handlePrev()
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  // The same rating again is answered with true but sends nothing. The next call changes the
  // rating to unknown and is sent as a correction, which makes three judge steps for four saves.
  expect(await session().actions.submitSpellingWord(typedWord(1, 'fuzzy'))).toBe(true)
  expect(await session().actions.submitSpellingWord(typedWord(1, 'fuzzy', 'unknown'))).toBe(true)
  expect(session().state).toMatchObject({ completedWords: 2, unknownCount: 1, fuzzyCount: 1 })
  expect(written(server).filter((step) => step.startsWith('judge'))).toEqual([
    'judge word1 fuzzy on study',
    'judge word2 fuzzy on study',
    'judge word1 unknown on study as a correction',
  ])
})

it('does not count a judgment that the server refused', async () => {
  const server = practiceServer(words)
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  // An answer that arrives properly but says no, unlike a thrown error. It must lead to the toast
  // and leave the word blocked.
  const refused = { success: false, conflict: true, time_spent_seconds: 0, today_total_seconds: 0 }
  server.refusals.set('judge', () => success(refused))
  await session().actions.handleJudge('recognized')
  expect([toasts(), session().actions.handleNext()]).toEqual([['判断保存失败'], 'blocked'])
  expect(session().state.judgmentSubmission?.outcome).toBe('rejected')

  server.refusals.clear()
  await session().actions.handleJudge('fuzzy')
  expect(written(server)).toContain('judge word1 fuzzy on study')
  // The accepted judgment has also dismissed the toast of the refused one.
  expect(toasts()).toEqual([])
})

it('keeps its words while settings change what would be read now', async () => {
  const server = practiceServer(words)
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  // A fresh read would now find no words at all, so the three that remain at the end can only be
  // those the session already held.
  server.pool = []
  await session().actions.handleHideDoneChange(true)
  // Waiting for the second read matters: before it, the total of 3 would prove nothing.
  await expect.poll(() => server.steps.filter((step) => step === 'words')).toHaveLength(2)
  await expect.poll(() => session().state.hideDone).toBe(true)
  expect(session().state).toMatchObject({ isLoading: false, totalWords: 3 })
})

// No word has been passed yet when the refusal with 422 arrives, so the learner is sent back with
// a message.
it('goes back to the preview when the record has no words, and says so', async () => {
  const server = practiceServer(words)
  server.refusals.set('open', () => refusal(422))
  practise(server)
  await expect.poll(() => server.steps).toContain('return to preview')
  expect(toasts()).toContain('这次没有可练的词')
})

// The 503 lets the session start without a record. A later opening is refused with 422, which at
// the start would lead back to the preview; here a word has been passed, so the session carries on
// at word2.
it('goes on without a record that opens so late that it finds the words passed', async () => {
  const server = practiceServer(words)
  server.refusals.set('open', () => refusal(503))
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  await session().actions.handleJudge('recognized')
  const answer = vi.fn(() => refusal(422))
  server.refusals.set('open', answer)
  session().actions.handleNext()
  await expect.poll(() => answer.mock.calls).toHaveLength(1)
  // Gives the refusal time to take effect, as the checks that follow are about something that must
  // not happen.
  await nextTurn()
  expect(spellingOnScreen(session)()).toBe('word2')
  expect(server.steps).not.toContain('return to preview')
})

it('judges nothing offline, and says so while the server stays away', async () => {
  const server = practiceServer(words)
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  await disconnect(server, session)
  // Offline, the call ends without a judgment being counted. The same word is judged again after
  // the reconnection, and that one reaches the server.
  await session().actions.handleJudge('recognized')
  await expect(session().actions.handleReconnect()).rejects.toThrow('仍未连上网络')
  expect(session().state).toMatchObject({ completedWords: 0, totalWords: 3 })

  server.refusals.clear()
  await session().actions.handleReconnect()
  await expect.poll(() => session().state.isOffline).toBe(false)
  await session().actions.handleJudge('recognized')
  expect(written(server)).toContain('judge word1 recognized on study')
})

// Each row gives a way to end and the steps that must follow it. Drawing null removes the session
// from the page, as going elsewhere does.
it.each<[string, (session: () => PracticeSession) => unknown, readonly string[]]>([
  ['stopped', (session) => session().actions.handleStop(), ['end after 1 words', 'end record by exit at 1']],
  ['went elsewhere', () => drawOnPage(null), ['end after 1 words']],
])('counts the word whose judgment was on its way when the learner %s', async (_, end, steps) => {
  const server = practiceServer(words, { record: recordAt(0) })
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  const answer = later<FakeAnswer>()
  server.refusals.set('judge', () => answer.promise)
  void session().actions.handleJudge('recognized')
  // The ending starts while the judgment is unanswered. 'end after 1 words' shows that it waited
  // for the answer; otherwise the count would be 0.
  const ended = end(session)
  await nextTurn()
  answer.resolve(success({ success: true, time_spent_seconds: 30, today_total_seconds: 90 }))
  await ended
  await expect.poll(() => server.steps).toEqual(expect.arrayContaining([...steps]))
})

it('keeps the learner 3 seconds at most at the end, though a judgment is still on its way', async () => {
  const server = practiceServer(words)
  const session = practise(server)
  await expect.poll(spellingOnScreen(session)).toBe('word1')
  const answer = later<FakeAnswer>()
  server.refusals.set('judge', () => answer.promise)
  void session().actions.handleJudge('recognized')
  await expect.poll(() => session().state.isJudging).toBe(true)
  // Faked only once the judgment is under way, and just for timeouts, so the session opens in real
  // time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const ended = session().actions.handleStop()
  // The judgment is never answered within this time, yet stopping finishes. The outcome is then
  // 'pending' and turns to 'settled' when the answer comes.
  await vi.advanceTimersByTimeAsync(3_000)
  await ended
  vi.useRealTimers()
  await expect.poll(() => session().state.wrapupOutcome?.status).toBe('pending')
  answer.resolve(success({ success: true, time_spent_seconds: 30, today_total_seconds: 90 }))
  await expect.poll(() => session().state.wrapupOutcome?.status).toBe('settled')
})

it.each(['rage', 'fsrs'] as const)(
  'begins another %s session offline with words read since',
  async (mode) => {
    const server = practiceServer(words)
    const session = practise(server, { mode })
    await expect.poll(spellingOnScreen(session)).toBe('word1')
    await session().actions.handleJudge('recognized')
    await session().actions.handleStop()
    await expect.poll(() => session().state.showSummary).toBe(true)
    // Changed before the connection is lost: word1 is gone from the pool, so word2 as the first
    // word shows that the new session didn't reuse the old list.
    server.pool = words.slice(1)
    await disconnect(server, session)
    await session().actions.handleRestart()
    // The new session has begun but holds no words until the server can be read again.
    await expect.poll(() => session().state).toMatchObject({ showSummary: false, totalWords: 0 })

    server.refusals.clear()
    await session().actions.handleReconnect()
    await expect.poll(spellingOnScreen(session)).toBe('word2')
  },
)

// Study time begins with the first word, and here none ever came. Stopping still has to lead to
// the summary, with 'failed' as its outcome.
it('ends a session that never had a word', async () => {
  const server = practiceServer([])
  const session = practise(server)
  await expect.poll(() => session().state.isLoading).toBe(false)
  await session().actions.handleStop()
  await expect.poll(() => session().state.showSummary).toBe(true)
  expect(session().state.wrapupOutcome?.status).toBe('failed')
})
