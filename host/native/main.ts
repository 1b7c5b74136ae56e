import { createHash } from 'node:crypto'
import { SIGNATURE_VERSION, type SignatureInput, signCanonicalText } from '../signer/canonical-text'
import { signingKey } from '../signer/signing-key'

// The host finds this module at run time, by its folder, and loads it as one file of its own.

export function signRequest(input: SignatureInput) {
  return { signature: signCanonicalText(input, signingKey()), signatureVersion: SIGNATURE_VERSION }
}

/** An id for this machine from which its own identifier cannot be read. */
export function deriveHardwareId(machineId: string): string {
  return createHash('sha256').update(`qv-device:${machineId}`).digest('hex')
}
