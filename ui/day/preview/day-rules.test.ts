/*
 * Pins down the rules of the Day preview that can be checked without rendering: what a start would
 * carry, what the learner is told about availability, which words are listed, and which kind a Day
 * has. Fixtures build whole entries, words and previews, and each test overrides the fields that
 * its rule depends on. The two constants below are shared by the tests, which spread them into new
 * objects instead of changing them. The cases use small numbers, so each expected figure can be
 * worked out by hand.
 */
import { expect, test } from 'vitest'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { REVIEW_ROUNDS } from '@/shared/contracts/learning/enumerations'
import {
  sampleAttempt,
  sampleDayEntry,
  sampleDayPreview,
  sampleDayWord,
  sampleId,
} from '@/ui/session/endpoints/study.fixture'
import { dayPreviewAvailability } from './day-availability'
import { daySessionFacts } from './day-facts'
import { previewedDayKind } from './day-kind'
import { dayStart } from './day-start'
import { exemptListedWords, listedWords } from './listed-words'

const scope = { will_pass: 2, skipped: 0, queue_total: 2, restart_will_pass: 2 }
const words = [1, 2].map((number) => sampleDayWord(number))

test('what is gone on with stays as it was begun, a fresh start takes the settings', () => {
  const attempt = sampleAttempt({ pass_method: 'spelling', review_queue_order: 'random' })
  const entry = sampleDayEntry({ status: 'continue', attempt })
  const settings = { passMethod: 'judgment', wordOrder: 'frequency' } as const
  const study = sampleDayPreview(words, { session_entry: entry })
  // The attempt wins over the settings here, so 'spelling' comes back although the settings say
  // 'judgment'. toEqual passes over undefined properties, which is why the missing reviewOrder and
  // intent of this study Day need no mention.
  expect(dayStart(study, settings, false)).toEqual({ passMethod: 'spelling' })
  expect(dayStart(study, settings, true)).toEqual({
    passMethod: 'judgment',
    intent: 'restart_with_new_settings',
  })

  const review = sampleDayPreview(words, { mode: 'review', session_entry: entry })
  expect(dayStart(review, settings, false)).toMatchObject({ reviewOrder: 'random' })
  // Neither an order nor a way of passing that only other days offer reaches the server.
  expect(dayStart(review, { passMethod: 'browse', wordOrder: 'frequency' }, true)).toMatchObject({
    passMethod: 'judgment',
    reviewOrder: 'canonical',
  })
})

/**
 * Just the skipping of known words is on, which fits the row below that expects 'known' as the
 * target to adjust.
 */
const skipFlags = {
  skipAnalysisMarked: false,
  skipMnemonicMarked: false,
  skipJudged: false,
  skipKnown: true,
  skipFuzzy: false,
  skipUnknown: false,
}

test.each([
  [{ scope }, { state: 'ready', willPass: 2, skipped: 0 }],
  [
    { can_start: false, scope: { ...scope, will_pass: 0, skipped: 2 } },
    { state: 'empty', reason: '被已认识跳过筛空', adjustTarget: 'known' },
  ],
  [{ can_start: false }, { state: 'empty', reason: '复习 Day 没有安排词' }],
  [
    { status: 'blocked', blocked_reason: '这天没有安排词', can_start: false },
    { state: 'empty', reason: '复习 Day 没有安排词' },
  ],
  [
    { status: 'blocked', blocked_reason: '复习未解锁', can_start: false },
    { state: 'error', message: '这一天的复习还没有解锁。学完前面的 Day 就会解锁。' },
  ],
] as const)('of a Day with %j the learner is told what a start would pass', (fields, expected) => {
  const entry = sampleDayEntry(fields)
  const input = { entry, isReview: true, skipFlags, onRetry() {} }
  // The rows name the part of the answer that matters, so further fields may be added to it
  // without breaking them.
  expect(dayPreviewAvailability({ ...input, isFetching: false })).toMatchObject(expected)
  // Fetching outranks every state in the table, the blocked ones included: the answer is then
  // exactly the loading state, with nothing left over from the old entry.
  expect(dayPreviewAvailability({ ...input, isFetching: true })).toEqual({ state: 'loading' })
})

test('a review Day lists each word once, in the round that it waits in', () => {
  // Word 1 is completed at index 0 alone and so waits in R2; word 2 is completed at indexes 0 and
  // 1 and waits in R3. Each word has one place per round, which listedWords has to fold into one
  // row.
  const [first, second] = [1, 2].map((number) =>
    REVIEW_ROUNDS.map((round, index) => sampleDayWord(number, { round, is_completed: index < number })),
  )
  const listed = listedWords({ mode: 'review', words: [...(first ?? []), ...(second ?? [])] })
  expect(listed).toMatchObject([
    { id: sampleId(1), round: 'R2', isCompleted: false },
    { id: sampleId(2), round: 'R3', isCompleted: false },
  ])
})

test.each([
  [1, 'advances'],
  [2, 'study-review'],
  [3, 'unknown'],
] as const)('study day %i %s', (dayNumber, kind) => {
  const day = { day_progress_id: null, mode: 'study', total_words: 0, status: 'not_started' } as const
  const figures = { completion_percentage: 0, completed_words: 0, exempt_words: 0, is_current_day: false }
  // Day 1 is a study day and day 2 a review day, while day 3 is in no plan. Asked for as study
  // days, they give 'advances', 'study-review' and 'unknown' in that order.
  const days = (['study', 'review'] as const).map((day_type, index) => ({
    ...day,
    ...figures,
    day_type,
    day_number: index + 1,
  }))
  expect(previewedDayKind('study', dayNumber, { days })).toBe(kind)
})

/** The figures of the breakdown as they are summed up. */
function breakdownOf(fields: Partial<DayPreview>): readonly number[] {
  const day = sampleDayPreview(words, fields)
  const facts = daySessionFacts({ day, words: [], pending: null, showInList() {} })
  const detail = facts.find(({ key }) => key === 'scale')?.detail
  // Fails loudly if the scale fact loses its breakdown, where an empty list of figures would be
  // harder to trace.
  if (detail?.kind !== 'breakdown') throw new Error('There is no breakdown')
  // Rows to be subtracted turn negative, so that the figures before the last should add up to the
  // last. parseInt reads the leading number and drops any text after it.
  return detail.rows.map(({ value, subtract }) => Number.parseInt(value, 10) * (subtract ? -1 : 1))
}

// Begun: 30 - 12 - 4 - 6 = 8. Finished: 30 - 4 - 6 = 20, with no row for the completed words,
// since a restart would pass them again. The 6 is what remains of 30 after the 20 of total_words
// and the 4 skipped.
test.each([
  ['begun', { completed_words: 12, will_pass: 8, status: 'continue' }, [30, -12, -4, -6, 8]],
  ['finished', { completed_words: 20, will_pass: 20, status: 'restart' }, [30, -4, -6, 20]],
] as const)(
  'the figures of a Day that is %s add up',
  (_name, { completed_words, will_pass, status }, rows) => {
    const day = { day_total_words: 30, total_words: 20, skipped_total: 4, completed_words }
    const session_entry = sampleDayEntry({ status, scope: { ...scope, will_pass } })
    expect(breakdownOf({ ...day, session_entry })).toEqual(rows)
  },
)

test('words that other books cover are listed once, under the names of those books', () => {
  const exempt = (number: number, bookId: string) => ({
    word_id: sampleId(number),
    spelling: `word${number}`,
    definition_cn: null,
    reference_book_ids: [bookId],
  })
  // Word 2 is both planned and exempt, so its exempt entry is dropped; word 3 is exempt alone and
  // stays, labelled with its book.
  const day = { words, exempt_words: [exempt(2, 'four'), exempt(3, 'six')] }
  expect(exemptListedWords(day, (bookIds) => bookIds.join())).toMatchObject([
    { id: sampleId(3), exemptLabel: 'six' },
  ])
})
