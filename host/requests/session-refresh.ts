import type { ProxiedResponse } from '@/shared/contracts/bridge/requests'
import { readSessionTokens } from '../tokens/vault'
import { refreshRequest } from './refresh-request'
import { proxyApiRequest } from './request-proxy'

/** Renews the session with the refresh token, which only the host holds. */
export async function refreshHostSession(): Promise<ProxiedResponse> {
  return proxyApiRequest(refreshRequest(readSessionTokens()), true)
}
