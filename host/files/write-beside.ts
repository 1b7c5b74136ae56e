import { closeSync, fsyncSync, openSync, renameSync, writeFileSync } from 'node:fs'

export interface BesideOptions {
  /** Waits until the bytes have reached the disk: for files whose loss a learner would notice. */
  readonly flush?: boolean
}

/**
 * Writes a state file so that a crash leaves either the old content or the new one, never half of it.
 * After a failed write the file keeps what it held.
 */
export function writeFileBeside(path: string, data: string | Uint8Array, options: BesideOptions = {}): void {
  const beside = `${path}.tmp`
  const file = openSync(beside, 'w')
  try {
    writeFileSync(file, data)
    if (options.flush) fsyncSync(file)
  } finally {
    closeSync(file)
  }
  renameSync(beside, path)
}
