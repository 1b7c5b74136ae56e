/** The Days of a plan that matter when it is aligned. */
export interface AlignSource {
  /** Where the learner really is. */
  readonly first_unfinished: number
  /** Where the plan takes the learner to be. */
  readonly box_day: number
  readonly total_days: number
}

export interface AlignChoice {
  /** The learner picks a Day instead of taking the recommended one. */
  readonly custom: boolean
  /** What was picked; it is kept while the learner looks at the recommended Day again. */
  readonly pick: number | null
}

export const RECOMMENDED_DAY: AlignChoice = { custom: false, pick: null }

export function chosenDay({ custom, pick }: AlignChoice, { first_unfinished }: AlignSource): number {
  return custom && pick !== null ? pick : first_unfinished
}
