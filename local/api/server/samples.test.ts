/*
 * Checks that the sample accounts hold the data that screens rely on. Each test signs in to an
 * account by name and reads its state through ordinary calls, with the server's date starting at 2
 * March 2026. The expected numbers belong to the sample data and that date, so a change to either
 * has to be matched here.
 */
import { describe, expect, test, vi } from 'vitest'
import { bookNamed } from '../data/catalogue'
import { serverForTests } from './client.fixture'

// The account with more than a year of history takes a while to come into being on a busy machine.
vi.setConfig({ testTimeout: 30_000 })

const server = serverForTests('2026-03-02')

const goTo = (study_date: string) => server.control('PUT', 'settings', { study_date })

describe('a sample account begins where its screens need it', () => {
  // Only the named fields are compared. A `null` is still a demand: the field has to be there and
  // be null, so `plan_align_prompt: null` checks that no prompt greets the learner.
  test.each([
    ['start', { current_period: 'study', today_task: { day_number: 1, total: 6 }, fsrs_due_today: 0 }],
    ['other', { today_task: { day_number: 2 }, plan_align_prompt: { box_day: 6, first_unfinished: 2 } }],
    [
      'review',
      {
        current_period: 'review',
        today_task: { day_number: 1, total: 100, completed: 0 },
        fsrs_due_today: 150,
        fsrs_reviewed_today: 0,
        latest_judgment_stats: { unjudged: 5 },
        plan_align_prompt: null,
      },
    ],
    ['due', { current_period: 'maintenance', today_task: null, fsrs_due_today: 25 }],
    [
      'browse',
      { today_task: { day_number: 41 }, latest_judgment_stats: { unjudged: 600 }, plan_align_prompt: null },
    ],
    ['notebook', { today_task: { day_number: 14 }, plan_align_prompt: null }],
    [
      'middle',
      {
        today_task: { day_number: 2, total: 6 },
        book_progress: { study_mode_completed_days: 1, unfinished_study_days: [] },
        latest_judgment_stats: { unjudged: 2 },
        plan_align_prompt: null,
      },
    ],
  ])('%s', async (name, progress) => {
    expect(await (await server.signIn(name)).ok('GET', '/progress')).toMatchObject(progress)
  })
})

test('the learner in the middle has left a Day, a practice and an older one, with marks and notes', async () => {
  const learner = await server.signIn('middle')
  const book = bookNamed('b30').id
  expect(await learner.ok('GET', `/learning/preview?book_id=${book}&mode=study&day_number=2`)).toMatchObject({
    session_entry: { status: 'continue', attempt: { position: 2, queue_total: 6 }, resume_drift: null },
  })
  const grades = await learner.ok('GET', '/data-center/latest-judgment')
  expect(grades).toMatchObject({ recognized: 3, fuzzy: 3, unknown: 2, unjudged: 2 })
  // As the application asks before anything was changed in it.
  const practice = (mode: string) => ({
    source: { mode, book_id: book },
    side: 'study',
    settings: { scheme: 'coverage', order: 'frequency', hide_done: false },
  })
  // Settings take part in finding a record again, so these must be the ones that the sample
  // records were made with. Only the mode differs between the two calls: the rage record can be
  // resumed, while the speed record is too old.
  const peek = (mode: string) => learner.ok('POST', '/session-records/peek', practice(mode))
  expect(await peek('rage')).toMatchObject({ kind: 'resumable', record: { position: 2 }, resume_drift: null })
  expect(await peek('speed')).toMatchObject({ kind: 'expired' })
  const { notes, marks } = await server.control<{ notes: object[]; marks: object[] }>(
    'GET',
    'state?email=middle',
  )
  expect([notes.length, marks.length]).toEqual([3, 3])
})

test('the long history fills a year, and a week away makes more words due and ends the streak', async () => {
  const learner = await server.signIn('review')
  interface Center {
    readonly overview: { readonly current_streak_days: number }
    readonly heatmap: { readonly days: readonly { readonly words: number; readonly leave: boolean }[] }
  }
  // A function, because the figures are read again after the date has moved.
  const center = () => learner.ok<Center>('GET', '/data-center')
  const { overview, heatmap } = await center()
  // These are lower bounds, so small changes to the generated history don't break the test.
  expect(overview.current_streak_days).toBeGreaterThan(20)
  expect(heatmap.days.filter((day) => day.words > 0).length).toBeGreaterThan(300)
  expect(heatmap.days.filter((day) => day.leave).length).toBeGreaterThan(10)
  expect(await learner.ok('GET', '/notifications/unread-count')).toEqual({ unread_count: 230 })
  const counts = `/vocabulary/filter-counts?filter_book_id=${bookNamed('b720').id}`
  const { unknown_count } = await learner.ok<{ unknown_count: { all: number; values: object[] } }>(
    'GET',
    counts,
  )
  expect(unknown_count.all).toBe(60)
  expect(unknown_count.values.at(-1)).toMatchObject({ value: '3' })

  // A week passes without study or a day off. More words fall due than the 150 of 2 March, and the
  // streak drops to 0.
  await goTo('2026-03-09')
  const later = await learner.ok<{ fsrs_due_today: number }>('GET', '/progress')
  expect(later.fsrs_due_today).toBeGreaterThan(150)
  expect((await center()).overview.current_streak_days).toBe(0)
})

test('the long notebook holds every kind of entry, the odd ones too', async () => {
  const learner = await server.signIn('notebook')
  // The kinds add up to the total: 200 words and four times 15 word parts make 260.
  expect(await learner.ok('GET', '/vocabulary/stats')).toMatchObject({
    total: 260,
    word_count: 200,
    prefix_count: 15,
    suffix_count: 15,
    root_count: 15,
    base_count: 15,
  })
  interface Page {
    readonly items: readonly {
      readonly spelling: string
      readonly definition_cn: string | null
      readonly target_type_id: number
      readonly unknown_count: number
      readonly related_words?: readonly object[]
    }[]
    readonly cursor: string | null
    readonly hasMore: boolean
  }
  const items = []
  // The empty text starts the loop and `null` ends it. On the first round `cursor &&` yields the
  // empty text, so no cursor is sent; later rounds pass on the one from the page before. With full
  // pages of 100, the 260 entries take three rounds.
  for (let cursor: string | null = ''; cursor !== null; ) {
    const page: Page = await learner.ok('GET', `/vocabulary?limit=100${cursor && `&cursor=${cursor}`}`)
    items.push(...page.items)
    cursor = page.cursor
  }
  expect(items).toHaveLength(260)
  expect(items[250]?.target_type_id).toBe(1)
  // `sort` compares as texts, which gives the right order here because the counts have one digit.
  expect([...new Set(items.map((item) => item.unknown_count))].sort()).toEqual([0, 1, 2, 3, 5])
  expect(items.filter((item) => item.spelling === '')).toHaveLength(1)
  // The entry without a spelling is checked on its own above and left out here. Two entries
  // without a meaning remain: one with no related words, where a missing list counts as 0, and one
  // with a single related word.
  const withoutMeaning = items.filter((item) => item.spelling !== '' && item.definition_cn === null)
  expect(withoutMeaning.map((item) => item.related_words?.length ?? 0).sort()).toEqual([0, 1])
})
