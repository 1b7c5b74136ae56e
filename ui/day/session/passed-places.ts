import type { DaySession } from '@/shared/contracts/learning/days'
import type { Judgment } from '@/shared/contracts/learning/enumerations'

/** What became of one place of the Day. */
export interface PassedPlace {
  /** Null for a word that was only looked at. */
  readonly judgment: Judgment | null
  /** Of its first judgment: corrections name it. Unknown for those of an earlier visit. */
  readonly eventId?: string | undefined
}

/** What the learner has behind them, by place. */
export type PassedPlaces = ReadonlyMap<number, PassedPlace>

/** The server keeps no history of words that were only looked at, yet counts them as passed. */
export function passedPlacesOf({
  current_index,
  judgment_history,
}: Pick<DaySession, 'current_index' | 'judgment_history'>): PassedPlaces {
  const passed = new Map<number, PassedPlace>()
  for (let place = 0; place < current_index; place += 1) passed.set(place, { judgment: null })
  for (const { judgment_order, judgment } of judgment_history) passed.set(judgment_order, { judgment })
  return passed
}

/** The first place from the given one on that is still to be passed. */
export function firstOpenPlace(passed: PassedPlaces, from: number): number {
  let place = from
  while (passed.has(place)) place += 1
  return place
}
