import type { DesktopBridge } from '@/shared/contracts/bridge/desktop'

export type ServerCheck = 'waiting' | 'reached' | 'unreachable' | 'outside-desktop'

/** Whether the whole way to the server is open: page, host and network. */
export async function checkServer(bridge: DesktopBridge | null): Promise<ServerCheck> {
  if (!bridge) return 'outside-desktop'
  try {
    const answer = await bridge.request({
      endpoint: '/api/health/ping',
      method: 'GET',
      body: null,
      response_type: 'json',
      app_version: null,
    })
    return answer.status === 200 ? 'reached' : 'unreachable'
  } catch {
    return 'unreachable'
  }
}
