import type { ReviewCompletionRequest } from '@/shared/contracts/learning/day-bodies'
import { JudgeResponse } from '@/shared/contracts/learning/judgments'
import { apiData } from '@/ui/core/api/api-data'

/** Passes a word of a review round that is only looked at. */
export function postReviewCompletion(
  request: ReviewCompletionRequest,
  signal?: AbortSignal,
): Promise<JudgeResponse> {
  return apiData(JudgeResponse, '提交复习看过', '/api/v1/user/learning/review-completion', {
    method: 'POST',
    body: JSON.stringify({ ...request, next_word_fields: 'metadata' }),
    signal,
  })
}
