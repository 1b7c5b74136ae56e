import { JudgeResponse, type JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { apiData } from '@/ui/core/api/api-data'

/** Sends one judgment. The server counts it once, however often its event id arrives. */
export function postJudgment(request: JudgmentRequest, signal?: AbortSignal): Promise<JudgeResponse> {
  return apiData(JudgeResponse, '提交单词判断', '/api/v1/user/learning/judge', {
    method: 'POST',
    body: JSON.stringify({ ...request, next_word_fields: 'metadata' }),
    signal,
  })
}
