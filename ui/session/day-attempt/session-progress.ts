import type { WalkProgress } from '@/ui/session/wrapup/session-wrapup'

/** How far a session has come, for its top bar. */
export type SessionProgress =
  | {
      readonly kind: 'passed'
      readonly scope: 'attempt' | 'session'
      readonly passed: number
      readonly total: number
    }
  | { readonly kind: 'position'; readonly at: number; readonly total: number }

/** `claimed` is what the screen has passed but the server has not confirmed. */
type ProgressInput =
  | {
      readonly kind: 'attempt'
      readonly completed: number
      readonly claimed?: number | undefined
      readonly total: number
    }
  | {
      readonly kind: 'walk'
      readonly walked: WalkProgress | null
      readonly start: { readonly position: number; readonly total: number }
      readonly claimed?: number | undefined
    }
  | { readonly kind: 'reread'; readonly currentIndex: number; readonly total: number }

export function toSessionProgress(_input: ProgressInput): SessionProgress {
  throw new Error('NOT BUILT')
}
