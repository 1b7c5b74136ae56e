/*
 * Turns whatever made a search request fail into the one sentence a column shows. normalizeError
 * chooses the message, with the table here for the search's own wording, and the scene and its
 * reason are then joined. The entries share one user message, so they differ only in suggestion
 * and severity.
 */
import {
  type ErrorMessageEntry,
  type ErrorMessageTable,
  NETWORK_ERROR_MESSAGES,
} from '@/shared/contracts/failures/error-messages'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { joinSceneReason, meaningfulReason } from '@/ui/core/failures/scene-reason'

const unavailable = (
  suggestion: string,
  severity: ErrorMessageEntry['severity'] = 'error',
): ErrorMessageEntry => ({
  userMessage: '搜索服务暂不可用',
  suggestion,
  severity,
  displayStrategy: 'alert',
  retryable: true,
})

/** The cause as the whole page words it, for the learner who can mend it. */
function networkCause(code: 'NETWORK_TIMEOUT' | 'SERVER_UNREACHABLE'): string {
  // The defaults cover a code that has no entry. An undefined suggestion does no harm either: join
  // writes it as an empty string, where a template would print the word undefined.
  const { userMessage = '', suggestion } = NETWORK_ERROR_MESSAGES[code] ?? {}
  return [userMessage, suggestion].join('，')
}

const searchMessages: ErrorMessageTable = {
  NETWORK_OFFLINE: unavailable('检查网络设置后重新连接。'),
  NETWORK_TIMEOUT: unavailable(networkCause('NETWORK_TIMEOUT'), 'warning'),
  SERVER_UNREACHABLE: unavailable(networkCause('SERVER_UNREACHABLE')),
  SERVICE_UNAVAILABLE: unavailable('稍后重试通常可以恢复。'),
  INTERNAL_SERVER_ERROR: unavailable('稍后重试通常可以恢复。'),
  UNKNOWN_ERROR: unavailable('稍后重试通常可以恢复。'),
}

/** One sentence on why a column could not be filled. */
export function searchFailureText(error: unknown): string {
  const { userMessage, suggestion } = normalizeError(
    error,
    { action: 'search' },
    { messageMap: searchMessages },
  )
  return joinSceneReason(userMessage, meaningfulReason(suggestion))
}
