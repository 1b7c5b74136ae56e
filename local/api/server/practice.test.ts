/*
 * Exercises practice through the server's calls: when a word falls due again, what smart review
 * hands out, and how a session record is opened, resumed, ended and reconciled with judgments made
 * elsewhere. Judgments made outside the call under test mostly come in through the `device`
 * control, and the effect is then read as the learner. Dates are moved with `goTo`, and the server
 * keeps the date until the next move, so the order of steps within a test is part of its meaning.
 */
import { randomUUID } from 'node:crypto'
import { beforeEach, describe, expect, test } from 'vitest'
import { bookNamed } from '../data/catalogue'
import { wordId } from '../data/words/links'
import { serverForTests, type TestClient } from './client.fixture'
import type { Drift } from './study.fixture'

const server = serverForTests('2026-03-02')
const book = bookNamed('b30').id
let learner: TestClient

beforeEach(async () => {
  learner = await server.signIn('start')
})

const goTo = (study_date: string) => server.control('PUT', 'settings', { study_date })
const device = (action: object) => server.control('POST', 'device', { email: 'start', ...action })
const judge = (word_id: string, judgment: string, mode = 'rage', side = 'study') =>
  device({ do: 'judge', book_id: book, word_id, side, mode, judgment })
/**
 * Days 1 to 7 are the whole study side of this book. The tests of smart review complete them
 * first, and a month later all 30 words are due.
 */
const openReviewSide = () => device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 7 })

interface Queue {
  readonly words: readonly { readonly word_id: string; readonly due: string | null }[]
}

/**
 * The default limits exceed the 30 words of the book, so they cut nothing off. `more` is appended
 * as it stands and has to begin with `&`.
 */
const queue = (limit = 60, newWords = 80, more = '') =>
  learner.ok<Queue>(
    'GET',
    `/learning/fsrs/review-queue?book_id=${book}&limit=${limit}&new_words_daily_limit=${newWords}${more}`,
  )

describe('the next review of a word', () => {
  // `days` counts from the last smart review judgment. With three times 'recognized' the judgments
  // fall on 3, 4 and 5 March 2027, so the word is absent from the queue on 20 March and present on
  // 21 March, 16 days after the last one.
  test.each([
    { strength: 'standard', judgments: ['unknown'], days: 1 },
    { strength: 'standard', judgments: ['fuzzy'], days: 2 },
    { strength: 'standard', judgments: ['recognized'], days: 4 },
    { strength: 'standard', judgments: ['recognized', 'recognized', 'recognized'], days: 16 },
    { strength: 'standard', judgments: ['recognized', 'recognized', 'unknown'], days: 1 },
    { strength: 'relaxed', judgments: ['recognized'], days: 6 },
    { strength: 'firm', judgments: ['recognized', 'recognized'], days: 4 },
  ])('$strength, after $judgments: $days days', async ({ strength, judgments, days }) => {
    await openReviewSide()
    await learner.ok('PUT', '/learning/memory-strength', { memory_strength: strength })
    const respect = wordId('respect')
    // A year later the Days of the plan no longer matter to the interval of the last judgments.
    let date = new Date('2027-03-02')
    await goTo('2027-03-02')
    await judge(respect, 'unknown')
    for (const judgment of judgments) {
      // A date without a time is read as midnight UTC and `toISOString` writes UTC, so adding 24
      // hours gives exactly the next date, whatever the clock changes of the local zone.
      date = new Date(date.getTime() + 86_400_000)
      await goTo(date.toISOString().slice(0, 10))
      await judge(respect, judgment, 'fsrs', 'review')
      // This later 'unknown' comes from another mode and must leave the interval alone. If it
      // counted, 'recognized' would bring the word back after 1 day and not after 4.
      await judge(respect, 'unknown')
    }
    const isDueAfter = async (later: number) => {
      await goTo(new Date(date.getTime() + later * 86_400_000).toISOString().slice(0, 10))
      return (await queue(300)).words.some((entry) => entry.word_id === respect)
    }
    // The awaits run from left to right, so the date only moves forward. Checking the day before
    // as well as the day itself pins the interval exactly; the second check alone would also
    // accept one that is too short.
    expect([await isDueAfter(days - 1), await isDueAfter(days)]).toEqual([false, true])
  })
})

test('smart review takes what is due, then words never judged, within the limits of the day', async () => {
  await openReviewSide()
  await goTo('2026-04-02')
  // 30 words are due against a limit of 20, so the queue reports that the limit cut off due words.
  expect(await queue(20)).toMatchObject({
    total_due: 30,
    due_limited: true,
    limited: true,
    reviews_done_today: 0,
  })
  const [first, second] = (await queue()).words
  await judge(first?.word_id ?? '', 'recognized', 'fsrs', 'review')
  await judge(second?.word_id ?? '', 'recognized', 'rage')
  const later = await queue(20)
  // Judged in another mode, a word stays due; only a learner who says so skips it.
  expect(later).toMatchObject({ total_due: 29, reviews_done_today: 1 })
  // The one review done today counts against the limit of 20, which leaves 19. The judgment under
  // rage does not count.
  expect(later.words).toHaveLength(19)
  // With the first word reviewed, the second leads the queue, and its due date is unchanged by the
  // rage judgment.
  expect(later.words[0]).toEqual(expect.objectContaining({ word_id: second?.word_id, due: second?.due }))
  // Going beyond the target lifts the limit, so all 29 due words come.
  expect((await queue(20, 80, '&beyond_target=true')).words).toHaveLength(29)
  expect(await queue(20, 80, '&skip_other_modes_today=true')).toMatchObject({
    total_due: 28,
    skipped: [{ word_id: second?.word_id, reason: 'judged_today' }],
  })
  expect(await learner.ok('GET', '/progress')).toMatchObject({ fsrs_due_today: 29, fsrs_reviewed_today: 1 })
})

test('the long book looks different in each order', async () => {
  // The first five ids of each order are joined into one text, so three entries in the set mean
  // that no two orders begin alike.
  const beginnings = new Set<string>()
  for (const order of ['day_order', 'frequency', 'random']) {
    const query = `book_id=${bookNamed('b720').id}&side=study&hide_done=false&order=${order}&limit=5`
    const { words } = await learner.ok<Queue>('GET', `/learning/candidates?${query}`)
    beginnings.add(words.map((word) => word.word_id).join())
  }
  expect(beginnings.size).toBe(3)
})

test('a judgment of a list that comes again by itself is answered like a single one', async () => {
  const event_id = randomUUID()
  const item = { event_id, word_id: wordId('respect'), judgment: 'fuzzy' }
  const list = {
    source: 'practice_preview_list',
    book_id: book,
    practice_page: { side: 'study', mode: 'rage' },
    session_id: 'list',
  }
  const judged = await learner.ok('POST', '/learning/judgment-list/judge', { ...list, items: [item] })
  expect(judged).toEqual({ results: [{ event_id, status: 'applied' }] })
  // The same `event_id` arrives again, this time as a bare item without the list around it. It
  // must succeed in the answer form of a single judgment and not be refused as a repeat.
  expect(await learner.ok('POST', '/learning/judge', item)).toMatchObject({
    success: true,
    today_total_seconds: 0,
  })
})

interface Opening {
  readonly kind: string
  readonly resume_drift: Drift | null
  readonly record: { readonly id: string; readonly word_ids: readonly string[]; readonly status: string }
}

const rage = (settings: object = {}) => ({ source: { mode: 'rage', book_id: book }, side: 'study', settings })
const open = (request: object) => learner.ok<Opening>('POST', '/session-records/start', request)
/**
 * Tells what `open` would find without opening anything: after a peek that says 'fresh', `open`
 * still answers 'opened'.
 */
const peek = (request: object) => learner.ok<Opening>('POST', '/session-records/peek', request)

describe('a session record', () => {
  test('fixes its words at its opening and is found again by source, side and settings', async () => {
    expect(await peek(rage())).toEqual({ kind: 'fresh', fresh_queue_total: 6 })
    const opened = await open(rage())
    expect(opened).toMatchObject({ kind: 'opened', record: { queue_total: 6, position: 0 } })
    const { id, word_ids } = opened.record

    const advance = (position: number) => learner.ok('PUT', `/session-records/${id}/advance`, { position })
    // The position only moves forward and stops at the length of the queue: 3 is stored, 1 leaves
    // it at 3, and 99 becomes 6.
    expect(await advance(3)).toEqual({ position: 3 })
    expect(await advance(1)).toEqual({ position: 3 })
    expect(await advance(99)).toEqual({ position: 6 })
    const roster = `/learning/candidates?book_id=${book}&side=study&session_record_id=${id}`
    expect(await learner.ok('GET', roster)).toMatchObject({
      words: word_ids.map((word_id, roster_index) => ({ word_id, roster_index })),
    })

    // The start word plays no part in finding a record again, while `hide_done` does. Even at
    // position 6 of 6 the record stays resumable, because nothing has ended it.
    expect(await peek(rage({ start_word_id: wordId('respect') }))).toMatchObject({ kind: 'resumable' })
    expect(await peek(rage({ hide_done: false }))).toMatchObject({ kind: 'fresh' })
    expect(await open(rage())).toMatchObject({ kind: 'resumed', record: { id } })
    // A restart replaces the record, and the words of the old one can then no longer be fetched.
    expect(await open({ ...rage(), intent: 'restart' })).toMatchObject({ kind: 'opened' })
    expect(await learner.call('GET', roster)).toMatchObject({ status: 409, code: 'CONFLICT' })
  })

  test('can be gone on with after leaving it, not after its end or a week', async () => {
    const { id } = (await open(rage())).record
    const end = (reason: string) => learner.ok('PUT', `/session-records/${id}/end`, { reason, position: 2 })
    await end('exit')
    expect(await peek(rage())).toMatchObject({ kind: 'resumable', record: { id, position: 2 } })
    // Seven days after its opening on 2 March the record has expired.
    await goTo('2026-03-09')
    expect(await peek(rage())).toMatchObject({ kind: 'expired', fresh_queue_total: 6 })
    // Back within the week, age can no longer be what rules the record out, so the 'fresh' below
    // is due to its completion.
    await goTo('2026-03-03')
    await end('complete')
    expect(await peek(rage())).toMatchObject({ kind: 'fresh' })
    const late = { position: 5 }
    // An advance that arrives after the end is answered without an error but changes nothing: the
    // position stays 2.
    expect(await learner.ok('PUT', `/session-records/${id}/advance`, late)).toEqual({ position: 2 })
  })

  test('begins rage at its start word and goes round, without words done there today', async () => {
    const words = (await open(rage({ hide_done: false }))).record.word_ids
    await judge(words[0] ?? '', 'recognized')
    await judge(words[5] ?? '', 'recognized')
    // The start word is itself one of the two words judged in rage today. It is left out like the
    // other, even with `hide_done` off, and the four words before it in the first order still
    // come: 6 - 2 = 4.
    const settings = { hide_done: false, start_word_id: words[5] }
    const { record } = await open({ ...rage(settings), intent: 'restart' })
    expect(record.word_ids).toHaveLength(4)
    expect(record.word_ids).not.toContain(words[0])
    expect(record.word_ids).not.toContain(words[5])
  })

  test('of smart review without a book is one of the active book', async () => {
    await openReviewSide()
    await goTo('2026-04-02')
    const source = { mode: 'fsrs', book_id: null }
    const request = { source, side: 'review', settings: { exclude_unknown: true } }
    const { record } = await open(request)
    // The request names no book, yet a judgment made in b30 shows up in its drift. The reason is
    // 'unknown' because the settings exclude such words.
    await judge(record.word_ids[2] ?? '', 'unknown')
    const { resume_drift } = await peek(request)
    expect(resume_drift?.skip).toMatchObject([{ word_id: record.word_ids[2], reason: 'unknown' }])
  })

  test('tells what was judged elsewhere since, and skips it when the learner says so', async () => {
    const { record } = await open(rage({ exclude_judged: true }))
    const [, second = '', third = ''] = record.word_ids
    // The record has fixed its words already, so these judgments cannot change its queue; they
    // appear as drift at the next peek.
    await device({ do: 'complete_days', book_id: book, side: 'study', from: 1, to: 1 })
    const { resume_drift } = await peek(rage({ exclude_judged: true }))
    expect(resume_drift?.skip).toContainEqual(
      expect.objectContaining({
        word_id: second,
        reason: 'judged',
        place: 'planned_study_day',
        day_number: 1,
      }),
    )
    const decision = {
      target_id: record.id,
      command_id: randomUUID(),
      skip_word_ids: [second, third],
      restore_word_ids: [],
    }
    const request = { ...rage({ exclude_judged: true }), resume_drift_decision: decision }
    // Skipping two of the six words leaves a queue of 4.
    const applied = await open(request)
    expect(applied).toMatchObject({ resume_drift_applied: decision, record: { queue_total: 4 } })
    // Repeating the same command returns the same answer and does not apply the skips a second
    // time.
    expect(await open(request)).toEqual(applied)
    // The same `command_id` with other contents is a conflict and not a repeat.
    const other = { ...request, resume_drift_decision: { ...decision, skip_word_ids: [] } }
    expect(await learner.call('POST', '/session-records/start', other)).toMatchObject({
      code: 'RESUME_DRIFT_COMMAND_CONFLICT',
    })
    // A new command id rules out that conflict, so this refusal comes from a target that is not
    // the record found.
    const gone = { ...decision, command_id: randomUUID(), target_id: randomUUID() }
    expect(
      await learner.call('POST', '/session-records/start', { ...request, resume_drift_decision: gone }),
    ).toMatchObject({ code: 'RESUME_DRIFT_TARGET_CHANGED' })
  })
})
