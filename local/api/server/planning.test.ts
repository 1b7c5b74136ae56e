/*
 * Checks how a book's study plan follows the calendar, through a test server whose date the tests
 * set themselves. `server.control` completes Days and moves the date from outside, while `learner`
 * makes the calls of the signed-in account. Most assertions compare two numbers: the box Day that
 * the plan has reached by today's date, and the first Day still unfinished. Completing Day 1 is
 * what starts the plan, so a test that needs a running plan does this before it moves the date.
 */
import { randomUUID } from 'node:crypto'
import { beforeEach, describe, expect, test } from 'vitest'
import { bookNamed } from '../data/catalogue'
import { wordId } from '../data/words/links'
import { serverForTests, type TestClient } from './client.fixture'

const server = serverForTests('2026-03-02')
const book = bookNamed('b30').id
let learner: TestClient

beforeEach(async () => {
  learner = await server.signIn('start')
})

const goTo = (study_date: string) => server.control('PUT', 'settings', { study_date })
const completeDays = (from: number, to: number) =>
  server.control('POST', 'device', {
    email: 'start',
    do: 'complete_days',
    book_id: book,
    side: 'study',
    from,
    to,
  })
const leave = (date: string, request_id?: string) =>
  learner.call('POST', '/calendar/leave', { date, request_id })
const align = (day_number: number) => learner.call('PUT', `/books/${book}/plan-anchor`, { day_number })
const header = async () => (await learner.ok<{ plan_header: object }>('GET', '/calendar')).plan_header
const prompt = async () =>
  (await learner.ok<{ plan_align_prompt: object | null }>('GET', '/progress')).plan_align_prompt

describe('the plan moves on one Day a date', () => {
  // The plan starts on 2 March, so 5 March is box Day 4 and 20 March, which would be Day 19, stays
  // at the last one, 7. A day off on 4 March is not counted: 5 March becomes Day 3 and the finish
  // moves from 8 to 9 March. The prompt needs a box Day at least two past the first unfinished
  // Day, 2, so Day 3 brings none and Day 4 does.
  test.each([
    { date: '2026-03-02', leave: null, box: 1, finish: '2026-03-08', prompts: false, status: 'on_track' },
    { date: '2026-03-03', leave: null, box: 2, finish: '2026-03-08', prompts: false, status: 'on_track' },
    {
      date: '2026-03-04',
      leave: null,
      box: 3,
      finish: '2026-03-08',
      prompts: false,
      status: 'overdue_backfill',
    },
    {
      date: '2026-03-05',
      leave: null,
      box: 4,
      finish: '2026-03-08',
      prompts: true,
      status: 'overdue_backfill',
    },
    {
      date: '2026-03-05',
      leave: '2026-03-04',
      box: 3,
      finish: '2026-03-09',
      prompts: false,
      status: 'overdue_backfill',
    },
    {
      date: '2026-03-20',
      leave: null,
      box: 7,
      finish: '2026-03-08',
      prompts: true,
      status: 'overdue_backfill',
    },
  ])('$date, off on $leave: Day $box', async ({ date, leave: dayOff, box, finish, prompts, status }) => {
    await completeDays(1, 1)
    if (dayOff) await leave(dayOff)
    await goTo(date)
    // Aligning is possible whenever the box Day differs from the first unfinished Day. That
    // includes box Day 1, where the learner is ahead and gets no prompt.
    expect(await header()).toEqual({
      kind: 'in_progress',
      box_day: box,
      first_unfinished: 2,
      total_days: 7,
      finish_date: finish,
      can_align: box !== 2,
    })
    expect((await prompt()) !== null).toBe(prompts)
    expect(await learner.ok('GET', `/books/${book}/review-access`)).toMatchObject({
      study_stage_status: status,
    })
  })
})

test('the offer to align is answered once, and returns after plan and progress have met and parted', async () => {
  expect(await align(1)).toMatchObject({ status: 409, code: 'PLAN_NOT_STARTED' })
  await completeDays(1, 1)
  await goTo('2026-03-06')
  expect(await align(8)).toMatchObject({ status: 409, code: 'PLAN_ALIGN_DAY_OUT_OF_RANGE' })
  // Day 5 is tied to 6 March and counting goes on from there, so 7 March is Day 6 and 8 March is
  // Day 7.
  expect((await align(5)).data).toMatchObject({ anchor_date: '2026-03-06', box_day: 5, set_by: 'user' })
  await goTo('2026-03-07')
  // Day 6 against unfinished Day 2 would be gap enough for a prompt, but the alignment has
  // answered it.
  expect(await prompt()).toBeNull()

  // Now the first unfinished Day is 5 and the box Day 6, which is close enough to count as met. A
  // date later the gap is two again, and the prompt returns.
  await completeDays(2, 4)
  expect(await prompt()).toBeNull()
  await goTo('2026-03-08')
  expect(await prompt()).toMatchObject({ box_day: 7, first_unfinished: 5 })
  await completeDays(5, 7)
  // Day 3 is within the book, so the refusal comes from the finished study side and not from the
  // range.
  expect(await align(3)).toMatchObject({ status: 409, code: 'PLAN_STUDY_FINISHED' })
  expect(await header()).toEqual({ kind: 'study_finished' })
})

test('a mark alone starts no plan', async () => {
  await server.control('POST', 'device', { email: 'start', do: 'mark', word_id: wordId('respect') })
  expect(await header()).toEqual({ kind: 'not_started' })
})

test('a Day without words puts nobody behind', async () => {
  const oral = bookNamed('oral').id
  const firstDay = { do: 'complete_days', book_id: oral, side: 'study', from: 1, to: 1 }
  await server.control('POST', 'device', { email: 'start', ...firstDay })
  const plan = () => learner.ok('GET', `/books/${oral}/plan?mode=study`)
  // By the count of the other book, this date would be Day 4 against unfinished Day 2 and would
  // prompt. Here the prompt comes one date later.
  await goTo('2026-03-05')
  expect(await plan()).toMatchObject({ plan_align_prompt: null })
  await goTo('2026-03-06')
  expect(await plan()).toMatchObject({ plan_align_prompt: { box_day: 5, first_unfinished: 2 } })
})

describe('a day off', () => {
  test('is refused with the reason that the learner reads', async () => {
    expect(await leave('2026-03-03')).toMatchObject({ code: 'LEAVE_PLAN_NOT_STARTED' })
    await completeDays(1, 1)
    // The order matters, because each accepted date stays taken for the rows after it. 3 and 4
    // March use up the two days off of that week, asking again for 4 March is accepted, and 5
    // March is one too many. 9 March is a Monday and falls under the next week's quota. Code 0
    // means success.
    const refusals = [
      ['2026-03-01', 'LEAVE_DATE_PAST'],
      ['2026-04-02', 'LEAVE_DATE_TOO_FAR'],
      ['2026-03-32', 'VALIDATION_ERROR'],
      ['2026-03-02', 'LEAVE_DAY_STUDIED'],
      ['2026-03-03', 0],
      ['2026-03-04', 0],
      ['2026-03-04', 0],
      ['2026-03-05', 'LEAVE_QUOTA_EXHAUSTED'],
      ['2026-03-09', 0],
    ] as const
    for (const [date, code] of refusals)
      expect({ date, code: (await leave(date)).code }).toEqual({ date, code })
  })

  test('asked for twice with one id is taken once', async () => {
    await completeDays(1, 1)
    const request_id = randomUUID()
    expect((await leave('2026-03-03', request_id)).data).toMatchObject({ replayed: false, week: { used: 1 } })
    expect((await leave('2026-03-03', request_id)).data).toMatchObject({ replayed: true, week: { used: 1 } })
    // An id belongs to the date it was first sent with, so it cannot be used for another.
    expect(await leave('2026-03-04', request_id)).toMatchObject({ code: 'LEAVE_REQUEST_ID_REUSED' })
  })

  test('moves the plan back also when it begins on that day', async () => {
    await completeDays(1, 1)
    await goTo('2026-03-04')
    await align(6)
    await leave('2026-03-04')
    await leave('2026-03-06')
    expect(await header()).toMatchObject({ box_day: 6, finish_date: '2026-03-07' })
    const { calendar } = await learner.ok<{ calendar: { facts: { plan_day: number | null } }[] }>(
      'GET',
      '/calendar?month=2026-03',
    )
    // The slice covers 3 to 8 March. With Day 6 aligned to 4 March and both 4 and 6 March off, Day
    // 6 falls on 5 March and Day 7 on 7 March.
    expect(calendar.slice(2, 8).map(({ facts }) => facts.plan_day)).toEqual([null, null, 6, null, 7, null])
    await align(7)
    expect(await header()).toMatchObject({ box_day: 7, finish_date: '2026-03-05' })
  })

  test('neither adds to the streak nor breaks it, and is given back by studying', async () => {
    await completeDays(1, 1)
    await leave('2026-03-03')
    await leave('2026-03-04')
    await goTo('2026-03-04')
    // Only 2 March was studied; the two days off leave the streak at 1.
    expect(await learner.ok('GET', '/progress')).toMatchObject({ consecutive_days_all_books: 1 })
    // Studying on 4 March cancels that day off, and the one on 3 March bridges the gap, so the
    // streak becomes 2.
    await completeDays(2, 2)
    expect(await learner.ok('GET', '/progress')).toMatchObject({ consecutive_days_all_books: 2 })
    const { calendar } = await learner.ok<{ calendar: object[] }>('GET', '/calendar?month=2026-03')
    expect(calendar.slice(2, 4)).toMatchObject([
      { status: 'leave', leave_action: null },
      { status: 'learned', facts: { leave: false, studied_study_days: [2] } },
    ])
    // 5 March passed with neither study nor a day off, which ends the streak.
    await goTo('2026-03-06')
    expect(await learner.ok('GET', '/progress')).toMatchObject({ consecutive_days_all_books: 0 })
  })
})
