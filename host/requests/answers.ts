import { isRecord } from '@/shared/contracts/values/record'
import type { TokenPair } from '../tokens/session-token-vault'

const PAGE_HEADERS = [
  'content-disposition',
  'content-type',
  'retry-after',
  'x-latest-app-version',
  'x-request-id',
]

/** The answer's headers that concern the page. */
export function filterResponseHeaders(headers: Headers): Record<string, string> {
  return Object.fromEntries([...headers].filter(([name]) => PAGE_HEADERS.includes(name.toLowerCase())))
}

export interface StrippedAnswer {
  readonly text: string
  /** What was taken out, when it is to be kept. */
  readonly captured: TokenPair | null
}

/** Takes the refresh token out of an answer, so that the page never holds one. */
export function stripRefreshTokens(text: string, capture: boolean): StrippedAnswer {
  const untouched = { text, captured: null }
  // An escaped letter could hide the name; everything else need not be parsed.
  if (!text.includes('refresh_token') && !text.includes('\\u')) return untouched
  let answer: unknown
  try {
    answer = JSON.parse(text)
  } catch {
    return untouched
  }
  if (!isRecord(answer) || !isRecord(answer.data) || !isRecord(answer.data.tokens)) return untouched
  const { access_token, refresh_token } = answer.data.tokens
  if (typeof access_token !== 'string' || typeof refresh_token !== 'string') return untouched
  return {
    text: JSON.stringify({ ...answer, data: { ...answer.data, tokens: { access_token } } }),
    captured: capture ? { access_token, refresh_token } : null,
  }
}
