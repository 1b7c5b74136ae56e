import { isIP } from 'node:net'

/** What the build's setting `QV_API_ORIGIN` held. */
declare const __API_ORIGIN__: string | undefined

const SETTING = 'QV_API_ORIGIN'
const DEVELOPMENT_ORIGIN = 'http://127.0.0.1:8000'

export const PACKAGED_ORIGIN_MESSAGE = `${SETTING}: Packaged desktop API URL must use a public HTTPS origin (https://api.example.com)`

/** The address from the build. A developer's run may name another one in its environment. */
export function configuredApiOrigin(packaged: boolean): string {
  const built = typeof __API_ORIGIN__ === 'string' ? __API_ORIGIN__ : ''
  return packaged ? built : (process.env[SETTING] ?? built)
}

function originOf({ protocol, host }: URL): string {
  return `${protocol}//${host}`
}

function isLocalHost(hostname: string): boolean {
  const host = hostname
    .toLowerCase()
    .replace(/\.+$/, '')
    .replace(/^\[|\]$/g, '')
  return host === 'localhost' || host.endsWith('.localhost') || isIP(host) !== 0
}

function packagedFault(configured: string): string | null {
  if (configured === '') return 'the variable is missing'
  if (!URL.canParse(configured)) return 'the value is not a valid URL'
  const { protocol, hostname } = new URL(configured)
  if (protocol !== 'https:') return 'the protocol must be HTTPS'
  if (isLocalHost(hostname)) return 'localhost, *.localhost, and IP literals are not allowed'
  return null
}

/** The origin that every request goes to. A packaged build talks to a public server over HTTPS or not at all. */
export function resolveApiOrigin(configured: string, packaged: boolean): string {
  const address = configured.trim()
  if (packaged) {
    const fault = packagedFault(address)
    if (fault) throw new Error(`${PACKAGED_ORIGIN_MESSAGE}; ${fault}`)
    return originOf(new URL(address))
  }
  if (address === '') return DEVELOPMENT_ORIGIN
  if (!URL.canParse(address)) throw new Error(`${SETTING}: the value is not a valid URL`)
  return originOf(new URL(address))
}
