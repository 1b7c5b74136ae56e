import type { ReactNode } from 'react'
import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'

interface StudyModePageContentProps {
  readonly bookId: string
  readonly mode: Side
  /** As the address has it. */
  readonly dayNumber: string
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly passMethod?: Exclude<PassMethod, 'browse'> | undefined
  readonly intent?: DayAttemptStrategy | undefined
}

/** Studies a planned Day. */
export function StudyModePageContent(_: StudyModePageContentProps): ReactNode {
  return 'NOT BUILT'
}
