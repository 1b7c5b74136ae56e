/*
 * Reads a judgment list or its summary, and posts judgments made in a list. Each request gives
 * apiData the schema of its answer and a label for the action. For a post, listJudgeBody first
 * turns the scope and the items into the body that postListJudgments sends.
 */
import type { JudgmentListSource } from '@/shared/contracts/learning/enumerations'
import {
  JudgmentList,
  JudgmentListSummary,
  type ListJudgeRequest,
  ListJudgeResults,
  type ListJudgmentItem,
} from '@/shared/contracts/learning/judgment-lists'
import { apiData } from '@/ui/core/api/api-data'
import { queryString } from '@/ui/session/endpoints/query-string'
import type { JudgmentListScope } from './judgment-list-scope'

const LISTS = '/api/v1/user/learning/judgment-list'

/** Where the words that were never judged are listed. */
export type UnjudgedSource = Extract<JudgmentListSource, 'home_list' | 'smart_review_list'>

export function fetchJudgmentList(bookId: string, source: UnjudgedSource): Promise<JudgmentList> {
  return apiData(JudgmentList, '读取判断列表', `${LISTS}?${queryString({ book_id: bookId, source })}`)
}

export function fetchJudgmentListSummary(
  bookId: string,
  source: UnjudgedSource,
): Promise<JudgmentListSummary> {
  const query = queryString({ book_id: bookId, source })
  return apiData(JudgmentListSummary, '读取判断列表计数', `${LISTS}/summary?${query}`)
}

export function postListJudgments(request: ListJudgeRequest): Promise<ListJudgeResults> {
  return apiData(ListJudgeResults, '提交列表判断', `${LISTS}/judge`, {
    method: 'POST',
    body: JSON.stringify(request),
  })
}

export function listJudgeBody(
  { scope, sessionId }: { readonly scope: JudgmentListScope; readonly sessionId: string },
  items: readonly ListJudgmentItem[],
): ListJudgeRequest {
  const { source, bookId: book_id } = scope
  const judged = { session_id: sessionId, items: [...items] }
  // The switch on source narrows scope, so dayId and page can be read only in the case that has
  // them.
  switch (source) {
    case 'planned_day_list':
      return { source, book_id, day_id: scope.dayId, ...judged }
    case 'practice_preview_list': {
      const { side, mode } = scope.page
      return { source, book_id, practice_page: { side, mode }, ...judged }
    }
    // The home, smart review and FSRS preview lists come here: source and book are enough to name
    // them. A new source that needs more has to get a case of its own.
    default:
      return { source, book_id, ...judged }
  }
}
