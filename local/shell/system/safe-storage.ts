/*
 * Seals texts with AES-256-GCM under a key that lies in `userData`. The key is created at its
 * first use and then held in memory, so moving that folder later does not change it for this
 * process.
 */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto'
import { existsSync, linkSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { SafeStorage } from 'electron'
import { getPath } from './paths'
import { settings } from './settings'

const NONCE_BYTES = 12
const TAG_BYTES = 16

let isAvailable = settings.canEncrypt
let key: Buffer | null = null

/** Stands in for the system's key store: a file that only this user may read. */
function ownKey(): Buffer {
  if (key) return key
  const path = join(getPath('userData'), 'safe-storage.key')
  if (!existsSync(path)) {
    // The key is written in full under a name of this process and then linked into place, so its
    // real path never shows half a key. Linking fails where a file exists and so cannot replace a
    // key.
    const whole = `${path}.${process.pid}`
    writeFileSync(whole, randomBytes(32), { mode: 0o600 })
    linkSync(whole, path)
    rmSync(whole)
  }
  key = readFileSync(path)
  return key
}

export const safeStorage: Pick<SafeStorage, 'isEncryptionAvailable' | 'encryptString' | 'decryptString'> = {
  isEncryptionAvailable: () => isAvailable,

  encryptString(text) {
    if (!isAvailable)
      throw new Error('Error while encrypting the text provided to safeStorage.encryptString.')
    // GCM must not meet the same nonce twice under one key, so each text draws its own.
    const nonce = randomBytes(NONCE_BYTES)
    const cipher = createCipheriv('aes-256-gcm', ownKey(), nonce)
    const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()])
    // `decryptString` cuts at the same places: 12 bytes of nonce, 16 of tag, then the text, so
    // `token` takes 33 bytes.
    return Buffer.concat([nonce, cipher.getAuthTag(), sealed])
  },

  decryptString(bytes) {
    try {
      const nonce = bytes.subarray(0, NONCE_BYTES)
      const tag = bytes.subarray(NONCE_BYTES, NONCE_BYTES + TAG_BYTES)
      const decipher = createDecipheriv('aes-256-gcm', ownKey(), nonce).setAuthTag(tag)
      const text = decipher.update(bytes.subarray(NONCE_BYTES + TAG_BYTES))
      // `final` throws when the tag does not match, before any text is returned.
      return Buffer.concat([text, decipher.final()]).toString('utf8')
    } catch {
      throw new Error('Error while decrypting the ciphertext provided to safeStorage.decryptString.')
    }
  },
}

export function setEncryptionAvailable(available: boolean): void {
  isAvailable = available
}
