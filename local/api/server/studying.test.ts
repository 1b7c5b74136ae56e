import { randomUUID } from 'node:crypto'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { type SeedIds, type TestClient, TestServer } from './test-client'

const server = new TestServer()
let book = ''

beforeAll(async () => {
  await server.start()
  book = (await server.control<SeedIds>('GET', 'seed')).books.b30?.id ?? ''
})
afterAll(() => server.end())
beforeEach(() => server.control('POST', 'reset', { study_date: '2026-03-02' }))

interface Attempt {
  readonly id: string
  readonly position: number
  readonly queue_total: number
}

interface DaySession {
  readonly progress_id: string
  readonly current_index: number
  readonly total_words: number
  readonly all_words_excluded: boolean
  readonly session_words: readonly { readonly id: string; readonly review_round?: string }[]
  readonly judgment_history: readonly { readonly judgment: string }[]
  readonly session_entry: { readonly attempt: Attempt | null }
}

interface Preview {
  readonly day_id: string
  readonly total_words: number
  readonly completed_words: number
  readonly session_entry: {
    readonly status: string
    readonly can_start: boolean
    readonly scope: { readonly will_pass: number; readonly skipped: number } | null
  }
}

const preview = (learner: TestClient, day: number, more = '') =>
  learner.ok<Preview>('GET', `/learning/preview?book_id=${book}&mode=study&day_number=${day}${more}`)
const start = (learner: TestClient, dayId: string, body: object = {}) =>
  learner.ok<DaySession>('POST', `/learning/day/${dayId}/start`, { visit_id: randomUUID(), ...body })

function judgment(session: DaySession, place: number, more: object = {}) {
  return {
    event_id: randomUUID(),
    word_id: session.session_words[place]?.id,
    judgment: 'recognized',
    side: 'study',
    mode: 'planned',
    day_id: session.progress_id,
    judgment_order: place,
    timestamp: new Date().toISOString(),
    is_correction: false,
    attempt_id: session.session_entry.attempt?.id,
    expected_position: place,
    ...more,
  }
}

async function studyDay(learner: TestClient, day: number) {
  const { day_id } = await preview(learner, day)
  const session = await start(learner, day_id)
  for (const place of session.session_words.keys()) {
    await learner.ok('POST', '/learning/judge', judgment(session, place))
  }
  const attempt_id = session.session_entry.attempt?.id
  return learner.ok('POST', `/learning/day/${day_id}/complete`, { attempt_id })
}

test('a Day studied to its end is completed in the plan, the calendar, the progress and the data center', async () => {
  const learner = await server.signIn('start')
  expect(await studyDay(learner, 1)).toMatchObject({
    dayProgress: { status: 'completed' },
    settlement: { day_remaining_tasks: 0, skip_history: { segments: [{ id: 'opening' }] } },
  })

  const { days } = await learner.ok<{ days: object[] }>('GET', `/books/${book}/plan?mode=study`)
  expect(days[0]).toMatchObject({ status: 'completed', completed_words: 6, is_current_day: true })
  expect(await learner.ok('GET', '/progress')).toMatchObject({
    current_period: 'study',
    today_task: { day_number: 1, total: 6, completed: 6 },
    consecutive_days_all_books: 1,
    book_progress: { total_words_learned: 6, study_mode_completed_days: 1 },
  })
  const month = await learner.ok<{ calendar: object[] }>('GET', '/calendar')
  expect(month.calendar[1]).toMatchObject({
    status: 'learned',
    leave_action: null,
    facts: { studied_study_days: [1], plan_day: 1 },
  })
  expect(await learner.ok('GET', '/calendar/day?date=2026-03-02')).toMatchObject({
    new_words: 6,
    review_words: 0,
    total_words: 6,
    plan: { day_number: 1, words: 6 },
  })
  const center = await learner.ok<{ heatmap: { days: object[] } }>('GET', '/data-center')
  expect(center).toMatchObject({
    overview: { best_day_words: 6, current_streak_days: 1 },
    study_time: { total_words_learned: 6, unscheduled_words: 0, active_days: 1 },
  })
  expect(center.heatmap.days.at(-1)).toEqual({ date: '2026-03-02', words: 6, leave: false })
})
