import type { ExclusionReason, Side } from '@/shared/contracts/learning/enumerations'
import { DEDUPE_WORD } from '@/ui/core/phrases/dedupe'
import { TagIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension, ListFilterOption } from '@/ui/kit/lists/list-filters'
import { skippedStatusText } from '@/ui/session/plans/skip-reasons'
import { type JudgmentStatusFacts, toStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'
import { MARK_STATUS_OPTIONS, markStatusesOf } from './mark-statuses'

export const STATUS_DIMENSION_KEY = 'status'
export const UNJUDGED_STATUS = 'unjudged'
export const SKIPPED_STATUS = 'skipped'
export const EXEMPT_STATUS = 'exempt'

const STATUS_OPTIONS: readonly ListFilterOption[] = [
  { value: UNJUDGED_STATUS, label: '未判断' },
  ...MARK_STATUS_OPTIONS,
  { value: SKIPPED_STATUS, label: '跳过' },
]

const EXEMPT_OPTION: ListFilterOption = { value: EXEMPT_STATUS, label: DEDUPE_WORD }

/** What a page knows of one word. */
export interface WordFacts {
  /** Never judged. */
  readonly unjudged: boolean
  readonly analysisMarked: boolean
  readonly mnemonicMarked: boolean
  /** Passed by reading only. */
  readonly browsed: boolean
  readonly skipReason?: ExclusionReason | undefined
  /** Another book covers the word. */
  readonly exemptLabel?: string | undefined
}

interface WordStatusFilterOptions {
  readonly factsOf: (wordId: string) => WordFacts | undefined
  /** The side on which a word that was never judged was not judged. */
  readonly unjudgedSide: Side | 'both'
  readonly includeExempt?: boolean
}

interface WordStatusFilter {
  readonly dimension: ListFilterDimension<{ readonly id: string }>
  /** The word's facts as lists show them. */
  readonly factsOf: (
    wordId: string,
    base: Pick<JudgmentStatusFacts, 'pending' | 'fresh' | 'latest'>,
  ) => ListWordFacts
}

/** Filters a list by what has become of its words, and says the same in their rows. */
export function wordStatusFilter({
  factsOf,
  unjudgedSide,
  includeExempt = false,
}: WordStatusFilterOptions): WordStatusFilter {
  /** That another book covers a word says more than which choice would skip it. */
  function leftOut(facts: WordFacts | undefined) {
    if (includeExempt && facts?.exemptLabel) return { status: EXEMPT_STATUS, text: facts.exemptLabel }
    return facts?.skipReason && { status: SKIPPED_STATUS, text: skippedStatusText(facts.skipReason) }
  }

  return {
    dimension: {
      key: STATUS_DIMENSION_KEY,
      icon: <TagIcon />,
      label: '状态',
      options: includeExempt ? [...STATUS_OPTIONS, EXEMPT_OPTION] : STATUS_OPTIONS,
      select: 'multiple',
      optionsAriaLabel: '按状态筛选',
      revealsColumn: 'status',
      of({ id }) {
        const facts = factsOf(id)
        const left = leftOut(facts)
        return [
          ...(facts?.unjudged ? [UNJUDGED_STATUS] : []),
          ...markStatusesOf(facts),
          ...(left ? [left.status] : []),
        ]
      },
    },
    factsOf(wordId, base) {
      const facts = factsOf(wordId)
      return {
        status: toStatusCell({
          ...base,
          skipReason: leftOut(facts)?.text,
          neverJudged: facts?.unjudged ? (unjudgedSide === 'study' ? 'study' : 'both') : null,
        }),
        marks: facts && { analysis: facts.analysisMarked, mnemonic: facts.mnemonicMarked },
        browsed: facts?.browsed,
      }
    },
  }
}
