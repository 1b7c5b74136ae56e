import type { ReactNode } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

interface FiveRoundIntroDialogProps {
  readonly round: ReviewRound | null
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly onConfirm: (suppress: boolean) => unknown
  /** Closed without confirming. */
  readonly onDismiss: () => void
  readonly r5Seconds?: number
  readonly confirmEnabled?: boolean
}

/** Introduces a review round before its first word. */
export function FiveRoundIntroDialog(_: FiveRoundIntroDialogProps): ReactNode {
  return null // NOT BUILT
}
