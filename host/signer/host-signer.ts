import { findNativeSigner, signerFolders } from './native-signer'
import { createRequestSigner } from './request-signer'

/** The host's one signer, looked for around the place where the host itself is installed. */
export const hostSigner = createRequestSigner((developmentMode) =>
  findNativeSigner(
    signerFolders({
      developmentMode,
      working: process.cwd(),
      host: __dirname,
      resources: process.resourcesPath,
    }),
  ),
)

export const { signProxiedRequest, computeHardwareId } = hostSigner
