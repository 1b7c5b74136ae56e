import type { ReactNode } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

interface ReviewRoundDetailPopoverProps {
  readonly currentRound?: ReviewRound | null | undefined
  readonly r5Seconds?: number
}

/** Explains the five rounds from the top bar of a review session. */
export function ReviewRoundDetailPopover(_: ReviewRoundDetailPopoverProps): ReactNode {
  return 'NOT BUILT'
}
