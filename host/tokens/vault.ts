/*
 * Joins the token vault to the running system: Electron's safeStorage encrypts, and the bytes lie
 * in tokens.enc in the userData folder. The system calls sit in arrow functions, so that neither
 * the path nor the encryption is asked for while the module loads. A sign-out also invalidates
 * sessionGenerations.
 */
import { readFileSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { app, safeStorage } from 'electron'
import { writeFileBeside } from '../files/write-beside'
import { log } from '../log/host-log'
import { TokenGenerationGuard } from './generation-guard'
import { createSessionTokenVault } from './session-token-vault'

const tokenPath = () => join(app.getPath('userData'), 'tokens.enc')

export const sessionGenerations = new TokenGenerationGuard()

/** The session of the learner who is signed in on this computer. */
export const sessionTokenVault = createSessionTokenVault({
  encryption: {
    name: 'safeStorage',
    isAvailable: () => safeStorage.isEncryptionAvailable(),
    encrypt: (text) => safeStorage.encryptString(text),
    decrypt: (bytes) => safeStorage.decryptString(Buffer.from(bytes)),
  },
  file: {
    // Unlike a plain test for existence, this fails when the answer cannot be known.
    exists: () => statSync(tokenPath(), { throwIfNoEntry: false }) !== undefined,
    read: () => readFileSync(tokenPath()),
    write: (bytes) => writeFileBeside(tokenPath(), bytes, { flush: true }),
    remove: () => {
      // Without force a missing file would throw, and persisting without encryption would fail
      // before the tokens were kept in memory.
      rmSync(tokenPath(), { force: true })
      rmSync(`${tokenPath()}.tmp`, { force: true })
    },
  },
  logError: log.error,
  warn: (message) => console.warn(message),
  invalidateGeneration: () => sessionGenerations.invalidate(),
})

export const { readSessionTokens, clearHostSession } = sessionTokenVault
