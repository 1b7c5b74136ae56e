import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import type { TokensInForce } from '../tokens/session-token-vault'
import { REFRESH_ENDPOINT } from './endpoints'

/**
 * The call that renews the session. Without a session the server is asked all the same, and its refusal tells
 * the page to sign out; a session that merely could not be read is no reason for that.
 */
export function refreshRequest({ tokens, definitive }: TokensInForce): ProxiedRequest {
  const { refresh_token } = tokens
  if (!refresh_token && !definitive) throw new Error('Desktop refresh token is unavailable')
  return {
    endpoint: REFRESH_ENDPOINT,
    method: 'POST',
    body: JSON.stringify(refresh_token ? { refresh_token } : {}),
    response_type: 'json',
    app_version: null,
  }
}
