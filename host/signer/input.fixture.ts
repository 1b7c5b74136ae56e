import type { SignatureInput } from './canonical-text'

/** A request of a learner, for the tests of whoever signs it. */
export const sampleInput: SignatureInput = {
  method: 'POST',
  path: '/api/v1/user/learning/judge',
  queryString: '',
  bodySha256: 'ab',
  timestamp: '1767225600',
  nonce: 'n',
  deviceId: 'dev-01',
  appVersion: '1.3.6',
}
