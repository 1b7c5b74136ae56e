import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'
import type { PlannedDay } from '@/ui/session/endpoints/days'

/**
 * How far the learner has come with a Day in this window, whose history leads into sessions that are over. Like that
 * history it outlives a reload, and it knows of an end before the server does.
 */
type DayStage =
  | 'under way'
  | 'over'
  /** It was over, and the learner wants it once more. */
  | 'asked for again'

const keyOf = ({ bookId, mode, dayNumber }: PlannedDay) => `day-stage:${bookId}:${mode}:${dayNumber}`

export const noteDayStage = (day: PlannedDay, stage: DayStage) => setStoredItem('session', keyOf(day), stage)

export const isDayAt = (day: PlannedDay, stage: DayStage) => getStoredItem('session', keyOf(day)) === stage
