/*
 * Drives the study API through a test server and checks what it answers after learning, looking
 * back, leaving and unlocking Days. Before each test the account `start` signs in and `student` is
 * replaced, so the tests share the server and the book but not a student object. Requests of the
 * learner go through `student`, while `device` changes the same account through the control route,
 * behind the back of a session that is already open. Many tests therefore start a session, let the
 * device act, and then check how the old session is answered. The order of those steps is what is
 * being tested.
 */
import { randomUUID } from 'node:crypto'
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { bookNamed } from '../data/catalogue'
import { serverForTests, testNow, testTime } from './client.fixture'
import { type DaySession, DayStudent } from './study.fixture'

const server = serverForTests('2026-03-02')
const book = bookNamed('b30').id
/**
 * Assigned in `beforeEach`, so it can be used inside tests but not while the tests are being
 * declared.
 */
let student: DayStudent

beforeEach(async () => {
  student = new DayStudent(await server.signIn('start'), book)
})

/**
 * The action is spread after the email, so a test names just what differs; all actions here fall
 * on the account that `student` is signed in to.
 */
const device = (action: object) => server.control('POST', 'device', { email: 'start', ...action })

// Day 1 of this book has six words. One study of it has to show up in each of the views read
// below, so a change to how a Day is completed can break any of these blocks.
test('a Day studied to its end is completed in the plan, the calendar, the progress and the data center', async () => {
  expect(await student.study(1)).toMatchObject({
    dayProgress: { status: 'completed' },
    settlement: { day_remaining_tasks: 0, skip_history: { segments: [{ id: 'opening' }] } },
  })

  const { client } = student
  const { days } = await client.ok<{ days: object[] }>('GET', `/books/${book}/plan?mode=study`)
  // Completing the Day does not move the plan on: on the same date Day 1 is still the current day.
  expect(days[0]).toMatchObject({ status: 'completed', completed_words: 6, is_current_day: true })
  expect(await client.ok('GET', '/progress')).toMatchObject({
    current_period: 'study',
    today_task: { day_number: 1, total: 6, completed: 6 },
    consecutive_days_all_books: 1,
    book_progress: { total_words_learned: 6, study_mode_completed_days: 1 },
  })
  const month = await client.ok<{ calendar: object[] }>('GET', '/calendar')
  // Index 1 is 2 March, the date the server runs on, in a list that begins with the first of the
  // month.
  expect(month.calendar[1]).toMatchObject({
    status: 'learned',
    leave_action: null,
    facts: { studied_study_days: [1], plan_day: 1 },
  })
  // Six new words and no reviewed ones: the first study of a word is not counted as a review as
  // well.
  expect(await client.ok('GET', '/calendar/day?date=2026-03-02')).toMatchObject({
    new_words: 6,
    review_words: 0,
    total_words: 6,
    plan: { day_number: 1, words: 6 },
  })
  const center = await client.ok<{ heatmap: { days: object[] } }>('GET', '/data-center')
  expect(center).toMatchObject({
    overview: { best_day_words: 6, current_streak_days: 1 },
    study_time: { total_words_learned: 6, unscheduled_words: 0, active_days: 1 },
  })
  // The heatmap ends with today. `toEqual` is stricter than the `toMatchObject` used above, so an
  // additional field in this entry would fail the test.
  expect(center.heatmap.days.at(-1)).toEqual({ date: '2026-03-02', words: 6, leave: false })
})

describe('an attempt', () => {
  test('goes on as it was opened, until a restart opens another', async () => {
    // Kept in a variable because the same id is sent again below, where it marks a request as a
    // repeat.
    const visit_id = randomUUID()
    const first = await student.start(1, { pass_method: 'spelling', visit_id })
    await student.judge(first, 0)

    // The pass method asked for here is ignored: an open attempt keeps the `spelling` it was
    // opened with.
    const resumed = await student.start(1, { intent: 'continue', pass_method: 'browse' })
    // A restart that carries the visit id of the opening request is taken as that request sent
    // twice. It gives back the same attempt, still at position 1, instead of throwing away the
    // judgment already made.
    const repeated = await student.start(1, { intent: 'restart', visit_id })
    for (const session of [resumed, repeated]) {
      expect(session.session_entry.attempt).toMatchObject({
        id: first.session_entry.attempt?.id,
        position: 1,
        pass_method: 'spelling',
      })
    }
    // Without that visit id the restart is a real one: a new attempt id, all six words again, and
    // index 0.
    const restarted = await student.start(1, { intent: 'restart' })
    expect(restarted).toMatchObject({ total_words: 6, current_index: 0 })
    expect(restarted.session_entry.attempt?.id).not.toBe(first.session_entry.attempt?.id)
  })

  test('left half way is followed by one over the words still missing', async () => {
    const first = await student.start(1)
    await student.judge(first, 0)
    await student.judge(first, 1)
    // Completing early is allowed and ends the attempt, but the Day stays in progress with 6 - 2 =
    // 4 tasks.
    expect(await student.complete(first)).toMatchObject({
      dayProgress: { status: 'in_progress' },
      settlement: { day_remaining_tasks: 4 },
    })
    // The new attempt queues the four words not yet done, not the whole Day.
    expect(await student.start(1)).toMatchObject({ total_words: 4 })
  })

  test('takes a correction without moving, and refuses what another device made stale', async () => {
    const session = await student.start(1)
    // Chosen here rather than left to the helper, because the correction has to name the event it
    // corrects.
    const event_id = randomUUID()
    // An `unknown` judgment passes the place like any other: position 0 becomes 1 and the second
    // word is next.
    const judged = await student.judge(session, 0, { event_id, judgment: 'unknown' })
    expect(judged.data).toMatchObject({
      attempt: { position: 1 },
      next_word: { id: session.session_words[1]?.id },
      progress: { current_index: 1, completed: 1, total: 6 },
    })
    // The correction is sent for place 0 although the attempt stands at 1. It is accepted because
    // it names an earlier event, and the position stays 1 instead of going to 2.
    const correction = { is_correction: true, corrected_event_id: event_id, judgment: 'fuzzy' }
    expect((await student.judge(session, 0, correction)).data).toMatchObject({ attempt: { position: 1 } })

    // The device passes places 1 and 2, so the attempt stands at 3 while the session still
    // believes it is at 1.
    await device({ do: 'move_attempt', day_id: session.progress_id, position: 3 })
    // A refusal tells the client where the attempt really stands, so that it can catch up without
    // another request.
    const here = { attempt_id: session.session_entry.attempt?.id, current_position: 3, queue_total: 6 }
    expect(await student.judge(session, 1)).toMatchObject({ status: 409, code: 'CONFLICT', detail: here })
    // Here the position is right but the word belongs to place 5, so position and word must both
    // match.
    const wrongWord = { word_id: session.session_words[5]?.id }
    expect(await student.judge(session, 3, wrongWord)).toMatchObject({ status: 409, detail: here })

    // With no attempt open the conflict is still a 409, but with a null id and zeros, which lets a
    // client tell "moved on" from "over".
    await device({ do: 'end_attempt', day_id: session.progress_id })
    const nothing = { attempt_id: null, current_position: 0, queue_total: 0 }
    expect(await student.judge(session, 3)).toMatchObject({ status: 409, detail: nothing })
    // The next start opens a new attempt, and the judgments of the ended one do not appear in its
    // history.
    expect((await student.start(1)).judgment_history).toEqual([])
  })

  test('whose completion was lost is completed by the next preview, not from inside the session', async () => {
    const session = await student.start(1)
    // Passes all six places without sending the completion, which is the state a lost completion
    // request leaves behind.
    await device({ do: 'move_attempt', day_id: session.progress_id, position: 6 })
    // With `fields=metadata` the preview reports and changes nothing: the attempt still reads as
    // `continue`, with nothing left to start.
    expect(await student.preview(1, 'study', '&fields=metadata')).toMatchObject({
      session_entry: { status: 'continue', can_start: false },
    })
    // The full preview settles the finished attempt first. The Day is then completed, so what it
    // offers is a restart over all six words, to be confirmed by the learner.
    expect(await student.preview(1)).toMatchObject({
      continue_word_id: null,
      session_entry: {
        status: 'restart',
        needs_confirmation: true,
        previous_pass_note: '上一遍完成于 3月2日',
        scope: { will_pass: 6, skipped: 0 },
      },
    })
  })

  test('keeps its words when other books come to cover them', async () => {
    // The attempt must be open before the scope changes, since it is the queue fixed at this
    // moment that protects the words.
    await student.start(1)
    // Words that the reference book also contains become exempt in this book.
    const covering = { reference_book_ids: [bookNamed('b720').id] }
    await student.client.ok('PUT', `/books/${book}/scope`, covering)
    // These are the figures from before the scope change; Day 1 must keep them, with no exempt
    // words.
    const figures = { day_total_words: 6, total_words: 6, completed_words: 0, exempt_words: [] }
    expect(await student.preview(1)).toMatchObject({
      ...figures,
      session_entry: { status: 'continue', scope: { will_pass: 6, skipped: 0, queue_total: 6 } },
    })
    // The next Day has no attempt that holds its words.
    expect(await student.preview(2)).toMatchObject({
      day_total_words: 6,
      total_words: 3,
      completed_words: 0,
      exempt_words: [{}, {}, {}],
    })
  })

  test('is not opened when every word is skipped', async () => {
    // Leaves each of the six words with a judgment, so `exclude_judged` then has nothing to let
    // through.
    await student.study(1)
    const preview = await student.preview(1, 'study', '&exclude_judged=true')
    expect(preview).toMatchObject({ skipped_total: 6, all_words_excluded: true, total_words: 0 })
    expect(preview.session_entry).toMatchObject({ can_start: false, scope: { will_pass: 0, skipped: 6 } })
    // The start still succeeds, but with a null attempt and no current word; a client has to
    // handle that answer.
    expect(await student.start(1, { exclude_judged: true })).toMatchObject({
      current_word: null,
      all_words_excluded: true,
      session_entry: { attempt: null },
    })
  })
})

test('a review day is done for today also when some of its words were skipped', async () => {
  // Day 4 is blocked until Days 1 to 3 are completed.
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 3 })
  const word_id = bookNamed('b30').word_ids[0]
  await device({ do: 'judge', book_id: book, word_id, side: 'study', mode: 'speed', judgment: 'fuzzy' })
  // Day 4 holds 18 words. One was judged fuzzy just above, so the queue has 18 - 1 = 17.
  const session = await student.start(4, { exclude_fuzzy: true })
  expect(session).toMatchObject({ total_words: 17 })
  // 17 is the length of the queue, so the attempt is passed to its end with the skipped word left
  // untouched.
  await device({ do: 'move_attempt', day_id: session.progress_id, position: 17 })
  const inside = await student.preview(4, 'study', '&fields=metadata')
  expect(inside).toMatchObject({ completed_words: 17, skipped_total: 1, all_words_excluded: false })

  expect(await student.complete(session)).toMatchObject({ dayProgress: { status: 'completed' } })
  // The skipped word counts towards today's task: 17 passed and 1 skipped give 18 of 18, otherwise
  // the task could not be finished.
  expect(await student.client.ok('GET', '/progress')).toMatchObject({
    today_task: { day_number: 4, total: 18, completed: 18 },
  })
})

test('what changed elsewhere since an attempt began can be skipped, and taken back in', async () => {
  const judgeElsewhere = (word_id: string | undefined, judgment: string) =>
    device({ do: 'judge', book_id: book, word_id, side: 'study', mode: 'speed', judgment })
  // With the Day completed, a start goes through all six words again, which gives the test their
  // ids in Day order.
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 1 })
  const words = (await student.start(1)).session_words.map((word) => word.id)
  // Makes `words[0]` fuzzy before the restart, so it is skipped from the opening on and five words
  // remain. Nothing has changed since that opening, hence no drift yet.
  await judgeElsewhere(words[0], 'fuzzy')
  const settings = { intent: 'restart', exclude_fuzzy: true }
  const session = await student.start(1, settings)
  expect(session).toMatchObject({ total_words: 5, session_entry: { resume_drift: null } })

  // The two judgments elsewhere pull in opposite directions: `words[0]` is no longer fuzzy and may
  // come back, while `words[3]` has become fuzzy and may go.
  await judgeElsewhere(words[0], 'recognized')
  await judgeElsewhere(words[3], 'fuzzy')
  // Place 0 of this queue is `words[1]`. It turns fuzzy too, but inside the attempt, so it must
  // not be reported as drift.
  await student.judge(session, 0, { judgment: 'fuzzy' })
  const { resume_drift } = (await student.start(1)).session_entry
  expect(resume_drift).toMatchObject({
    target_id: session.session_entry.attempt?.id,
    skip: [{ word_id: words[3], reason: 'fuzzy', place: 'speed', day_number: null }],
    restore: [{ word_id: words[0], reason: 'fuzzy', place: 'speed' }],
  })

  // The decision names the attempt it is about, and its command id later identifies the group of
  // words skipped by it.
  const resume_drift_decision = {
    target_id: resume_drift?.target_id,
    command_id: randomUUID(),
    skip_word_ids: [words[3]],
    restore_word_ids: [words[0]],
  }
  const decided = await student.start(1, { resume_drift_decision })
  // Index 3 is dropped and index 0 comes back at the end of the queue. The word already passed,
  // index 1, stays in front, which is why the current index is 1.
  expect(decided.session_words.map((word) => word.id)).toEqual([1, 2, 4, 5, 0].map((index) => words[index]))
  expect(decided).toMatchObject({
    current_index: 1,
    session_entry: { resume_drift_applied: resume_drift_decision },
  })
  // Each group of skipped words is accounted for on its own: the opening group lost its one word
  // to the restore, while the group made by the decision still holds its one.
  expect(await student.complete(decided)).toMatchObject({
    settlement: {
      skip_history: {
        segments: [
          { id: 'opening', original_count: 1, restored_count: 1, still_count: 0 },
          { id: resume_drift_decision.command_id, original_count: 1, still_count: 1 },
        ],
      },
      resume_skipped_words: [{ word_id: words[3], reason: 'fuzzy' }],
    },
  })
  // Its answer was lost: the attempt that it was about is over, but it was applied.
  expect(await student.start(1, { resume_drift_decision })).toEqual(decided)
})

test('a judgment from a clock that runs ahead counts as made now', async () => {
  const session = await student.start(1)
  // Two days of 86,400,000 milliseconds put the timestamp on 4 March, yet the judgment is counted
  // on 2 March.
  await student.judge(session, 0, { timestamp: testTime(2 * 86_400_000) })
  const words = async (date: string) => student.client.ok('GET', `/calendar/day?date=${date}`)
  expect(await words('2026-03-02')).toMatchObject({ total_words: 1 })
  // The later date has to stay empty, or the judgment would count as study of a day that has not
  // come.
  expect(await words('2026-03-04')).toMatchObject({ total_words: 0 })
})

// The word is the same in all three rows. The attempt it is judged in belongs to the book, but
// learning is credited by the book named in the judgment, and just if that book contains the word.
test.each([
  { names: 'the book', book_id: book, learned: 1 },
  { names: 'no book', book_id: undefined, learned: 0 },
  { names: 'a book without the word', book_id: bookNamed('oral').id, learned: 0 },
])('a judgment that names $names counts for $learned', async ({ book_id, learned }) => {
  await student.judge(await student.start(1), 0, { book_id })
  const progress = await student.client.ok('GET', '/progress')
  expect(progress).toMatchObject({ book_progress: { total_words_learned: learned } })
})

test('looking back shows what was learned, and what other books cover, met here or not', async () => {
  // The scope is set before the start, so the covered words are exempt and stay out of the queue;
  // the word judged below is therefore one that is not covered.
  await student.client.ok('PUT', `/books/${book}/scope`, { reference_book_ids: [bookNamed('b720').id] })
  const session = await student.start(1)
  await student.judge(session, 0)
  interface Recap {
    readonly words: readonly { readonly exempt_by: readonly string[] | null }[]
  }
  // One word was judged on the study side and none on the review side. The covered words appear on
  // both, so the expected counts differ by that one word.
  for (const [mode, learned] of [
    ['study', 1],
    ['review', 0],
  ] as const) {
    const page = `mode=${mode}&cursor=0&limit=100`
    const path = `/recap/assault/${session.progress_id}?${page}`
    const { words, ...day } = await student.client.ok<Recap>('GET', path)
    // Two words of this Day are covered, so the study side shows 1 + 2 = 3 and the review side 0 +
    // 2 = 2.
    expect(day).toMatchObject({ completed_words: learned + 2 })
    // A null `exempt_by` marks the words that were learned here rather than covered by another
    // book.
    expect(words.filter((word) => word.exempt_by === null)).toHaveLength(learned)
    // Over the whole book twelve words are covered, met or not: 13 for study and 12 for review.
    expect(await student.client.ok('GET', `/recap/sweep?book_id=${book}&${page}`)).toMatchObject({
      total_words: learned + 12,
    })
  }
})

describe('study time', () => {
  // Time is the sum of the gaps between judgments. Four gaps of 0.4 seconds make 1.6, reported as
  // 2, so rounding comes after adding. A gap of 640 seconds counts as 300, giving 60 + 300 = 360.
  // A gap of 901 seconds is over the limit of 900 and adds nothing.
  test.each([
    { what: 'fractions of a second add up', at: [0, 0.4, 0.8, 1.2, 1.6], seconds: 2 },
    { what: 'of a long pause five minutes count', at: [0, 60, 700], seconds: 360 },
    { what: 'a pause of more than a quarter of an hour ended the study', at: [0, 60, 961], seconds: 60 },
  ])('$what', async ({ at, seconds }) => {
    // Begins 1,000 seconds in the past, so that even the largest offset, 961, is not ahead of the
    // clock; a future timestamp would be counted as now.
    const begin = testNow() - 1_000_000
    let times: unknown
    for (const offset of at) {
      // Overwritten on each pass, so the check after the loop sees the total given with the last
      // judgment.
      times = await student.client.ok('POST', '/learning/judge', {
        event_id: randomUUID(),
        word_id: bookNamed('b30').word_ids[0],
        judgment: 'fuzzy',
        side: 'study',
        mode: 'speed',
        session_id: 'speed:study:1',
        judgment_order: 0,
        timestamp: new Date(begin + offset * 1000).toISOString(),
        is_correction: false,
      })
    }
    expect(times).toMatchObject({ time_spent_seconds: seconds })
  })

  test.each(['exit', 'complete'])(
    'the %s of a Day counts what followed the last judgment, once',
    async (end) => {
      // Faking `Date` alone lets the test jump in time while real timers keep running for the
      // requests.
      vi.useFakeTimers({ toFake: ['Date'] })
      // Registered at once, so the real clock comes back even when an assertion below fails.
      onTestFinished(() => void vi.useRealTimers())
      const visit_id = randomUUID()
      const session = await student.start(1, { visit_id })
      // Sends the same attempt and visit on each call, with `ended_at` taken from the moved clock.
      const leave = () => {
        const body = { attempt_id: session.session_entry.attempt?.id, visit_id, ended_at: testTime() }
        return student.client.ok('POST', `/learning/day/${session.progress_id}/${end}`, body)
      }
      // No word is judged here, so the 30 seconds run from the start of the attempt.
      vi.setSystemTime(Date.now() + 30_000)
      expect(await leave()).toMatchObject({ time_spent_seconds: 30, today_total_seconds: 30 })
      // Leaving again a minute later must not add the 60 seconds: the total stays at 30.
      vi.setSystemTime(Date.now() + 60_000)
      expect(await leave()).toMatchObject({ time_spent_seconds: 30, today_total_seconds: 30 })
    },
  )

  test('the end of a learning session counts what followed the last judgment', async () => {
    const session = { id: 'speed:study:2', book_id: book, mode: 'speed', side: 'study' }
    // Started 40 seconds ago and ended 10 seconds ago, which makes 30.
    const start = { ...session, started_at: testTime(-40_000) }
    await student.client.ok('POST', '/learning-sessions/start', start)
    const counts = { word_count: 0, recognized_count: 0, fuzzy_count: 0, unknown_count: 0 }
    // The client's own duration is sent as 0, so the 30 seconds can come only from the two
    // timestamps.
    const end = { ended_at: testTime(-10_000), duration_ms: 0, ...counts }
    const times = await student.client.ok('PUT', `/learning-sessions/${session.id}/end`, end)
    expect(times).toMatchObject({ time_spent_seconds: 30 })
  })
})

test('a review Day goes round by round, looking first and judging later', async () => {
  // The review side opens once all seven study Days are completed.
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 7 })
  const { day_id } = await student.preview(1, 'review')
  const { client } = student
  const session = await client.ok<DaySession>('POST', `/learning/day/${day_id}/start`, {})
  const rounds = session.session_words.map((word) => word.review_round)
  // Five rounds of six words give 30 places, and a round is finished before the next begins.
  expect(rounds).toEqual(['R1', 'R2', 'R3', 'R4', 'R5'].flatMap((round) => Array(6).fill(round)))
  // Place 18 is the first of R4, because the three rounds before it fill places 0 to 17.
  expect(session.session_words[18]).toHaveProperty('review_example.sentence')

  // Uses `call`, not `ok`, because one of the looks below is meant to be refused and its status is
  // checked.
  const look = (place: number) =>
    client.call('POST', '/learning/review-completion', {
      event_id: randomUUID(),
      word_id: session.session_words[place]?.id,
      day_id,
      completion_order: place,
      timestamp: testTime(),
      attempt_id: session.session_entry.attempt?.id,
      expected_position: place,
    })
  expect((await look(0)).data).toMatchObject({ attempt: { position: 1 }, progress: { current_round: 'R1' } })
  // Twelve places are R1 and R2, so the attempt now stands at the first place of R3.
  await device({ do: 'move_attempt', day_id, position: 12 })
  // From R3 on a place has to be judged; merely looking is refused, and the position stays 12 for
  // the judgment that follows.
  expect(await look(12)).toMatchObject({ status: 422 })
  const judged = await student.judge(session, 12, { side: 'review', judgment: 'fuzzy' })
  expect(judged.data).toMatchObject({ attempt: { position: 13 } })
  // Position 13 is spread over the rounds as 6 + 6 + 1, which makes R3 the current round.
  expect(await student.preview(1, 'review')).toMatchObject({
    current_round: 'R3',
    round_progress: [
      { round: 'R1', total: 6, completed: 6 },
      { round: 'R2', total: 6, completed: 6 },
      { round: 'R3', total: 6, completed: 1 },
      { round: 'R4', total: 6, completed: 0 },
      { round: 'R5', total: 6, completed: 0 },
    ],
  })
})

test('Days unlock in their order, and the review side with the last of them', async () => {
  const { client } = student
  const entry = async (day: number) => (await student.preview(day)).session_entry
  expect(await entry(4)).toMatchObject({ status: 'blocked', blocked_reason: '复习未解锁' })
  // Three different ways into reviewing, which have to stay closed together until the last study
  // Day is done.
  const reviewSide = [
    `/learning/preview?book_id=${book}&mode=review&day_number=1`,
    `/learning/candidates?book_id=${book}&side=review&hide_done=false&order=random`,
    `/learning/fsrs/review-queue?book_id=${book}&limit=20&new_words_daily_limit=20`,
  ]
  for (const path of reviewSide) {
    expect(await client.call('GET', path)).toMatchObject({ status: 403, code: 'REVIEW_MODE_LOCKED' })
  }

  // Days 1 to 3 are enough for Day 4, but not for the review side.
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 3 })
  expect(await entry(4)).toMatchObject({ status: 'start', blocked_reason: null })
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 4, to: 4 })
  // An attempt open on a completed Day must not take its completion back: the plan below still
  // shows 18 words and 100 percent.
  await student.start(4, { intent: 'restart' })
  const { days } = await client.ok<{ days: object[] }>('GET', `/books/${book}/plan?mode=study`)
  expect(days[3]).toMatchObject({ status: 'completed', completed_words: 18, completion_percentage: 100 })
  await device({ do: 'complete_days', book_id: book, side: 'study', from: 5, to: 7 })
  for (const path of reviewSide) expect(await client.call('GET', path)).toMatchObject({ status: 200 })
  expect(await client.ok('GET', '/progress')).toMatchObject({
    current_period: 'review',
    today_task: { day_number: 1, total: 30, completed: 0 },
  })
  // Review Days unlock in order as well: Day 2 waits for Day 1.
  expect((await student.preview(2, 'review')).session_entry).toMatchObject({ status: 'blocked' })
  // After all five review Days the book is in maintenance, and there is no task for today.
  await device({ do: 'complete_days', book_id: book, side: 'review', from: 1, to: 5 })
  expect(await client.ok('GET', '/progress')).toMatchObject({
    current_period: 'maintenance',
    today_task: null,
  })
})
