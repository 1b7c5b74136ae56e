/*
 * Checks the wording and the phase of the home screen by tables of progress records, without
 * rendering anything. Each row overrides a few fields of a sample progress, runs it through
 * homeToday, and compares the result and the text built from it. The last table feeds
 * homeSecondaryActions directly and compares labels only, including their order.
 */
import { expect, test } from 'vitest'
import type { UserProgress } from '@/shared/contracts/books/progress'
import { sampleProgress } from '@/ui/core/books/books.fixture'
import { homeSecondaryActions } from './secondary-actions'
import { completedHeadline, type HomeToday, homeToday, startLabel } from './today'

/**
 * The total is fixed at 30, so task(8) leaves 22 and task(30) is a finished Day.
 */
const task = (completed: number, day_type = 'study') => ({ day_number: 4, day_type, total: 30, completed })
const smartReview = (due: number, reviewed: number) =>
  ({
    current_period: 'maintenance',
    today_task: null,
    fsrs_due_today: due,
    fsrs_reviewed_today: reviewed,
  }) as const

// The expected objects are partial and matched with toMatchObject, so a row checks only the fields
// it names.
test.each<[string, Partial<UserProgress>, Partial<HomeToday>, string]>([
  [
    'a study Day under way',
    { today_task: task(8) },
    { phase: 'task', dayLabel: 'DAY 4', noun: '词', remaining: 22 },
    '继续今日学习',
  ],
  [
    'a review day among the study Days',
    { today_task: task(0, 'review') },
    { phase: 'task', dayLabel: 'DAY 4（复习日）', noun: '词' },
    '开始今日学习',
  ],
  [
    'a Day of reviewing',
    { current_period: 'review', today_task: task(0, 'review') },
    { phase: 'task', dayLabel: '复习 DAY 4', noun: '个' },
    '开始今日复习',
  ],
  ['words due', smartReview(25, 0), { phase: 'maintenance', dayLabel: null }, '开始智能复习'],
  ['more words due', smartReview(5, 20), { phase: 'maintenance' }, '继续智能复习'],
  ['nothing due', smartReview(0, 0), { phase: 'calm' }, '开始智能复习'],
  ['no Day for today', { today_task: null }, { phase: 'noPlan', dayLabel: null }, '开始今日学习'],
])('today is %s', (_name, fields, expected, label) => {
  const progress = sampleProgress('b', fields)
  expect(homeToday(progress)).toMatchObject(expected)
  expect(startLabel(homeToday(progress), progress.fsrs_reviewed_today)).toBe(label)
})

// Twenty seconds of focus must already count as 1 minute, while 0 seconds stays 0. The second row
// has no Day, so its headline falls back to the general one.
test.each<[Partial<UserProgress>, string, number]>([
  [{ today_task: task(30), today_focus: { focus_time_seconds: 20 } }, 'DAY 4 已完成', 1],
  [{ ...smartReview(0, 12), today_focus: { focus_time_seconds: 0 } }, '今天已完成', 0],
])('a finished day is told', (fields, headline, minutesToday) => {
  const today = homeToday(sampleProgress('b', fields))
  expect(today).toMatchObject({ phase: 'completed', minutesToday })
  expect(completedHeadline(today)).toBe(headline)
})

const nothingElse = {
  phase: 'task',
  isReview: false,
  canAssault: false,
  hasJudgedWords: false,
  catchUpCount: 0,
  unjudgedCount: 0,
} as const

// The third row shows that a known record is not enough for the assault: the phase must be
// completed. The fourth has the same facts in that phase, where smart review gives way to it.
test.each([
  [{}, []],
  [
    { hasJudgedWords: true, catchUpCount: 2, unjudgedCount: 1234 },
    ['扫荡复盘', '补学 2', '未判断的词 1,234'],
  ],
  [{ isReview: true, canAssault: true }, ['智能复习']],
  [{ phase: 'completed', isReview: true, canAssault: true }, ['突击复盘', '扫荡复盘']],
] as const)('with %o it offers %o', (facts, labels) => {
  expect(homeSecondaryActions({ ...nothingElse, ...facts }).map(({ label }) => label)).toEqual(labels)
})
