import type { JudgmentListSource } from '@/shared/contracts/learning/enumerations'

/** Where the words that were never judged are listed. */
export type UnjudgedSource = Extract<JudgmentListSource, 'home_list' | 'smart_review_list'>

export interface UnjudgedList {
  readonly bookId: string
  readonly source: UnjudgedSource
}
