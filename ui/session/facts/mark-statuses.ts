import type { ListFilterOption } from '@/ui/kit/lists/list-filters'
import { markKindLabels } from '@/ui/word/labels/mark-labels'

export const BROWSED_STATUS_OPTION = { value: 'browsed', label: '纯背过' } as const

/** What a word may have been given without being judged. */
export const MARK_STATUS_OPTIONS = [
  { value: 'analysis_mark', label: markKindLabels.analysis },
  { value: 'mnemonic_mark', label: markKindLabels.mnemonic },
  BROWSED_STATUS_OPTION,
] as const satisfies readonly ListFilterOption[]

type MarkStatus = (typeof MARK_STATUS_OPTIONS)[number]['value']

export interface MarkFacts {
  readonly analysisMarked?: boolean | undefined
  readonly mnemonicMarked?: boolean | undefined
  /** Passed by reading only. */
  readonly browsed?: boolean | undefined
}

export function markStatusesOf(facts: MarkFacts | undefined): readonly MarkStatus[] {
  const has: Readonly<Record<MarkStatus, boolean | undefined>> = {
    analysis_mark: facts?.analysisMarked,
    mnemonic_mark: facts?.mnemonicMarked,
    browsed: facts?.browsed,
  }
  return MARK_STATUS_OPTIONS.map(({ value }) => value).filter((status) => has[status])
}
