import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentListScope } from './judgment-list-scope'
import type { JudgmentListSubmission } from './use-judgment-list-submission'

interface PreviewListJudgmentOptions<Row> {
  readonly scope: JudgmentListScope | null
  readonly rows: readonly Row[]
  /** Which of the rows that the server no longer lists may stay. */
  readonly retainWithin?: ReadonlySet<string> | undefined
}

export interface PreviewListJudgment<Row>
  extends Pick<
    JudgmentListSubmission,
    | 'isSubmitting'
    | 'unconfirmedCount'
    | 'unconfirmedEntries'
    | 'unconfirmedReason'
    | 'isUnconfirmed'
    | 'retryUnconfirmed'
  > {
  /** Recorded from this list. */
  readonly latestByWordId: ReadonlyMap<string, Judgment>
  /** Judged rows stay where they were. */
  readonly rows: readonly Row[]
  readonly judge: (wordIds: readonly string[], judgment: Judgment) => void
}

export function usePreviewListJudgment<Row extends { readonly id: string; readonly spelling: string }>(
  _: PreviewListJudgmentOptions<Row>,
): PreviewListJudgment<Row> {
  throw new Error('NOT BUILT')
}
