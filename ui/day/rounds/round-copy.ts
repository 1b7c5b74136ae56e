import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

interface RoundCopy {
  readonly title: string
  readonly summary: string
  readonly detail: string
}

export function fiveRoundCopy(
  _round: ReviewRound,
  _options: { readonly r5Seconds?: number } = {},
): RoundCopy {
  throw new Error('NOT BUILT')
}

/** What the word card says before the word is judged. */
export function roundHint(_round: ReviewRound | null | undefined): string | undefined {
  throw new Error('NOT BUILT')
}
