import type { BookPlan } from '@/shared/contracts/books/book-plan'
import type { Side } from '@/shared/contracts/learning/enumerations'

/**
 * What judgments in the list of a Day do for it: on the days that bring new words they complete them, on those that
 * repeat words they don't. A day that repeats may stand on the study side; until the plan is read, nobody knows.
 */
export type PreviewedDayKind = 'planned-review' | 'study-review' | 'advances' | 'unknown'

export function previewedDayKind(
  mode: Side,
  dayNumber: number,
  plan: Pick<BookPlan, 'days'> | undefined,
): PreviewedDayKind {
  if (mode === 'review') return 'planned-review'
  const day = plan?.days.find(({ day_number }) => day_number === dayNumber)
  if (!day) return 'unknown'
  return day.day_type === 'review' ? 'study-review' : 'advances'
}

export const repeatsWords = (kind: PreviewedDayKind) => kind === 'planned-review' || kind === 'study-review'
