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
  return { title: '精读', summary: '', detail: '' } as never
}

/** What the word card says before the word is judged. */
export function roundHint(_round: ReviewRound | null | undefined): string | undefined {
  return { title: '精读', summary: '', detail: '' } as never
}
