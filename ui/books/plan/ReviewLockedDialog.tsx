import type { PlanDay } from '@/shared/contracts/books/book-plan'

interface ReviewLockedDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  /** Reviewing had been open, until a study Day became unfinished again. */
  readonly isReopening: boolean
  /** The study Days that keep reviewing locked, in the order of the plan. */
  readonly days: readonly PlanDay[]
  readonly onOpenDay: (day: PlanDay) => void
  /** Leads to the unlearned words of the first of them. */
  readonly onCatchUp: (dayNumbers: readonly number[]) => void
  readonly onSwitchToReview: () => void
}

/** NOT BUILT: why reviewing is not open yet, and the Days that would open it. */
export function ReviewLockedDialog(_props: ReviewLockedDialogProps) {
  return null
}
