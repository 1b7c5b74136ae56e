import type { PlanDay, ReviewAccess } from '@/shared/contracts/books/book-plan'
import type { Side } from '@/shared/contracts/learning/enumerations'

/** The side of the plan to show: reviewing only where it is known to be open, and unasked as soon as it is. */
export function shownSide(askedSide: Side | undefined, access: ReviewAccess | undefined): Side {
  return askedSide !== 'study' && access?.is_unlocked ? 'review' : 'study'
}

/** Whether the page can tell yet which side it shows; `unknown` when it won't find out. */
export type SideStatus = 'known' | 'pending' | 'unknown'

interface SideFacts {
  readonly bookId: string | null
  readonly askedSide: Side | undefined
  readonly access: ReviewAccess | undefined
  readonly isAccessPending: boolean
}

export function sideStatusOf({ bookId, askedSide, access, isAccessPending }: SideFacts): SideStatus {
  if (bookId === null || askedSide === 'study' || access) return 'known'
  return isAccessPending ? 'pending' : 'unknown'
}

/** The Days that keep reviewing locked, in the order of the plan; null while they aren't known. */
export function lockingDays(
  access: ReviewAccess | undefined,
  days: readonly PlanDay[] | undefined,
): readonly PlanDay[] | null {
  if (!access || !days) return null
  const numbers = access.uncompleted_study_days
  const locking = days.filter(({ mode, day_number }) => mode === 'study' && numbers.includes(day_number))
  // Days of the other side may still be on screen.
  return numbers.length > 0 && locking.length === 0 ? null : locking
}
