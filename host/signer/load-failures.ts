import { log } from '../log/host-log'
import type { SignerLoadFailure } from './native-signer'
import { setSignerFailureListener } from './request-signer'

/** One failure that names the likeliest reason and lists everything that was tried. */
export function signerLoadFault(failures: readonly SignerLoadFailure[], primary: SignerLoadFailure): Error {
  const lines = [
    `原生模块加载失败: ${primary.reason}`,
    ...(failures.length > 0 ? [`本轮尝试过的候选（共 ${failures.length} 条）:`] : []),
    ...failures.map(({ reason }, index) => `${index + 1}. ${reason}`),
  ]
  return new Error(lines.join('\n'), { cause: primary.cause })
}

/** Installed once, when the host loads: a computer without signer reaches no server, and support must see why. */
export function onSignerLoadFailure({ recordFault }: { recordFault: (failure: unknown) => void }): void {
  setSignerFailureListener((failures, primary) => {
    for (const { reason, cause } of failures) {
      log.error('[native-security] 原生模块加载失败:', reason, ...(cause === undefined ? [] : [cause]))
    }
    recordFault(signerLoadFault(failures, primary))
  })
}
