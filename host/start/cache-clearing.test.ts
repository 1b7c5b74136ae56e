/*
 * Runs the clearing against a real temporary folder and a fake session. Only the marker file
 * carries over between calls, so calling again with the same path plays a later start.
 */
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clearCachesOncePerVersion } from './cache-clearing'

let folder: string
let marker: string
const session = { clearCache: vi.fn(), clearCodeCaches: vi.fn() }

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'caches-'))
  // The `user` folder doesn't exist yet, so the first clearing has to create it before it can
  // write the marker.
  marker = join(folder, 'user', 'cleared-version')
  session.clearCache.mockReset().mockResolvedValue(undefined)
  session.clearCodeCaches.mockReset().mockResolvedValue(undefined)
})
afterEach(() => rm(folder, { recursive: true }))

test('the caches are cleared once for each version', async () => {
  expect(await clearCachesOncePerVersion(session, marker, '1.3.6')).toBe('cleared')
  expect(await readFile(marker, 'utf8')).toBe('1.3.6\ncode-cache-v1')
  // Whitespace around the marker is trimmed before comparing; the line break inside it still has
  // to match.
  await writeFile(marker, '\n 1.3.6\ncode-cache-v1\n')
  expect(await clearCachesOncePerVersion(session, marker, '1.3.6')).toBe('skipped')
  expect(await clearCachesOncePerVersion(session, marker, '1.4.0')).toBe('cleared')
  expect(session.clearCache).toHaveBeenCalledTimes(2)
})

test('a failure waits for the other clearing and leaves the work to the next start', async () => {
  const failure = new Error('disk busy')
  let codeCachesCleared = false
  session.clearCache.mockRejectedValueOnce(failure)
  session.clearCodeCaches.mockImplementationOnce(async () => {
    // Ends this clearing after the other has already failed. Without waiting for both, the flag
    // would still be false below.
    await new Promise(setImmediate)
    codeCachesCleared = true
  })
  const clearing = clearCachesOncePerVersion(session, marker, '1.3.6')
  await expect(clearing).rejects.toMatchObject({
    message: '缓存清理部分失败，下次启动重试',
    errors: [failure],
  })
  expect(codeCachesCleared).toBe(true)
  // The failed run wrote no marker, so the same version clears again.
  expect(await clearCachesOncePerVersion(session, marker, '1.3.6')).toBe('cleared')
})
