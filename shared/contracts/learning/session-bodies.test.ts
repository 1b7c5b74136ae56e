/*
 * Fixes which request bodies the learning contracts accept and where a refused one is faulted. The
 * learning session tests spread a small change over a base body, parse the result and compare the
 * paths of the issues, so the order of the reports is held as well. Session record starts are
 * given as whole bodies. The last tests also read parsed values, to hold the defaults, the page
 * limit and the counting of repeated book ids.
 */
import { describe, expect, test } from 'vitest'
import type { z } from '@/shared/contracts/content/schema'
import { BookScopeRequest } from './book-scope'
import { LearningSessionEndRequest, LearningSessionStartRequest } from './learning-sessions'
import { SessionRecordListQuery, SessionRecordStartRequest } from './session-records'

const BOOK = '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b'
const DAY = '7c9e6679-7425-40de-944b-e07fc1f90ae7'
/**
 * Takes one digit, since the zero before it is fixed: `at(10)` would give `08:010`, which is no
 * valid time.
 */
const at = (minute: number) => `2026-03-01T08:0${minute}:00.000Z`

/**
 * Gives the path of each issue, joined by dots, such as `interaction_ats.2`. An issue on the body
 * itself has an empty path, so its code stands in, as with `unrecognized_keys`. A valid body
 * yields an empty list.
 */
function faults(schema: z.ZodType, body: unknown): string[] {
  const { error } = schema.safeParse(body)
  return (error?.issues ?? []).map((issue) => issue.path.join('.') || issue.code)
}

describe('the start of a learning session', () => {
  // Passes as it stands, which the first row shows with its empty change. A fault in a later row
  // therefore comes from that row's change.
  const rage = { id: 'rage:study:1', book_id: BOOK, mode: 'rage', side: 'study', started_at: at(0) }

  test.each([
    ['a book and no Day', {}, []],
    ['the notebook with a book', { mode: 'vocabulary' }, ['book_id']],
    ['a mode without its book', { book_id: null }, ['book_id']],
    ['reading a Day again', { mode: 'rebrowse', day_id: DAY, pass_method: 'browse' }, []],
    ['reading again without the Day, or a book', { mode: 'rebrowse', book_id: null }, ['book_id', 'day_id']],
    ['a Day in another mode', { mode: 'speed', day_id: DAY }, ['day_id']],
    ['an id that would not fit a path', { id: 'a/b' }, ['id']],
    ['an unknown field hides the broken rules', { mode: 'vocabulary', extra: 1 }, ['unrecognized_keys']],
  ])('%s', (_, change, expected) => {
    expect(faults(LearningSessionStartRequest, { ...rage, ...change })).toEqual(expected)
  })
})

describe('the end of a learning session', () => {
  // Ten words without ratings leave room to break the sum: 4 + 4 + 3 ratings make 11, one more
  // than `word_count`.
  const judged = {
    ended_at: at(9),
    duration_ms: 60_000,
    word_count: 10,
    recognized_count: 0,
    fuzzy_count: 0,
    unknown_count: 0,
  }
  // Valid together with the base. The last row moves the place to 11 in a queue of 10 and adds 11
  // unknown ratings. The fault of rating words read again lands on `recognized_count`, although
  // that figure is 0 there.
  const reread = {
    last_interaction_at: at(3),
    rebrowse_position: { position: 3, queue_total: 10 },
    browsed_word_count: 4,
  }

  test.each([
    ['more ratings than words', { recognized_count: 4, fuzzy_count: 4, unknown_count: 3 }, ['word_count']],
    ['words read again', reread, []],
    ['a figure that the server cannot store', { word_count: 2_147_483_648 }, ['word_count']],
    ['words read again and rated', { ...reread, recognized_count: 1 }, ['recognized_count']],
    ['no time of reading', { browsed_word_count: 4 }, ['interaction_ats']],
    ['both forms of it', { ...reread, interaction_ats: [at(1)] }, ['interaction_ats']],
    ['a time alone', { last_interaction_at: at(3) }, ['rebrowse_position', 'browsed_word_count']],
    [
      'only the first step back in time',
      { interaction_ats: [at(1), at(3), at(2), at(1)], browsed_word_count: 4 },
      ['interaction_ats.2'],
    ],
    ['an empty list of times', { interaction_ats: [], browsed_word_count: 4 }, ['interaction_ats']],
    [
      'a place beyond the queue, beside another broken rule',
      { ...reread, rebrowse_position: { position: 11, queue_total: 10 }, unknown_count: 11 },
      ['word_count', 'rebrowse_position.position', 'recognized_count'],
    ],
  ])('%s', (_, change, expected) => {
    expect(faults(LearningSessionEndRequest, { ...judged, ...change })).toEqual(expected)
  })
})

describe('the start of a session record', () => {
  // An empty `fsrs_targets` still counts as given. A field that the source does not know is
  // faulted at `source`, the object that holds it, but an unknown mode at `source.mode`.
  test.each([
    [{ source: { mode: 'fsrs', book_id: null }, side: 'study' }, ['side']],
    [{ source: { mode: 'vocabulary' }, side: 'study', fsrs_targets: {} }, ['side', 'fsrs_targets']],
    [{ source: { mode: 'rage', book_id: BOOK }, side: 'study', fsrs_targets: {} }, ['fsrs_targets']],
    [{ source: { mode: 'speed', book_id: BOOK, day_id: DAY }, side: 'study' }, ['source']],
    [{ source: { mode: 'browse' }, side: 'study' }, ['source.mode']],
    [{ source: { mode: 'fsrs', book_id: BOOK }, side: 'review', settings: { scheme: '快' } }, []],
  ])('%j', (body, expected) => {
    expect(faults(SessionRecordStartRequest, body)).toEqual(expected)
  })

  test('settings left out take their defaults', () => {
    const { settings, intent } = SessionRecordStartRequest.parse({
      source: { mode: 'vocabulary' },
      side: 'review',
      settings: { filter: {} },
    })
    expect(intent).toBe('continue')
    expect(settings).toMatchObject({
      pass_method: 'judgment',
      scheme: 'default',
      exclude_known: false,
      order: 'day_order',
      hide_done: true,
      filter: { query: '', book_id: null, sort_by: 'created_at', sort_order: 'DESC' },
    })
  })
})

test.each([
  ['30', 30],
  [undefined, 20],
  ['0', null],
  ['101', null],
  ['ten', null],
])('a list of session records asked for with the limit %s', (limit, expected) => {
  // A refused query has no `data`, so null stands for refusal here, while a missing limit comes
  // out as 20.
  expect(SessionRecordListQuery.safeParse({ limit }).data?.limit ?? null).toBe(expected)
})

test('reference books count once each, in the order in which they were named', () => {
  // Replaces just the first group of the id, from 10000000 to 10000050, so the 51 ids differ and
  // keep their form.
  const ids = Array.from({ length: 51 }, (_, n) => BOOK.replace('3f2b8c1e', String(10_000_000 + n)))
  const fifty = ids.slice(0, 50)
  // The list has 51 entries but 50 different ids, and it passes because the repeated first id is
  // dropped.
  expect(BookScopeRequest.parse({ reference_book_ids: [...fifty, ids[0]] }).reference_book_ids).toEqual(fifty)
  expect(faults(BookScopeRequest, { reference_book_ids: ids })).toEqual(['reference_book_ids'])
})
