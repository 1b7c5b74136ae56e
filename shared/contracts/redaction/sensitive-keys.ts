const SENSITIVE_WORDS = new Set([
  'authorization',
  'cookie',
  'csrf',
  'xsrf',
  'token',
  'password',
  'passwd',
  'pwd',
  'secret',
  'credential',
  'credentials',
  'signature',
  'sig',
  'otp',
  'phone',
])
const EMAIL_WORDS = new Set(['email', 'mail'])

/** Names of an algorithm, which give nothing away. */
const HARMLESS_KEYS = ['signature_algo', 'signature_algorithm']
const KEY_MATERIAL =
  /(?:^|_)(?:api|private|access|secret|encryption|signing|aes|hmac|jwt|master|ops)_?keys?(?:_id)?(?:_|$)/
const VERIFICATION_CODE = /(?:^|_)verification_codes?(?:_|$)/

/** accessToken, access-token and access_token are the same words. */
function wordsOf(key: unknown): readonly string[] {
  if (typeof key !== 'string' && typeof key !== 'number') return []
  return String(key)
    .replace(/([a-z0-9])([A-Z])/g, '$1-$2')
    .toLowerCase()
    .split(/[-_.]/)
    .filter((word) => word !== '')
}

function includesWord(words: readonly string[], listed: ReadonlySet<string>): boolean {
  return words.some((word) => listed.has(word) || listed.has(word.replace(/s$/, '')))
}

/** Whether what stands under this key must never be readable in a log or report. */
export function isSensitiveKey(key: unknown): boolean {
  const words = wordsOf(key)
  const normalised = words.join('_')
  if (HARMLESS_KEYS.includes(normalised)) return false
  return (
    KEY_MATERIAL.test(normalised) ||
    VERIFICATION_CODE.test(normalised) ||
    includesWord(words, SENSITIVE_WORDS)
  )
}

export function isEmailKey(key: unknown): boolean {
  return isSensitiveKey(key) || includesWord(wordsOf(key), EMAIL_WORDS)
}
