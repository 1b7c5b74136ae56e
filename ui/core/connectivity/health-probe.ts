import { isRecord } from '@/shared/contracts/values/record'
import { apiRequest } from '@/ui/core/api/request'
import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'

const PING_ENDPOINT = '/api/health/ping'
/** A server that takes seconds for every answer is slow, and not away: the learner can go on. */
const PROBE_TIMEOUT_MS = 5000

/** `inconclusive`: not finished in time. `ignored`: no evidence either way, such as an error the server sent. */
export type ProbeOutcome = 'reachable' | 'inconclusive' | 'unreachable' | 'ignored'

export interface ProbeResult {
  readonly outcome: ProbeOutcome
  readonly error?: unknown
}

export function classifyProbeFailure(error: unknown): Exclude<ProbeOutcome, 'reachable'> {
  const failure = normalizeError(error, { endpoint: PING_ENDPOINT })
  if (hasErrorCode(failure, 'NETWORK_TIMEOUT')) return 'inconclusive'
  return hasErrorCode(failure, 'SERVER_UNREACHABLE', 'NETWORK_OFFLINE') ? 'unreachable' : 'ignored'
}

/** No answer came: the server may have carried out the request, or not. */
export const isConnectionFailure = (error: unknown) => classifyProbeFailure(error) !== 'ignored'

function warnOfFailure(outcome: ProbeOutcome, error: unknown): void {
  if (outcome === 'inconclusive') console.warn(`健康检查未在 ${PROBE_TIMEOUT_MS}ms 内完成，本次结论无效`)
  else if (outcome === 'unreachable') console.warn('健康检查传输层失败:', error)
  else console.warn('健康检查非传输失败，不计断网证据:', error)
}

/** Asks the server for a sign of life. */
export async function probeConnectivity(): Promise<ProbeResult> {
  const tooLate = new AbortController()
  const timer = setTimeout(() => tooLate.abort(), PROBE_TIMEOUT_MS)
  try {
    const { data } = await apiRequest(PING_ENDPOINT, { signal: tooLate.signal })
    if (isRecord(data) && data.status === 'ok') return { outcome: 'reachable' }
    console.warn('健康检查返回异常数据', data)
    return { outcome: 'ignored' }
  } catch (error) {
    const outcome = classifyProbeFailure(error)
    warnOfFailure(outcome, error)
    return { outcome, error }
  } finally {
    clearTimeout(timer)
  }
}
