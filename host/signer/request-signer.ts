import { SIGNER_UNAVAILABLE_MESSAGE } from '@/shared/contracts/failures/desktop-errors'
import { SIGNATURE_VERSION, type SignatureInput, signCanonicalText } from './canonical-text'
import { findNativeSigner, type NativeSigner, type SignerLoadFailure, signerFolders } from './native-signer'
import { signingKey } from './signing-key'

export type SignerFailureListener = (
  failures: readonly SignerLoadFailure[],
  primary: SignerLoadFailure,
) => void

let reportFailures: SignerFailureListener = (failures) => {
  for (const { reason, cause } of failures) {
    console.error('[native-security] 原生模块加载失败:', reason, cause)
  }
}
let search: { readonly signer: NativeSigner | null } | null = null
let unavailable: Error | undefined

/** Who hears of a failed search, at the first request that needed the signer. */
export function setSignerFailureListener(listener: SignerFailureListener): void {
  reportFailures = listener
}

export function loadNativeSignerModule(developmentMode: boolean): NativeSigner | null {
  const found = findNativeSigner(
    signerFolders({
      developmentMode,
      working: process.cwd(),
      host: __dirname,
      resources: process.resourcesPath,
    }),
  )
  if (found.kind === 'found') return found.signer
  unavailable = new Error(found.primary.reason, { cause: found.primary.cause })
  reportFailures(found.failures, found.primary)
  return null
}

/** Looked for once a run: a module that is missing now would only be missed again with every request. */
export function getNativeSigner(developmentMode: boolean): NativeSigner | null {
  search ??= { signer: loadNativeSignerModule(developmentMode) }
  return search.signer
}

export interface RequestSignature {
  readonly signature: string
  readonly signature_version: string
}

export function signProxiedRequest(input: SignatureInput, developmentMode: boolean): RequestSignature {
  const signer = getNativeSigner(developmentMode)
  if (signer) {
    const { signature, signatureVersion } = signer.signRequest(input)
    return { signature, signature_version: signatureVersion }
  }
  if (!developmentMode) throw new Error(SIGNER_UNAVAILABLE_MESSAGE, { cause: unavailable })
  return { signature: signCanonicalText(input, signingKey()), signature_version: SIGNATURE_VERSION }
}
