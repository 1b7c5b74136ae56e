/** Chromium's numbers for the failures that a developer meets. */
const NUMBERS: Readonly<Record<string, number>> = {
  ERR_FAILED: -2,
  ERR_ABORTED: -3,
  ERR_FILE_NOT_FOUND: -6,
  ERR_TIMED_OUT: -7,
  ERR_CONNECTION_CLOSED: -100,
  ERR_CONNECTION_RESET: -101,
  ERR_CONNECTION_REFUSED: -102,
  ERR_CONNECTION_FAILED: -104,
  ERR_NAME_NOT_RESOLVED: -105,
  ERR_INTERNET_DISCONNECTED: -106,
  ERR_ADDRESS_UNREACHABLE: -109,
  ERR_CONNECTION_TIMED_OUT: -118,
  ERR_EMPTY_RESPONSE: -324,
}

export interface LoadError {
  readonly code: string
  readonly errno: number
}

/** Reads Chromium's own words for a failed load, such as `net::ERR_CONNECTION_REFUSED`. */
export function loadError(text: string): LoadError {
  const code = text.replace(/^net::/, '')
  return { code, errno: NUMBERS[code] ?? -2 }
}
