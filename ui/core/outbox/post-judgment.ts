import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { JudgeResponse, type JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'

const { shape } = JudgeResponse

/** What merely comes along with the answer must not make an accepted judgment look lost. */
const Answer = JudgeResponse.extend({
  attempt: shape.attempt.catch(undefined),
  next_word: shape.next_word.catch(undefined),
  progress: shape.progress.catch(undefined),
  auto_added_to_vocabulary: shape.auto_added_to_vocabulary.catch(undefined),
  auto_removed_vocabulary_id: shape.auto_removed_vocabulary_id.catch(undefined),
})

/** Sends one judgment. The server counts it once, however often its event id arrives. */
export async function postJudgment(request: JudgmentRequest): Promise<JudgeResponse> {
  const answer = await apiRequest('/api/v1/user/learning/judge', {
    method: 'POST',
    body: JSON.stringify({ ...request, next_word_fields: 'metadata' }),
  })
  const parsed = Answer.safeParse(unwrapEnvelopeData(answer, '提交单词判断'))
  if (!parsed.success) throw createClientFailure('unreachable', { invalidResponse: true })
  return parsed.data
}
