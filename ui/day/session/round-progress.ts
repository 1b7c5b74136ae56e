import type { RoundProgress } from '@/shared/contracts/learning/days'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

/** How far each round of a review Day has come. */
export type RoundProgressMap = Partial<
  Record<ReviewRound, { readonly total: number; readonly completed: number }>
>

export function roundProgressMap(rounds: RoundProgress = []): RoundProgressMap {
  return Object.fromEntries(rounds.map(({ round, total, completed }) => [round, { total, completed }]))
}
