import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'

/** What could not be read, and is read anew by "重试". */
export type CalendarErrorScope = 'month' | 'day'

interface CalendarErrorFacts {
  readonly monthFailed: boolean
  readonly dayFailed: boolean
  /** Whether there is something to tell of the date all the same. */
  readonly dayShowing: boolean
  /** What "重试" reads at this moment: its error stays until then. */
  readonly retrying: CalendarErrorScope | null
}

interface CalendarErrorCopy {
  readonly scope: CalendarErrorScope
  readonly title: string
}

/** Without the month nothing can be told of its days, so its failure comes first. */
export function calendarErrorCopy({
  monthFailed,
  dayFailed,
  dayShowing,
  retrying,
}: CalendarErrorFacts): CalendarErrorCopy | null {
  if (monthFailed || retrying === 'month') return { scope: 'month', title: '日历暂时打不开' }
  if ((dayFailed && !dayShowing) || retrying === 'day') return { scope: 'day', title: '这天的记录暂时取不到' }
  return null
}

/** What a learner can make use of; an unknown failure has nothing to add. */
export function calendarErrorDetail(error: unknown): string | undefined {
  const failure = normalizeError(error)
  return hasErrorCode(failure, 'UNKNOWN_ERROR') ? undefined : failure.userMessage || undefined
}
