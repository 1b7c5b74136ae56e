// NOT BUILT
/** A signed address stops being used this long before it expires. */
export const audioUrlRefreshLeadMs = 60_000

/** When a signed address stops working, in milliseconds; null when it says nothing of it. */
export function audioUrlExpiresAt(_address: string): number | null {
  return null
}

export function isAudioUrlUsable(_address: string, _now: number): boolean {
  return true
}

/** The server asks to be called less often. */
export function isContentRateLimited(_failure: unknown): boolean {
  return false
}
