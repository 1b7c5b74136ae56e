import { app, net } from 'electron'
import { log } from '../log/host-log'
import { isDevelopmentMode } from '../signer/development-mode'
import { currentHardwareId } from '../signer/hardware-id'
import { signProxiedRequest } from '../signer/request-signer'
import { sessionGenerations, sessionTokenVault } from '../tokens/vault'
import { serverClock } from './clock'
import { createNetworkFailureReporter, type ReportWarning } from './network-failures'
import { createRequestRoad } from './request-road'
import { createApiTransport } from './transport'

let apiOrigin: string | null = null
let reportWarning: ReportWarning = () => {}

/** Set once, when the host is ready; before that every request fails. */
export function setApiOrigin(origin: string): void {
  apiOrigin = origin
}

/** Who hears of network failures beside the log. */
export function onNetworkFailure(report: ReportWarning): void {
  reportWarning = report
}

export const proxyApiRequest = createRequestRoad({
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
