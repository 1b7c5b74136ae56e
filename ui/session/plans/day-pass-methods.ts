import type { DayEntry, DayPreview } from '@/shared/contracts/learning/days'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import { dayModeAllowsPassMethod } from '@/ui/session/kinds/session-kinds'

/** What of a Day decides how it can be passed. */
interface PassableDay extends Pick<DayPreview, 'mode'> {
  readonly session_entry: Pick<DayEntry, 'status'>
}

/** The Day is finished and can only be begun anew. */
export const isRestartedEntry = ({ session_entry }: PassableDay) => session_entry.status === 'restart'

/** Reading a finished Day again, or an attempt that is only read; null when the Day can't be read. */
export function browseKindOf(day: PassableDay): 'revisit' | 'attempt' | null {
  if (isRestartedEntry(day)) return 'revisit'
  return dayModeAllowsPassMethod(day.mode, 'browse') ? 'attempt' : null
}

export function dayPassMethods(day: PassableDay): readonly PassMethod[] {
  return [
    'judgment',
    ...(dayModeAllowsPassMethod(day.mode, 'spelling') ? (['spelling'] as const) : []),
    ...(browseKindOf(day) ? (['browse'] as const) : []),
  ]
}

export function coerceDayPassMethod(method: PassMethod, day: PassableDay): PassMethod {
  return dayPassMethods(day).includes(method) ? method : 'judgment'
}
