import { isRecord } from '@/shared/contracts/values/record'

/** The pair that the server gives out, and any other text that the file already held. */
export type SessionTokens = Readonly<Record<string, string>>

export type TokenSnapshot =
  | { readonly kind: 'absent' }
  | { readonly kind: 'loaded'; readonly tokens: SessionTokens }
  | { readonly kind: 'unreadable'; readonly error: unknown }

function isSessionTokens(value: unknown): value is SessionTokens {
  return isRecord(value) && Object.values(value).every((entry) => typeof entry === 'string')
}

function parseTokens(text: string): SessionTokens {
  let value: unknown
  try {
    value = JSON.parse(text)
  } catch {
    // The parser's own message would quote the tokens.
    throw new Error('会话 token 载荷不是合法 JSON')
  }
  if (!isSessionTokens(value)) throw new Error('Malformed desktop session token snapshot')
  return { ...value }
}

/** "No session" and "a session that cannot be read right now" are told apart: only the first is final. */
export function readTokenSnapshot(exists: () => boolean, read: () => string): TokenSnapshot {
  try {
    return exists() ? { kind: 'loaded', tokens: parseTokens(read()) } : { kind: 'absent' }
  } catch (error) {
    return { kind: 'unreadable', error }
  }
}
