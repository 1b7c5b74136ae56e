import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentStatusCell } from './judgment-status'
import type { ListColumnId } from './list-columns'

/** What a list knows of one word beside its spelling. */
export interface ListWordFacts {
  readonly status?: JudgmentStatusCell | null | undefined
  readonly overdueDays?: number | undefined
  readonly learned?: boolean | undefined
  /** Undefined while it is being read. */
  readonly marks?:
    | { readonly analysis: boolean | undefined; readonly mnemonic: boolean | undefined }
    | undefined
  /** It was only read, never judged. */
  readonly browsed?: boolean | undefined
  readonly sourceDay?: number | undefined
  readonly round?: string | undefined
  readonly missCount?: number | undefined
  readonly frequency?: number | undefined
  readonly wordCount?: number | undefined
}

/** What one cell shows. */
export type ListCell =
  | {
      readonly kind: 'text'
      readonly text: string
      readonly tone: 'muted' | 'warning'
      readonly hint?: string
      /** Its figures have one width. */
      readonly numeric?: boolean
    }
  | { readonly kind: 'judgment'; readonly judgment: Judgment; readonly hint: string }
  | { readonly kind: 'light'; readonly light: 'unjudged' | 'learned'; readonly label: string }
  | { readonly kind: 'badge'; readonly text: string; readonly variant: 'neutral' | 'success' }
  | { readonly kind: 'marks'; readonly analysis: boolean | undefined; readonly mnemonic: boolean | undefined }

export type FactsOf = (id: string) => ListWordFacts | undefined

export function renderListCell(_column: ListColumnId, _facts: ListWordFacts): ListCell | null {
  throw new Error('NOT BUILT')
}

/** The cell, with the column's name in its text where no header gives it. */
export function listCellWithInlineLabel(
  _column: ListColumnId,
  _facts: ListWordFacts,
  _options: { readonly headerless: boolean },
): ListCell | null {
  throw new Error('NOT BUILT')
}

export function isSkippedStatus(_facts: ListWordFacts | undefined): boolean {
  throw new Error('NOT BUILT')
}

/** The columns that a list must show now, whatever the learner chose. */
export function forcedListColumns(_ids: readonly string[], _factsOf: FactsOf): readonly ListColumnId[] {
  throw new Error('NOT BUILT')
}
