/*
 * Checks the title, target and caption of a record side by side. Each row of the table merges a
 * source and some fields into a sample record, then expects one title and one route from it. The
 * caption has its own test for ratio, duration, time and status.
 */
import { expect, test } from 'vitest'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { studyRecordTarget } from './study-record-target'
import { studyRecordCaption, studyRecordTitle } from './study-record-texts'

const bookId = sampleId(900)
const dayId = sampleId(1)
/**
 * Stage and Day number differ on purpose from the record's side and its `day_number` of 9 below,
 * so the row shows which of them is used.
 */
const assault = { kind: 'assault', day_id: dayId, day_number: 4, stage: 'review' } as const
const recap = { mode: 'recap' as const, book_id: bookId, word_ids: [sampleId(2)] }

// The two rows that end at the book plan lack something: the first names no book for 'fsrs', the
// last has no Day to reopen.
test.each<[SessionRecord['source'], Partial<SessionRecord>, string, string, object]>([
  [
    { mode: 'rage', book_id: bookId, day_number: null },
    { side: 'review' },
    '狂暴复习 · 样书',
    '/learn/rage/$bookId',
    { side: 'review' },
  ],
  [{ mode: 'fsrs', book_id: null }, {}, '智能复习 · 全部词书', '/book-plan', { mode: 'study' }],
  [{ mode: 'fsrs', book_id: bookId }, {}, '智能复习 · 样书', '/learn/fsrs/$bookId', {}],
  [{ mode: 'vocabulary' }, {}, '生词本复习 · 生词本', '/vocabulary/batch-study', {}],
  [
    { ...recap, entry: assault },
    { day_number: 9 },
    '复盘临时判断 · 样书 · Day 4',
    '/recap/assault/$dayId',
    { book_id: bookId, mode: 'review' },
  ],
  [
    { ...recap, entry: { kind: 'sweep' } },
    {},
    '复盘临时判断 · 样书',
    '/recap/sweep',
    { book_id: bookId, mode: 'study' },
  ],
  [
    { mode: 'planned', day_id: dayId },
    { day_number: 3, book_name: null },
    '规划学习 · Day 3',
    '/learn/preview/$bookId/$mode/$dayNumber',
    {},
  ],
  [{ mode: 'rebrowse', day_id: dayId }, { book_name: null }, '复看学习', '/book-plan', { mode: 'study' }],
])('%o with %o is "%s" and leads to %s', (source, fields, title, to, search) => {
  const record = sampleSessionRecord([], { source, ...fields })
  expect(studyRecordTitle(record)).toBe(title)
  // Without its book or Day a record cannot be gone on with: the plan only shows the side.
  const record_intent = to === '/book-plan' ? undefined : { id: record.id, intent: 'continue' }
  // `objectContaining` compares just `to` and `search`, so the route params stay unchecked. No
  // time is passed, and the resulting undefined `chosen_at` counts as equal to a missing key.
  expect(studyRecordTarget(record, 'continue')).toEqual(
    expect.objectContaining({ to, search: { ...search, ...(record_intent && { record_intent }) } }),
  )
})

test('a record says how far it went, how long it took and when', () => {
  const record = sampleSessionRecord([], { position: 12, queue_total: 1200, duration_ms: 185_400 })
  expect(studyRecordCaption(record)).toBe('12/1,200 · 用时 3 分 5 秒 · 3/1 10:00 · 未结束')
  // A duration of 0 takes its whole part out of the caption, separator included.
  expect(studyRecordCaption({ ...record, duration_ms: 0, status: 'expired' })).toBe(
    '12/1,200 · 3/1 10:00 · 已过期',
  )
})
