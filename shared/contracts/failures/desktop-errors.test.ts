/*
 * Checks how a thrown value becomes a code, and how that code and a request id pass to the page
 * inside an error message. The first tests cover classification through names, codes, messages and
 * causes; the last group writes a message with toDesktopError and reads it back with the two
 * parsers.
 */
import { describe, expect, test } from 'vitest'
import {
  classifyNetworkFailure,
  desktopFailureCode,
  parseDesktopErrorCode,
  requestIdFromDesktopError,
  toDesktopError,
} from './desktop-errors'

function failure(message: string, facts: { name?: string; code?: string; cause?: unknown } = {}): Error {
  return Object.assign(new Error(message), facts)
}

const cyclic = failure('loop')
// An error that is its own cause. The walk along the causes stops at a link it has already seen,
// so this case ends as unknown instead of looping.
cyclic.cause = cyclic

// Some rows fix the order of the checks: 'socket timed out' with the code ERR_BAD_RESPONSE keeps
// that code, since it is compared before the timeout texts. Others show that a signer message or a
// net::ERR_ timeout name is also found in a cause.
test.each([
  [failure('Desktop session response superseded'), 'OPERATION_SUPERSEDED'],
  [
    failure('signing', { cause: failure('Native request signer is unavailable: no file') }),
    'SIGNATURE_MODULE_UNAVAILABLE',
  ],
  [failure('socket timed out', { code: 'ERR_BAD_RESPONSE' }), 'ERR_BAD_RESPONSE'],
  [failure('fetch', { cause: failure('net::ERR_CONNECTION_TIMED_OUT') }), 'NETWORK_TIMEOUT'],
  [failure('stopped', { name: 'TimeoutError' }), 'NETWORK_TIMEOUT'],
  [failure('net::ERR_INTERNET_DISCONNECTED'), 'SERVER_UNREACHABLE'],
  [failure('getaddrinfo', { code: 'EAI_AGAIN' }), 'SERVER_UNREACHABLE'],
  [new TypeError('Failed to fetch'), 'SERVER_UNREACHABLE'],
  [cyclic, 'UNKNOWN_ERROR'],
  [undefined, 'UNKNOWN_ERROR'],
])('%s is called %s when a request fails', (thrown, code) => {
  expect(desktopFailureCode(thrown, 'api-request')).toBe(code)
  // The hardware-id context decides alone, whatever was thrown.
  expect(desktopFailureCode(thrown, 'hardware-id')).toBe('DEVICE_ID_UNAVAILABLE')
})

test('a network failure is named by the outermost message, else by the innermost code', () => {
  const refused = failure('connect', { code: 'ECONNREFUSED' })
  expect(classifyNetworkFailure(failure('net::ERR_FAILED', { cause: refused }))?.errorName).toBe(
    'net::ERR_FAILED',
  )
  // No message holds a net::ERR_ name, so the codes are read, here ERR_NETWORK then ECONNREFUSED,
  // and the last one in the chain wins.
  expect(classifyNetworkFailure(failure('fetch', { code: 'ERR_NETWORK', cause: refused }))).toEqual({
    code: 'SERVER_UNREACHABLE',
    errorName: 'ECONNREFUSED',
  })
  expect(classifyNetworkFailure(failure('disk full'))).toBeNull()
})

describe('crossing to the page', () => {
  const id = '04HMASW9NF6Y'

  test('code and request id survive the words that the shell puts in front', () => {
    const thrown = toDesktopError(failure('net::ERR_TIMED_OUT'), 'api-request', id)
    // The parsers search anywhere in the text, so words in front do no harm.
    const seen = `Error invoking remote method 'app:request': Error: ${thrown.message}`
    expect(parseDesktopErrorCode(seen)).toBe('NETWORK_TIMEOUT')
    expect(requestIdFromDesktopError(seen)).toBe(id)
  })

  test('a failure already in that form keeps its code and id, and gains a missing id', () => {
    const withoutId = toDesktopError(failure('clock'), 'api-request')
    expect(toDesktopError(withoutId, 'api-request', id).message).toBe(
      `QV_DESKTOP_ERROR:UNKNOWN_ERROR request_id=${id}`,
    )
    const known = failure(`QV_DESKTOP_ERROR:LOCAL_CLOCK_SKEW_EXCESSIVE request_id=${id}`)
    // The id already in the message wins over the one passed in.
    expect(toDesktopError(known, 'api-request', '000000000000').message).toBe(known.message)
  })

  test('foreign codes and malformed ids are not believed', () => {
    // FORBIDDEN fits the pattern of a code but is not in DESKTOP_ERROR_CODES, so the result is
    // null.
    expect(parseDesktopErrorCode('QV_DESKTOP_ERROR:FORBIDDEN')).toBeNull()
    expect(requestIdFromDesktopError('QV_DESKTOP_ERROR:UNKNOWN_ERROR request_id=SHORT')).toBeNull()
    expect(toDesktopError(failure('x'), 'api-request', 'SHORT').message).toBe(
      'QV_DESKTOP_ERROR:UNKNOWN_ERROR',
    )
  })
})
