import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import type { CalendarPhase } from './calendar-month'

interface CalendarDayPaneProps {
  /** Where the month of the date stands. */
  readonly phase: CalendarPhase
  readonly selectedDate: string
  /** Today as the server knows it; unknown until the month is there. */
  readonly today: string | undefined
  readonly planKind: PlanHeader['kind'] | undefined
  readonly isLeave: boolean
  readonly monthError: { readonly error: unknown; readonly retry: () => Promise<boolean> } | null
}

/** NOT BUILT: what the selected date was, or will be. `retry` tells whether the month is there now. */
export function CalendarDayPane(_props: CalendarDayPaneProps) {
  return null
}
