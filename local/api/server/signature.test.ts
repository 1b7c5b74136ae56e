/*
 * Tests SignatureCheck without a server, using one signed request and a clock given as an
 * argument. Cases alter the request or the time, and reasonFor turns the outcome into a reason, or
 * null when the request is accepted.
 */
import { createHash } from 'node:crypto'
import { describe, expect, test } from 'vitest'
import { Refusal } from '../data/refusal'
import type { WireRequest } from './exchange'
import { SignatureCheck } from './signature'

const SENT_AT = 1_767_225_600
const NONCE = '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b'

/**
 * The signature is a fixed text that fits these exact values and the key in newCheck, so changing
 * a signed value means working out a new one. The query is deliberately unsorted: limit comes
 * before read_status in the signed text.
 */
const request: WireRequest = {
  method: 'GET',
  path: '/api/v1/user/notifications',
  query: 'read_status=all&limit=50',
  body: Buffer.alloc(0),
  headers: {
    'x-app-version': '1.3.6',
    'x-qv-timestamp': String(SENT_AT),
    'x-qv-nonce': NONCE,
    'x-qv-device-id': 'dev-01',
    'x-qv-body-sha256': createHash('sha256').update('').digest('hex'),
    'x-qv-signature': 'b897a8d47c47cc5961008af73f5326bced09f452e57d7d691012b6424c199c17',
    'x-qv-signature-version': '2',
  },
}

/**
 * The default check is made anew for each call, so nonces from one case cannot spoil another.
 * Failures other than a refusal with detail are thrown on.
 */
function reasonFor(changed: Partial<WireRequest>, secondsLater = 0, check = newCheck()): string | null {
  try {
    check.check({ ...request, ...changed }, (SENT_AT + secondsLater) * 1000)
    return null
  } catch (failure) {
    if (!(failure instanceof Refusal) || !failure.detail) throw failure
    return 'reason_code' in failure.detail ? String(failure.detail.reason_code) : 'none'
  }
}

function newCheck(): SignatureCheck {
  return new SignatureCheck('qv-dev-signing-key-1')
}

describe('a request is refused', () => {
  // The limit itself still passes: 300 seconds are accepted, 301 are not.
  test.each([
    ['not when it is signed', {}, 0, null],
    ['not within five minutes', {}, -300, null],
    ['after five minutes', {}, 301, 'timestamp_expired'],
    ['without a nonce', { headers: { ...request.headers, 'x-qv-nonce': '' } }, 0, 'missing'],
    ['with another body', { body: Buffer.from('{}') }, 0, 'body_mismatch'],
    ['for another path', { path: '/api/v1/user/progress' }, 0, 'signature_mismatch'],
  ])('%s', (_, changed, secondsLater, reason) => {
    expect(reasonFor(changed, secondsLater)).toBe(reason)
  })

  test('when it is sent a second time', () => {
    const check = newCheck()
    expect(reasonFor({}, 0, check)).toBeNull()
    expect(reasonFor({}, 1, check)).toBe('nonce_reused')
  })
})
