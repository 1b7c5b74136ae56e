import { expect, test } from 'vitest'
import { type SignatureInput, signCanonicalText, signingCanonicalText } from './canonical-text'

const emptyBody = 'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855'
const input: SignatureInput = {
  method: 'GET',
  path: '/api/v1/user/notifications',
  queryString: 'read_status=all&limit=50',
  bodySha256: emptyBody,
  timestamp: '1767225600',
  nonce: '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b',
  deviceId: 'dev-01',
  appVersion: '1.3.6',
}

test('signs what the server expects', () => {
  expect(signCanonicalText(input, 'qv-dev-signing-key-1')).toBe(
    'b897a8d47c47cc5961008af73f5326bced09f452e57d7d691012b6424c199c17',
  )
})

test.each([
  ['b=2&a=1', 'a=1&b=2'],
  ['a=10&a=9', 'a=10&a=9'],
  ['a=%E8%AF%8D&B=1&a=z', 'B=1&a=%E8%AF%8D&a=z'],
  ['', ''],
])('the query "%s" is signed as "%s"', (queryString, line) => {
  expect(signingCanonicalText({ ...input, queryString }).split('\n')).toEqual([
    'GET',
    '/api/v1/user/notifications',
    line,
    emptyBody,
    '1767225600',
    '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b',
    'dev-01',
    '2',
    '1.3.6',
  ])
})
