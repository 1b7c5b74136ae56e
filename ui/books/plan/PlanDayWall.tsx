import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { DayAction } from '@/ui/books/day-actions/day-actions'
import { useHasPage } from '@/ui/books/day-actions/use-has-page'
import { DayCardWall } from './DayCardWall'

interface PlanDayWallProps {
  readonly days: readonly PlanDay[]
  /** Every card shows how far its Day has come, not only the current one. */
  readonly showsProgress: boolean
  /** Runs the first action of a Day. */
  readonly onOpenDay: (day: PlanDay) => void
  /** Runs an action from the back of a card. */
  readonly onDayAction: (day: PlanDay, action: DayAction['kind']) => void
}

/** The Days of one side of the plan. */
export function PlanDayWall({ onDayAction, ...wall }: PlanDayWallProps) {
  const hasRecap = useHasPage()('/recap/assault/$dayId')
  return <DayCardWall {...wall} onDayAction={hasRecap ? onDayAction : undefined} />
}
