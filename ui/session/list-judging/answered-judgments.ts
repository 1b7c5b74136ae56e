import type { ListJudgeResult, ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'

export interface AnsweredJudgment {
  readonly item: ListJudgmentItem
  readonly result: ListJudgeResult
}

/** What the server said of each judgment. Results that belong to none are left out. */
export function answeredJudgments(
  items: readonly ListJudgmentItem[],
  results: readonly ListJudgeResult[],
): readonly AnsweredJudgment[] {
  const itemOf = new Map(items.map((item) => [item.event_id, item]))
  return results.flatMap((result) => {
    const item = itemOf.get(result.event_id)
    return item ? [{ item, result }] : []
  })
}
