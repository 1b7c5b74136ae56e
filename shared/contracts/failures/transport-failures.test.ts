/*
 * Checks which errors classifyTransportFailure takes for a request that got no usable answer, and
 * which it leaves alone with null. The table runs with a network, the last test without one.
 */
import { expect, test } from 'vitest'
import { APIError } from './api-error'
import { createClientFailure } from './client-failures'
import { HttpClientError } from './http-client-error'
import { classifyTransportFailure } from './transport-failures'

/**
 * A torn body: with this answer alone the failure counts as answered, and only the SyntaxError as
 * its cause makes it unreachable.
 */
const answer = { status: 200, headers: {}, data: '{' }
const cause = new SyntaxError('Unexpected end of JSON input')

// A code outranks the words: ERR_BAD_REQUEST gives null although its message says timeout. The
// words are read only when there is no code.
test.each([
  ['an answer of the server', new APIError('busy', 'SERVICE_UNAVAILABLE', 503), null],
  ['a rebuilt host failure', new APIError('clock', 'LOCAL_CLOCK_SKEW_EXCESSIVE'), 'clock-skew'],
  ['a local code without a kind', new APIError('?', 'UNKNOWN_ERROR'), null],
  ['a fetch without answer', new TypeError('Failed to fetch'), 'unreachable'],
  ['an ended wait', new DOMException('stopped', 'AbortError'), 'timeout'],
  ['a program fault', new TypeError('x is undefined'), null],
  ['a time-out by its code', new HttpClientError('aborted', { code: 'ETIMEDOUT' }), 'timeout'],
  ['a time-out by its words', new HttpClientError('Timeout of 30 s exceeded'), 'timeout'],
  ['no answer, no code', new HttpClientError('socket hang up'), 'unreachable'],
  ['an unlisted code', new HttpClientError('timeout', { code: 'ERR_BAD_REQUEST' }), null],
  ['a readable answer', new HttpClientError('404', { code: 'ERR_BAD_RESPONSE', answer }), null],
  ['a torn answer', new HttpClientError('json', { code: 'ERR_BAD_RESPONSE', answer, cause }), 'unreachable'],
])('%s', (_what, error, kind) => {
  // Passing false keeps the result independent of the navigator of the test environment.
  expect(classifyTransportFailure(error, false)).toBe(kind)
})

test('without a network every transport failure counts as offline, and nothing else does', () => {
  expect(classifyTransportFailure(new TypeError('Failed to fetch'), true)).toBe('offline')
  expect(classifyTransportFailure(new HttpClientError('', { code: 'ETIMEDOUT' }), true)).toBe('offline')
  // An APIError returns before the offline check, so its kind stays.
  expect(classifyTransportFailure(createClientFailure('clock-skew'), true)).toBe('clock-skew')
  expect(classifyTransportFailure(new Error('bug'), true)).toBeNull()
})
