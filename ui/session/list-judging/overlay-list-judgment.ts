import type { Judgment } from '@/shared/contracts/learning/enumerations'

interface ListedStatus {
  /** Judged in this list. */
  readonly overlay: Judgment | undefined
  readonly latest: Judgment | null
  readonly isCompleted: boolean
  readonly completeOnAnyStudyJudgment: boolean
  readonly unjudged: boolean
}

/** What a row shows once its word was judged in the list. */
export function overlayListJudgment(status: ListedStatus): {
  readonly latest: Judgment | null
  readonly unjudged: boolean
  readonly isCompleted: boolean
} {
  const latest = status.overlay ?? status.latest
  return {
    latest,
    unjudged: latest === null && status.unjudged,
    isCompleted: status.isCompleted || (status.completeOnAnyStudyJudgment && status.overlay !== undefined),
  }
}
