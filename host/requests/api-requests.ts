import { app, net } from 'electron'
import type { ProxiedResponse } from '@/shared/contracts/bridge/requests'
import { log } from '../log/host-log'
import { isDevelopmentMode } from '../signer/development-mode'
import { currentHardwareId } from '../signer/hardware-id'
import { signProxiedRequest } from '../signer/host-signer'
import { sessionGenerations, sessionTokenVault } from '../tokens/vault'
import { createApiProxy } from './api-proxy'
import { createNetworkFailureReporter, type ReportWarning } from './network-failures'
import { refreshRequest } from './refresh-request'
import { ServerClock } from './server-clock'
import { createApiTransport } from './transport'

const serverClock = new ServerClock()
let apiOrigin: string | null = null
let reportWarning: ReportWarning = () => {}

/** Set once, when the host is ready; before that every request fails. */
export function setApiOrigin(origin: string): void {
  apiOrigin = origin
}

/** Network failures are also passed to this function, besides being logged. */
export function onNetworkFailure(report: ReportWarning): void {
  reportWarning = report
}

/** How far the server's clock is ahead of this computer's; null until a request has shown it. */
export function clockOffsetMs(): number | null {
  return serverClock.offsetMs
}

export const proxyApiRequest = createApiProxy({
  apiOrigin: () => apiOrigin,
  appVersion: () => app.getVersion(),
  send: createApiTransport((address, init) => net.fetch(address, init)),
  hardwareId: currentHardwareId,
  sign: (input) => signProxiedRequest(input, isDevelopmentMode()),
  clock: serverClock,
  vault: sessionTokenVault,
  generations: sessionGenerations,
  reportNetworkFailure: createNetworkFailureReporter({
    logWarning: log.warn,
    report: (...warning) => reportWarning(...warning),
    nowMs: Date.now,
  }),
  logError: log.error,
})

/** Renews the session with the refresh token, which only the host holds. */
export async function refreshHostSession(): Promise<ProxiedResponse> {
  return proxyApiRequest(refreshRequest(sessionTokenVault.readSessionTokens()), true)
}
