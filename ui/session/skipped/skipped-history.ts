import type { SkipHistory } from '@/shared/contracts/learning/settlement'
import { segmentedSkippedList } from './segmented-skipped-list'
import { type SkipEquationTerm, skipHistoryEquation } from './skip-equation'
import { HISTORY_REASON_ORDER } from './skipped-groups'
import type { SkippedList } from './skipped-list'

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

/** What the end screen says of skipped words, once the server has told how they came to be skipped. */
export function skippedWithHistory(state: SkippedState, history: SkipHistory | null): SettledSkippedState {
  if (state.status !== 'known') return state
  const { status, list } = state
  const summary = history && skipHistoryEquation(history, HISTORY_REASON_ORDER)
  if (!summary?.equation) {
    const total = list.groups.reduce((counted, { count }) => counted + count, 0)
    return { status, total, list, equation: null }
  }
  return {
    status,
    total: summary.total,
    list: segmentedSkippedList(summary, (segmentId, reason, offset) =>
      list.loadWords(reason, offset, segmentId),
    ),
    equation: summary.equation,
  }
}
