/*
 * Checks what a Day offers and where each action leads, as plain values without a page or router.
 * The first table covers labels, the second the targets or the reasons for having none, and the
 * last test the way to the words left behind.
 */
import { expect, test } from 'vitest'
import {
  catchUpTarget,
  type DayActionSubject,
  dayActions,
  primaryDayAction,
  resolveDayActionTarget,
} from './day-actions'

const day: DayActionSubject = { dayNumber: 3, mode: 'study', status: 'not_started' }

// Each row overrides a part of `day`. For a completed Day the two labels part ways: the primary
// action studies again, while the one beside it is a recap.
test.each<[Partial<DayActionSubject>, string, string]>([
  [{}, '开始学习', '开始学习'],
  [{ status: 'in_progress', mode: 'review' }, '继续复习', '继续复习'],
  [{ status: 'completed' }, '重新学习', '突击复盘'],
])('a Day that is %o offers %s', (fields, primary, beside) => {
  expect(primaryDayAction({ ...day, ...fields }).label).toBe(primary)
  expect(dayActions({ ...day, ...fields }).map(({ label }) => label)).toEqual([beside])
})

const recapOf = (dayId: string) => ({
  to: '/recap/assault/$dayId',
  params: { dayId },
  search: { book_id: 'b', mode: 'study' },
})

// The third column lists only the fields that matter to the case; the result may hold more, but a
// `target` named here has to match as a whole.
test.each<[string, Parameters<typeof resolveDayActionTarget>[0], object]>([
  [
    'studying leads to the preview, whatever the status',
    { bookId: 'b', day: { ...day, status: 'completed' }, action: 'study' },
    {
      target: {
        to: '/learn/preview/$bookId/$mode/$dayNumber',
        params: { bookId: 'b', mode: 'study', dayNumber: '3' },
      },
    },
  ],
  [
    'a recap finds the record in the plan, on the same side',
    {
      bookId: 'b',
      day,
      action: 'recap',
      planDays: [
        { ...day, mode: 'review', dayProgressId: 'other side' },
        { ...day, dayProgressId: 'p3' },
      ],
    },
    { target: recapOf('p3') },
  ],
  [
    'a recap without any record waits',
    { bookId: 'b', day, action: 'recap' },
    { title: '这一天的记录还在准备' },
  ],
  [
    'nothing goes without a book',
    { bookId: null, day: { ...day, mode: 'review' }, action: 'study' },
    { title: '无法进入复习' },
  ],
])('%s', (_name, request, expected) => {
  expect(resolveDayActionTarget(request)).toEqual(expect.objectContaining(expected))
})

// The Days come unsorted, so taking the first would give 7 instead of 3.
test('catching up begins with the smallest Day and its unlearned words', () => {
  expect(catchUpTarget('b', [7, 3, 12])).toEqual({
    to: '/learn/preview/$bookId/$mode/$dayNumber',
    params: { bookId: 'b', mode: 'study', dayNumber: '3' },
    search: { filter: 'unlearned' },
  })
  expect(catchUpTarget('b', [])).toBeNull()
})
