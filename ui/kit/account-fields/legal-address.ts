const DEVELOPMENT_ADDRESS = 'https://localhost/legal'

/** Where the legal pages are: an HTTPS address whose path ends in `/legal`. */
export function parseLegalAddress(setting: unknown): string {
  if (typeof setting !== 'string' || setting === '') return DEVELOPMENT_ADDRESS
  const address = setting.replace(/\/+$/, '')
  const { protocol, pathname } = new URL(address)
  if (protocol === 'https:' && pathname.endsWith('/legal')) return address
  throw new Error(`The legal pages need an HTTPS address that ends in /legal, not ${setting}`)
}

/** Written into the page when it is built. */
export const legalAddress = parseLegalAddress(import.meta.env.VITE_LEGAL_ADDRESS)
