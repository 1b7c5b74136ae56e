import { log } from '../log/host-log'
import { hostSigner } from './host-signer'
import { signerLoadFault } from './native-signer'

/** Installed once, when the host loads: a computer without signer reaches no server, and support must see why. */
export function onSignerLoadFailure({ recordFault }: { recordFault: (failure: unknown) => void }): void {
  hostSigner.setFailureListener((failures, primary) => {
    for (const { reason, cause } of failures) {
      log.error('[native-security] 原生模块加载失败:', reason, ...(cause === undefined ? [] : [cause]))
    }
    recordFault(signerLoadFault(failures, primary))
  })
}
