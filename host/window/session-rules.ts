/*
 * Gives the default session its header and permission rules; both installers act on that session
 * alone, and the policy is built once, when installed.
 */
import { session } from 'electron'
import { contentSecurityPolicy } from './content-policy'
import { isDevelopmentRun, pageBaseUrl } from './run-origin'

export function installContentSecurityPolicy(): void {
  const policy = contentSecurityPolicy(isDevelopmentRun ? pageBaseUrl : null)
  session.defaultSession.webRequest.onHeadersReceived((details, answer) => {
    answer({ responseHeaders: { ...details.responseHeaders, 'Content-Security-Policy': [policy] } })
  })
}

/**
 * Shared by the request and the check handler, so both agree; whatever is not listed is refused.
 */
const GRANTED_PERMISSIONS = ['notifications', 'clipboard-sanitized-write']

export function installPermissionHandlers(): void {
  const { defaultSession } = session
  defaultSession.setPermissionRequestHandler((_page, permission, answer) => {
    answer(GRANTED_PERMISSIONS.includes(permission))
  })
  defaultSession.setPermissionCheckHandler((_page, permission) => GRANTED_PERMISSIONS.includes(permission))
}
