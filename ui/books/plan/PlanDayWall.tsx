import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { DayAction } from '@/ui/books/day-actions/day-actions'

interface PlanDayWallProps {
  readonly days: readonly PlanDay[]
  /** Every card shows how far its Day has come, not only the current one. */
  readonly showsProgress: boolean
  /** Runs the first action of a Day. */
  readonly onOpenDay: (day: PlanDay) => void
  /** Runs an action from the back of a card. */
  readonly onDayAction: (day: PlanDay, action: DayAction['kind']) => void
}

/** NOT BUILT: the Days of one side of the plan. */
export function PlanDayWall(_props: PlanDayWallProps) {
  return null
}
