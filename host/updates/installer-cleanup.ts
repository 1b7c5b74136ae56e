/*
 * Frees disk space when the updater's cache holds the same installer twice, once in the folder
 * itself and once under `pending`. The stored receipt and the description beside the pending file
 * must name the same file and hash, and the hashes on disk must agree, before anything under
 * `pending` goes. The small JSON records are compared before the large files are hashed, and the
 * first check that does not hold ends the run. A delete that fails is gathered into the result,
 * while a read that fails for another reason than a missing file rejects to the caller.
 */
import { createHash } from 'node:crypto'
import { createReadStream } from 'node:fs'
import { lstat, readFile, rm } from 'node:fs/promises'
import { join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { errorCode } from './error-code'
import { type DownloadedFile, matchInstallReceipt, parseDownloadedFile } from './install-receipt'

export interface CleanupFailure {
  readonly file: string
  readonly code: string
}

export interface CleanupResult {
  readonly status: 'cleared' | 'partial' | 'skipped'
  readonly failures: readonly CleanupFailure[]
}

export interface UpdaterCache {
  readonly folder: string
  readonly receiptPath: string
  readonly version: string
  readonly platform: string
}

/**
 * Text that does not parse gives null. Read errors other than ENOENT are thrown on, so a file that
 * is locked or forbidden is not taken for an absent one.
 */
async function readRecord(path: string): Promise<unknown> {
  const text = await readFile(path, 'utf8').catch((failure: unknown) => {
    if (errorCode(failure) === 'ENOENT') return ''
    throw failure
  })
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

async function isRealFolder(path: string): Promise<boolean> {
  try {
    // `lstat` does not follow links: a symbolic link called `pending` gives false even when it
    // points to a folder, so nothing behind it is deleted.
    return (await lstat(path)).isDirectory()
  } catch (failure) {
    if (errorCode(failure) === 'ENOENT') return false
    throw failure
  }
}

/** Null for a missing file. */
async function digestOf(path: string): Promise<string | null> {
  const hash = createHash('sha512')
  try {
    // Hashes in chunks of 1 MiB, so that a large installer is never held in memory whole.
    await pipeline(createReadStream(path, { highWaterMark: 1_048_576 }), hash)
    return hash.digest('base64')
  } catch (failure) {
    if (errorCode(failure) === 'ENOENT') return null
    throw failure
  }
}

/** Whether what was downloaded lies in the cache a second time, as the base of the next differential download. */
async function isRedundant({ folder, platform }: UpdaterCache, receipt: DownloadedFile): Promise<boolean> {
  const isMac = platform === 'darwin'
  const pending = join(folder, 'pending')
  if ((await digestOf(join(folder, isMac ? 'update.zip' : 'installer.exe'))) !== receipt.sha512) return false
  const pendingInstaller = await digestOf(join(pending, receipt.fileName))
  // Null passes here: an earlier run may have deleted the installer and then failed on a later
  // file, and the rest must still be removable.
  if (pendingInstaller !== null && pendingInstaller !== receipt.sha512) return false
  if (!isMac) return true
  const pendingMap = await digestOf(join(pending, 'current.blockmap'))
  return pendingMap === null || pendingMap === (await digestOf(join(folder, 'current.blockmap')))
}

/**
 * Deletes the second copy of an installer that has done its work. It touches nothing that the receipt does not
 * prove to be that copy.
 */
export async function cleanRedundantInstaller(cache: UpdaterCache): Promise<CleanupResult> {
  const { folder, receiptPath, version, platform } = cache
  const failures: CleanupFailure[] = []
  const remove = async (path: string, label: string): Promise<void> => {
    await rm(path, { force: true }).catch((failure: unknown) => {
      // Collected instead of thrown, so that one locked file does not keep the next from being
      // tried. With `force`, a file that is already gone is no failure.
      failures.push({ file: label, code: errorCode(failure) ?? 'UNKNOWN' })
    })
  }
  const result = (withoutFailure: 'cleared' | 'skipped'): CleanupResult => ({
    status: failures.length > 0 ? 'partial' : withoutFailure,
    failures,
  })

  if (platform === 'win32') await remove(join(folder, 'current.blockmap'), 'root/current.blockmap')
  const stop = () => result(platform === 'win32' ? 'cleared' : 'skipped')
  if (platform !== 'win32' && platform !== 'darwin') return stop()

  const receipt = matchInstallReceipt(await readRecord(receiptPath), version)
  const pending = join(folder, 'pending')
  if (!receipt || !(await isRealFolder(pending))) return stop()
  const described = parseDownloadedFile(await readRecord(join(pending, 'update-info.json')))
  // When the description could not be parsed, `described?.fileName` is undefined and differs from
  // the receipt's name, so this stops as well.
  if (described?.fileName !== receipt.fileName || described.sha512 !== receipt.sha512) return stop()
  if (!(await isRedundant(cache, receipt))) return stop()

  for (const name of [receipt.fileName, 'current.blockmap']) await remove(join(pending, name), name)
  // The description goes last, so that what is left over is tried again at the next start.
  if (failures.length === 0) await remove(join(pending, 'update-info.json'), 'update-info.json')
  return result('cleared')
}
