/*
 * Checks two things derived from a PlanDay: the label that is spoken for its card, and the shares
 * that divide its bar. Each row overrides some fields of the sample Day 7, which has 20 words
 * unless the row says otherwise.
 */
import { expect, it } from 'vitest'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { samplePlanDay } from '@/ui/core/books/books.fixture'
import { dayCardLabel } from './day-card-texts'
import { dayShares } from './day-progress'

const begun: Partial<PlanDay> = { status: 'in_progress', completion_percentage: 33.4 }

it.each<[Partial<PlanDay>, string]>([
  [{}, 'Day 7，20 词，未开始'],
  [{ ...begun, day_type: 'review' }, 'Day 7，复习日，20 词，进行中，进度 33%'],
  [{ ...begun, is_current_day: true, exempt_words: 3 }, 'Day 7，20 词，当前，进度 33%，去重 3 个'],
  [{ status: 'completed', is_current_day: true, total_words: 1200 }, 'Day 7，1,200 词，当前，已完成'],
])('speaks a card with %o', (fields, label) => {
  expect(dayCardLabel(samplePlanDay(7, fields))).toBe(label)
})

// With exempt words, own is what remains of the completed ones: (10 − 5) / 20 gives 25. A
// completed Day counts all 20 words even if completed_words is 0, hence 75, and 40 exempt words
// are capped at the total of 30.
it.each<[Partial<PlanDay>, { own: number; exempt: number }]>([
  [
    { ...begun, completed_words: 7 },
    { own: 33, exempt: 0 },
  ],
  // Exempt words count as completed, but not as the learner's own.
  [
    { ...begun, completed_words: 10, exempt_words: 5 },
    { own: 25, exempt: 25 },
  ],
  [
    { status: 'completed', completed_words: 0, exempt_words: 5 },
    { own: 75, exempt: 25 },
  ],
  [
    { total_words: 30, completed_words: 10, exempt_words: 40 },
    { own: 0, exempt: 100 },
  ],
  [
    { total_words: 0, exempt_words: 5 },
    { own: 0, exempt: 0 },
  ],
])('shares out the bar of a Day with %o', (fields, shares) => {
  expect(dayShares(samplePlanDay(7, fields))).toEqual(shares)
})
