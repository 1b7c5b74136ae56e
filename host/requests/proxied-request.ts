import { PROXIED_METHODS, type ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { isRecord } from '@/shared/contracts/values/record'
import { isRefreshEndpoint, UNSUPPORTED_ENDPOINT } from './endpoints'

function isTextOrNull(value: unknown): value is string | null {
  return value === null || typeof value === 'string'
}

/** Checks what the page hands over. A refresh needs the refresh token, which the page never has. */
export function validateProxiedRequest(value: unknown, allowRefresh: boolean): ProxiedRequest {
  const request = isRecord(value) ? value : {}
  const { endpoint, body, response_type, app_version } = request
  const method = PROXIED_METHODS.find((known) => known === request.method)
  if (
    typeof endpoint !== 'string' ||
    !method ||
    !isTextOrNull(body) ||
    (response_type !== 'json' && response_type !== 'blob') ||
    !isTextOrNull(app_version)
  ) {
    throw new Error('Invalid desktop API request')
  }
  if (!endpoint.startsWith('/api/') || (!allowRefresh && isRefreshEndpoint(endpoint))) {
    throw new Error(UNSUPPORTED_ENDPOINT)
  }
  return { endpoint, method, body, response_type, app_version }
}
