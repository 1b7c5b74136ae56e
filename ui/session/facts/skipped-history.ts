import type { SkipHistory } from '@/shared/contracts/learning/settlement'
import type { SkippedList } from './skipped-list'

export interface SkipEquationTerm {
  /** Skipped at the opening, skipped on resuming, taken back in on resuming. */
  readonly term: 'opening' | 'resumed' | 'restored'
  readonly value: number
  readonly when: string
}

export type SkippedState =
  | { readonly status: 'not-applicable' }
  | { readonly status: 'unknown' }
  | { readonly status: 'known'; readonly list: SkippedList }

export type SettledSkippedState =
  | Exclude<SkippedState, { readonly status: 'known' }>
  | {
      readonly status: 'known'
      readonly total: number
      readonly list: SkippedList
      readonly equation: readonly SkipEquationTerm[] | null
    }

export function skippedWithHistory(_state: SkippedState, _history: SkipHistory | null): SettledSkippedState {
  throw new Error('NOT BUILT')
}
