import { createHash, createHmac } from 'node:crypto'
import { SIGNER_UNAVAILABLE_MESSAGE } from '@/shared/contracts/failures/desktop-errors'
import { SIGNATURE_VERSION, type SignatureInput, signCanonicalText } from './canonical-text'
import type { NativeSigner, SignerLoadFailure, SignerSearch } from './native-signer'
import { developmentSalt, signingKey } from './signing-key'

export type SignerFailureListener = (
  failures: readonly SignerLoadFailure[],
  primary: SignerLoadFailure,
) => void

export interface RequestSignature {
  readonly signature: string
  readonly signature_version: string
}

function printFailures(failures: readonly SignerLoadFailure[]): void {
  for (const { reason, cause } of failures) {
    console.error('[native-security] 原生模块加载失败:', reason, cause)
  }
}

/** What proves to the server that a request comes from this application, on this computer. */
export function createRequestSigner(search: (developmentMode: boolean) => SignerSearch) {
  let reportFailures: SignerFailureListener = printFailures
  let outcome: { readonly signer: NativeSigner | null } | null = null
  let unavailable: Error | undefined

  /** Who hears of a failed search, at the first request that needed the module. */
  function setFailureListener(listener: SignerFailureListener): void {
    reportFailures = listener
  }

  function loadNativeSignerModule(developmentMode: boolean): NativeSigner | null {
    const found = search(developmentMode)
    if (found.kind === 'found') return found.signer
    const { failures, primary } = found
    unavailable = new Error(primary.reason, { cause: primary.cause })
    reportFailures(failures, primary)
    return null
  }

  /** Looked for once a run: searching again with every request would find nothing new. */
  function getNativeSigner(developmentMode: boolean): NativeSigner | null {
    outcome ??= { signer: loadNativeSignerModule(developmentMode) }
    return outcome.signer
  }

  /** Only a developer's run may do without the module. */
  function signProxiedRequest(input: SignatureInput, developmentMode: boolean): RequestSignature {
    const signer = getNativeSigner(developmentMode)
    if (signer) {
      const { signature, signatureVersion } = signer.signRequest(input)
      return { signature, signature_version: signatureVersion }
    }
    if (!developmentMode) throw new Error(SIGNER_UNAVAILABLE_MESSAGE, { cause: unavailable })
    return { signature: signCanonicalText(input, signingKey()), signature_version: SIGNATURE_VERSION }
  }

  /** The id by which the server knows this computer; the machine's own identifier never leaves it. */
  function computeHardwareId(identifier: string, developmentMode: boolean): string {
    const plain = identifier.trim().toLowerCase()
    if (developmentMode) return createHmac('sha256', developmentSalt()).update(plain).digest('hex')
    const signer = getNativeSigner(developmentMode)
    return signer ? signer.deriveHardwareId(identifier) : createHash('sha256').update(plain).digest('hex')
  }

  return { setFailureListener, signProxiedRequest, computeHardwareId }
}
