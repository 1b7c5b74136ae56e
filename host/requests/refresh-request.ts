import { REFRESH_ENDPOINT } from '@/shared/contracts/account/session-endpoints'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { SESSION_UNREADABLE_MESSAGE } from '@/shared/contracts/failures/desktop-errors'
import type { TokensInForce } from '../tokens/session-token-vault'

/**
 * The call that renews the session. Without a session the server is asked all the same, and its refusal tells
 * the page to sign out; one that could not be read may be there again at the next call.
 */
export function refreshRequest({ tokens, definitive }: TokensInForce): ProxiedRequest {
  const { refresh_token } = tokens
  if (!refresh_token && !definitive) throw new Error(SESSION_UNREADABLE_MESSAGE)
  return {
    endpoint: REFRESH_ENDPOINT,
    method: 'POST',
    body: JSON.stringify(refresh_token ? { refresh_token } : {}),
    response_type: 'json',
    app_version: null,
  }
}
