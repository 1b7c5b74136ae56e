/*
 * Checks the rules behind the plan page without drawing anything: which side is shown, which Days
 * lock reviewing, when progress figures can be trusted, which facts are told, and which failure
 * replaces the Days. The tests call plain functions with small variations of shared samples. Where
 * a result holds text, the exact Chinese wording is mostly part of the expectation.
 */
import { expect, test } from 'vitest'
import type { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { APIError } from '@/shared/contracts/failures/api-error'
import { samplePlanDay } from '@/ui/core/books/books.fixture'
import { latestJudgmentBlock, spokenProgress } from './latest-judgment-block'
import { planFacts } from './plan-facts'
import { planFailureOf } from './plan-failure'
import { lockingDays, shownSide, sideStatusOf } from './plan-side'

/**
 * The uncompleted Days are out of order and name Day 3 twice on purpose, so that the tests notice
 * if either is passed on.
 */
const locked: ReviewAccess = {
  is_unlocked: false,
  uncompleted_study_days: [3, 2, 3],
  lock_reason: null,
  study_stage_status: 'on_track',
  current_study_day: 2,
}
const open: ReviewAccess = { ...locked, is_unlocked: true, uncompleted_study_days: [] }

test('reviewing shows unasked once it is open, and never before', () => {
  // Each row is the side asked for, and each column the access: unanswered, locked, open. Asking
  // for review doesn't help while it is locked, and asking for study still wins once it is open.
  const sides = [undefined, 'study', 'review'] as const
  expect(sides.map((asked) => [undefined, locked, open].map((access) => shownSide(asked, access)))).toEqual([
    ['study', 'study', 'review'],
    ['study', 'study', 'study'],
    ['study', 'study', 'review'],
  ])
  // The side is pending only while the answer could still change it. Asking for study, or having
  // no book, settles it even before the access arrives.
  const unanswered = { bookId: 'b', askedSide: undefined, access: undefined }
  expect(sideStatusOf({ ...unanswered, isAccessPending: true })).toBe('pending')
  expect(sideStatusOf({ ...unanswered, isAccessPending: false })).toBe('unknown')
  expect(sideStatusOf({ ...unanswered, isAccessPending: true, askedSide: 'study' })).toBe('known')
  expect(sideStatusOf({ ...unanswered, isAccessPending: true, bookId: null })).toBe('known')
})

test('nobody is told that all Days are done while Days of the other side are still on screen', () => {
  const days = [1, 2, 3].map((dayNumber) => samplePlanDay(dayNumber))
  // Null means that the Days at hand can't tell, because they belong to the review side or haven't
  // arrived; an empty list means that nothing locks reviewing.
  expect(lockingDays(locked, days)).toEqual(days.slice(1))
  expect(
    lockingDays(
      locked,
      days.map((day) => ({ ...day, mode: 'review' })),
    ),
  ).toBeNull()
  expect(lockingDays(locked, undefined)).toBeNull()
  expect(lockingDays(open, days)).toEqual([])
})

const planned = { finished: 10, in_progress: 5, not_started: 25 }
const graded = { recognized: 8, fuzzy: 2, unknown: 1 }

// The grades add up to 11. With 12 studied words, one unjudged word fits and is derived if
// missing, while an explicit 0 contradicts the sum. Ten studied words would leave −1 unjudged, and
// a total of 11 is less than the 12 studied.
test('progress that contradicts itself is not shown', () => {
  const cases = [
    ['study', { ...graded, studied: 12, unjudged: 1, total: 30 }, 'block'],
    ['study', { ...graded, studied: 12, total: 30 }, 'block'],
    ['study', graded, 'block'],
    ['study', { ...graded, studied: 12, unjudged: 0, total: 30 }, 'inconsistent'],
    ['study', { ...graded, studied: 10, total: 30 }, 'inconsistent'],
    ['study', { ...graded, studied: 12, unjudged: 1, total: 11 }, 'inconsistent'],
    ['review', graded, 'unsupported'],
    ['review', { planned_review_words: planned }, 'block'],
    ['review', { planned_review_words: planned, review: { ...graded, reviewed: 11 } }, 'block'],
    ['review', { planned_review_words: planned, review: { ...graded, reviewed: 12 } }, 'inconsistent'],
    ['review', { planned_review_words: { ...planned, finished: 0.5 } }, 'inconsistent'],
  ] as const
  for (const [side, figures, kind] of cases) {
    // The figures serve as the message, so a failure in the loop tells which case it was.
    expect(latestJudgmentBlock({ available: true, ...figures }, side).kind, JSON.stringify(figures)).toBe(
      kind,
    )
  }
})

// Shares in the detail refer to the 11 judged words, as 8 of 11 gives 73%, while the progress
// refers to the whole: 11 of 1,200 is rounded to 1%. The last case has no judgments, so its
// sentence ends before the part on hovering.
test.for([
  [
    'study',
    { ...graded, total: 1200 },
    '本书已学11 / 1,200 词，整体进度 1%，未学1,189 词；悬停或聚焦时显示认识8（73%）、模糊2（18%）、不认识1（9%）、学习时未判断0（0%）',
  ],
  [
    'review',
    { planned_review_words: planned, review: { ...graded, reviewed: 11 } },
    '已复习完10 / 40 词，整体进度 25%，复习中5 词，未开始25 词；悬停或聚焦时显示复习时判过 11 词（不算进度）：认识8（73%）、模糊2（18%）、不认识1（9%）',
  ],
  ['review', { planned_review_words: planned }, '已复习完10 / 40 词，整体进度 25%，复习中5 词，未开始25 词'],
] as const)('the bar of the %s side is read out', ([side, figures, spoken]) => {
  const block = latestJudgmentBlock({ available: true, ...figures }, side)
  // A block of another kind makes this false, which fails the comparison with the text.
  expect(block.kind === 'block' && spokenProgress(block)).toBe(spoken)
})

test('a learner sent back from reviewing reads which Days are missing', () => {
  const days = [
    samplePlanDay(2, { status: 'in_progress', completed_words: 4 }),
    samplePlanDay(3, { day_type: 'review', total_words: 1200 }),
  ]
  const caughtUp: (readonly number[])[] = []
  // Day 4 isn't among the Days above, so its row has to appear without a meaning.
  const access: ReviewAccess = { ...locked, uncompleted_study_days: [4, 3, 2, 3] }
  const input = {
    side: 'study',
    access,
    days,
    reviewLocked: true,
    onCatchUp: (numbers: readonly number[]) => caughtUp.push(numbers),
  } as const
  const [fact, ...others] = planFacts(input)
  expect(others).toEqual([])
  expect(fact).toMatchObject({
    label: '复习阶段未开放 · 还有 3 个 Day 没学完',
    detail: {
      total: 3,
      groups: [
        {
          words: [
            { spelling: 'Day 2', meaning: '已完成 4 / 20', tag: '进行中' },
            { spelling: 'Day 3', meaning: '复习 1,200 词' },
            { spelling: 'Day 4', meaning: null },
          ],
        },
      ],
      actions: [{ label: '去补学（从 Day 2 开始）', effect: 'dismiss' }],
    },
  })
  fact?.detail?.actions?.[0]?.onSelect()
  expect(caughtUp).toEqual([[2, 3, 4]])

  // Both facts apply here, the lock before the start of the plan. The lock counts 2 Days, since
  // [3, 2, 3] holds only two different ones.
  const reopening = { ...locked, lock_reason: 'study_day_reverted', study_stage_status: 'unanchored' }
  expect(planFacts({ ...input, access: reopening }).map(({ label }) => label)).toEqual([
    '复习阶段暂时关闭 · 还有 2 个 Day 没学完',
    '计划从你学第一个词那天开始，每天往后推一个 Day',
  ])
  // Each of these takes away one condition. On the review side even the unanchored plan goes
  // unmentioned.
  expect(planFacts({ ...input, reviewLocked: false })).toEqual([])
  expect(planFacts({ ...input, access: open })).toEqual([])
  expect(planFacts({ ...input, access: reopening, side: 'review' })).toEqual([])
})

// A failed read that still has data is passed over, but a blocking code counts even with data.
// Among blocking codes the access comes before the plan, so the missing permission wins over the
// unreleased book. An error of the book list goes before both, and then the plan's blocking code
// isn't looked at.
test('a failure takes the place of the Days only where there is nothing to show', () => {
  const fine = { data: {}, error: null }
  const failed = (code: string, data?: object) => ({ data, error: new APIError('', code) })
  const reads = { books: fine, access: fine, plan: fine }
  const shown = (changed: Partial<Parameters<typeof planFailureOf>[0]>) => {
    const failure = planFailureOf({ ...reads, ...changed }, '高考核心')
    return failure?.kind === 'blocked' ? failure.state.title : failure?.message
  }
  expect(shown({})).toBeUndefined()
  expect(shown({ access: failed('NETWORK_OFFLINE', {}) })).toBeUndefined()
  expect(shown({ access: failed('NETWORK_OFFLINE', {}), plan: failed('NETWORK_OFFLINE') })).toMatch(
    /^学习计划加载失败，/,
  )
  expect(shown({ plan: failed('BOOK_NOT_RELEASED', {}) })).toBe('「高考核心」还没有上线')
  expect(shown({ access: failed('FORBIDDEN'), plan: failed('BOOK_NOT_RELEASED') })).toBe(
    '这个账号没有访问权限',
  )
  expect(shown({ books: failed('NETWORK_OFFLINE'), plan: failed('FORBIDDEN') })).toMatch(
    /^词书列表加载失败，/,
  )
})
