import { isDevelopmentMode } from './development-mode'
import { computeHardwareId } from './host-signer'
import { readMachineId } from './machine-id'

/** Keeps the first answer for good; a failure is forgotten, so that the next call tries again. */
export function keptOnceRead<T>(read: () => Promise<T>): () => Promise<T> {
  let kept: Promise<T> | null = null
  return () => {
    kept ??= read().catch((failure: unknown) => {
      kept = null
      throw failure
    })
    return kept
  }
}

export const currentHardwareId = keptOnceRead(async () =>
  computeHardwareId(await readMachineId(), isDevelopmentMode()),
)
