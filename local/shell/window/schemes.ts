import type { Protocol } from 'electron'
import { settings } from '../system/settings'

type Handler = Parameters<Protocol['handle']>[1]

const handlers = new Map<string, Handler>()
const ownSchemes = new Set<string>()

export const protocol: Pick<Protocol, 'registerSchemesAsPrivileged' | 'handle' | 'isProtocolHandled'> = {
  registerSchemesAsPrivileged: (schemes) => {
    for (const { scheme } of schemes) ownSchemes.add(scheme)
  },
  handle: (scheme, handler) => {
    if (!ownSchemes.has(scheme)) throw new Error(`The scheme ${scheme} was not registered before ready`)
    handlers.set(scheme, handler)
  },
  isProtocolHandled: (scheme) => handlers.has(scheme),
}

/** Matches every page address that stands for one of the host's own schemes. */
export const OWN_ADDRESSES = 'https://*.invalid/*'

/**
 * Chromium grants a scheme that it does not know neither storage nor a secure context. So what the host knows
 * as `app://bundle/x` is `https://bundle.app.invalid/x` to the page: always the same, and nobody else's.
 */
export function toPageAddress(address: string): string {
  const [prefix, scheme, host] = /^([a-z][a-z0-9+.-]*):\/\/([^/?#]+)/i.exec(address) ?? []
  if (!prefix || !scheme || !ownSchemes.has(scheme.toLowerCase())) return address
  return `https://${host}.${scheme.toLowerCase()}.invalid${address.slice(prefix.length)}`
}

export function toHostAddress(address: string): string {
  const [prefix, host, scheme] = /^https:\/\/([^/?#]+)\.([a-z0-9+-]+)\.invalid(?=[/?#]|$)/.exec(address) ?? []
  if (!prefix || !scheme || !ownSchemes.has(scheme)) return address
  return `${scheme}://${host}${address.slice(prefix.length)}`
}

export function schemeHandler(hostAddress: string): Handler | null {
  return handlers.get(hostAddress.slice(0, hostAddress.indexOf(':'))) ?? null
}

/** Pictures and sounds that the page expects beside itself, from where they really lie. */
export function mediaAddress(hostAddress: string): string | null {
  if (!settings.mediaOrigin || !schemeHandler(hostAddress)) return null
  const { pathname, search } = new URL(hostAddress)
  return pathname.startsWith('/media/') ? new URL(pathname + search, settings.mediaOrigin).href : null
}
