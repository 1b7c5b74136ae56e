import { businessDayStartOf, DAY_MS } from '@/shared/contracts/calendar/business-date'
import type { MemoryStrength } from '@/shared/contracts/learning/review-settings'
import type { Answer } from './study-log'

/** When a word comes back in smart review: from the start of a date on. */
export interface Schedule {
  readonly due_from: number
  readonly interval_days: number
}

const FACTOR: Readonly<Record<MemoryStrength, number>> = { relaxed: 1.5, standard: 1, firm: 0.7 }
const SHORTEST_RECOGNIZED = 4
const LONGEST = 180

function baseInterval(last: Schedule | undefined, answer: Answer): number {
  if (answer.judgment === 'unknown') return 1
  if (answer.judgment === 'fuzzy') return 2
  return Math.min(LONGEST, Math.max(SHORTEST_RECOGNIZED, 2 * (last?.interval_days ?? 0)))
}

/** The first judgment of a date moves the next review; a firmer memory is asked for more often. */
export function scheduleAfter(last: Schedule | undefined, answer: Answer): Schedule {
  const factor = FACTOR[answer.strength ?? 'standard']
  const interval_days = Math.max(1, Math.round(baseInterval(last, answer) * factor))
  return { due_from: businessDayStartOf(answer.at) + interval_days * DAY_MS, interval_days }
}
