import { APIError } from '@/shared/contracts/failures/api-error'

/** A signed address stops being used this long before it expires. */
export const audioUrlRefreshLeadMs = 60_000

/** When a signed address stops working, in milliseconds; null when it says nothing of it. */
export function audioUrlExpiresAt(address: string): number | null {
  const seconds = Number(URL.parse(address, 'https://page.invalid')?.searchParams.get('Expires'))
  return seconds > 0 ? seconds * 1000 : null
}

/** An address that says nothing of its end holds for good. */
export function isAudioUrlUsable(address: string, now: number): boolean {
  const expiresAt = audioUrlExpiresAt(address)
  return expiresAt === null || now < expiresAt - audioUrlRefreshLeadMs
}

/** The server asks to be called less often. */
export function isContentRateLimited(failure: unknown): boolean {
  return failure instanceof APIError && failure.statusCode === 429
}
