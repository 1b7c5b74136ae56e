import type { DayPreview } from '@/shared/contracts/learning/days'

/** Reading a finished Day again, or an attempt that is only read; null when the Day can't be read. */
export function browseKindOf(_day: Pick<DayPreview, 'mode' | 'session_entry'>): 'revisit' | 'attempt' | null {
  throw new Error('NOT BUILT')
}
