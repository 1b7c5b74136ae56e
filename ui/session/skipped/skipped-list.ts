import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { ReasonCounts, SkippedPage } from '@/shared/contracts/learning/practice'

export interface SkippedGroup {
  readonly reason: ExclusionReason
  readonly count: number
}

export interface SkippedListWord {
  readonly word_id: string
  readonly spelling: string
  readonly definition_cn?: string | null
  /** When or where it came to be skipped. */
  readonly change_note?: string
}

/** The words that a session left out, by reason; each group is read page by page. */
export interface SkippedList {
  readonly groups: readonly SkippedGroup[]
  readonly loadWords: (
    reason: ExclusionReason,
    offset: number,
    segment?: string,
  ) => Promise<{ readonly words: readonly SkippedListWord[]; readonly nextOffset: number | null }>
}

/** Reads one page of skipped words from the server. */
export type LoadSkippedPage = (
  reason: ExclusionReason,
  offset: number,
  segment?: string,
) => Promise<Pick<SkippedPage, 'skipped'> & { readonly skipped_counts?: ReasonCounts | undefined }>

/** What a session's opening left out: the counts first, the words when asked for. */
export interface OpeningSkipped {
  readonly counts: ReasonCounts | undefined
  readonly loadPage: LoadSkippedPage
}
