const HIDDEN = '[已隐藏]'
const MAX_LENGTH = 200

const CREDENTIAL = /\b(bearer|basic|token)\s+[\w./+=-]+/gi
const SECRET_VALUE =
  /(\b(?:[a-z][\w-]*[_-])?(?:(?:access|refresh|id)[_-]?token|token|api[_-]?key|secret|password|passwd|pwd|signature|sig|cookie|session)"?\s*[=:]\s*"?)[\w./+=-]+/gi
const ADDRESS = /https?:\/\/\S+/gi
const PATH = /(?:[a-z]:\\|\/)[^\s"']+/gi
const LONG_RUN = /[a-z0-9+/_-]{24,}={0,2}/gi

/** Digests help to understand a checksum that does not match; anything else that looks random may be a secret. */
function looksSecret(run: string, speaksOfDigest: boolean): boolean {
  if (/^[0-9a-f]{32,}$/i.test(run)) return !speaksOfDigest
  return /\d/.test(run) && /[a-z]/.test(run)
}

/** An updater's message as the page may show it: no secrets, no addresses, no paths of this computer. */
export function sanitizeUpdaterMessage(message: string): string {
  const speaksOfDigest = /checksum|hash|digest|sha/i.test(message)
  return message
    .replace(CREDENTIAL, `$1 ${HIDDEN}`)
    .replace(SECRET_VALUE, `$1${HIDDEN}`)
    .replace(ADDRESS, '[链接]')
    .replace(PATH, '[路径]')
    .replace(LONG_RUN, (run) => (looksSecret(run, speaksOfDigest) ? HIDDEN : run))
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, MAX_LENGTH)
}
