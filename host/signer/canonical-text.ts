import { createHmac } from 'node:crypto'

export interface SignatureInput {
  readonly method: string
  /** As in the address, percent-encoded. */
  readonly path: string
  /** As in the address, without "?". */
  readonly queryString: string
  readonly bodySha256: string
  readonly timestamp: string
  readonly nonce: string
  readonly deviceId: string
  readonly appVersion: string
}

export const SIGNATURE_VERSION = '2'

/** The text that client and server both sign: nine lines, none of them left out. */
export function signingCanonicalText(input: SignatureInput): string {
  return [
    input.method.toUpperCase(),
    input.path,
    // The plain sort compares character codes, which is what the server does.
    input.queryString.split('&').sort().join('&'),
    input.bodySha256.toLowerCase(),
    input.timestamp,
    input.nonce,
    input.deviceId,
    SIGNATURE_VERSION,
    input.appVersion,
  ].join('\n')
}

export function signCanonicalText(input: SignatureInput, key: string): string {
  return createHmac('sha256', key).update(signingCanonicalText(input)).digest('hex')
}
