/*
 * Seals a text, opens it again, and checks that altered bytes and a different key are both
 * refused. The key lies in a temporary folder, removed at the end.
 */
import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, it, vi } from 'vitest'
import { setPath } from './paths'
import { safeStorage } from './safe-storage'

const folder = mkdtempSync(join(tmpdir(), 'lanfan-key-'))
// Has to come before the first sealing, which creates the key there.
setPath('userData', folder)
afterAll(() => rmSync(folder, { recursive: true }))

it('reads only what this user has sealed here, unchanged', async () => {
  const sealed = safeStorage.encryptString('岚帆 token')
  expect(sealed.toString('latin1')).not.toContain('token')
  expect(safeStorage.decryptString(sealed)).toBe('岚帆 token')

  const key = join(folder, 'safe-storage.key')
  expect(statSync(key).mode & 0o777).toBe(0o600)
  expect(readFileSync(key)).toHaveLength(32)

  const changed = Buffer.from(sealed)
  // Flips a single bit, enough for the authentication tag to fail.
  changed[changed.length - 1] = (changed.at(-1) ?? 0) ^ 1
  expect(() => safeStorage.decryptString(changed)).toThrow('Error while decrypting')

  rmSync(key)
  // Fresh modules have neither the cached key nor the chosen folder.
  vi.resetModules()
  const elsewhere = await import('./safe-storage')
  const paths = await import('./paths')
  paths.setPath('userData', folder)
  expect(() => elsewhere.safeStorage.decryptString(sealed)).toThrow('Error while decrypting')
})
