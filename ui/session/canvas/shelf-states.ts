import type { Judgment } from '@/shared/contracts/learning/enumerations'

/** Shown and usable, shown only, or not there. */
export type ShelfControlState = 'ready' | 'disabled' | 'absent'

export type RejudgeState =
  | { readonly kind: 'pending' }
  /** Without `onEnter` the judgment can't be changed just now. */
  | { readonly kind: 'idle'; readonly currentJudgment: Judgment; readonly onEnter?: (() => void) | undefined }
  | { readonly kind: 'active'; readonly currentJudgment: Judgment }
