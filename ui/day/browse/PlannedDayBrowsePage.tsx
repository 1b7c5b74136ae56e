import type { ReactNode } from 'react'
import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { Side } from '@/shared/contracts/learning/enumerations'

interface PlannedDayBrowsePageProps {
  readonly bookId: string
  readonly mode: Side
  /** As the address has it. */
  readonly dayNumber: string
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly intent?: DayAttemptStrategy | undefined
}

/** Reads the words of a Day without judging them. */
export function PlannedDayBrowsePage(_: PlannedDayBrowsePageProps): ReactNode {
  return 'NOT BUILT'
}
