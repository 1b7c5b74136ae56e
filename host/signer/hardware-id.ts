import { createHash, createHmac } from 'node:crypto'
import { machineId } from 'node-machine-id'
import { isDevelopmentMode } from './development-mode'
import { getNativeSigner } from './request-signer'
import { developmentSalt } from './signing-key'

/** The id by which the server knows this computer; the machine's own identifier never leaves it. */
export function computeHardwareId(identifier: string, developmentMode: boolean): string {
  const plain = identifier.trim().toLowerCase()
  if (developmentMode) return createHmac('sha256', developmentSalt()).update(plain).digest('hex')
  const signer = getNativeSigner(developmentMode)
  if (signer) return signer.deriveHardwareId(identifier)
  return createHash('sha256').update(plain).digest('hex')
}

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
  computeHardwareId(await machineId(true), isDevelopmentMode()),
)
