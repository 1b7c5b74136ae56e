import { useCallback, useState } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { useBusinessDayRollover } from '@/ui/books/day-actions/use-business-day-rollover'

/** Today's date in the study calendar, also when the screen stays open over midnight. */
export function useBusinessToday(): string {
  const [today, setToday] = useState(() => businessDateOf())
  useBusinessDayRollover(useCallback(() => setToday(businessDateOf()), []))
  return today
}
