/*
 * Tests when cleanRedundantInstaller deletes the second copy of an installer from the updater's
 * cache. Each test starts from a temporary folder with base copies, a pending folder holding the
 * second copy and its description, and a receipt with the installer's name, hash and version. Most
 * then change one of these or the running version, and look at the returned status and at what is
 * left on disk.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { writeInstallReceipt } from './install-receipt'
import { cleanRedundantInstaller } from './installer-cleanup'

const installer = 'the installer of 1.5.0'
const sha512 = createHash('sha512').update(installer).digest('base64')
const downloaded = { fileName: 'Quorvane-Setup.exe', sha512 }

let folder: string
let pending: string
let receiptPath: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'updater-'))
  pending = join(folder, 'pending')
  receiptPath = join(folder, 'state', 'receipt.json')
  mkdirSync(pending)
  // Creates the state folder as well, so the setup makes only pending by hand.
  writeInstallReceipt(receiptPath, '1.5.0', downloaded)
  // Both base names and the pending copy hold the same bytes, which fit the hash in the receipt,
  // so the checks succeed until a test changes something.
  writeFileSync(join(folder, 'installer.exe'), installer)
  writeFileSync(join(folder, 'update.zip'), installer)
  writeFileSync(join(folder, 'current.blockmap'), 'map')
  writeFileSync(join(pending, 'Quorvane-Setup.exe'), installer)
  writeFileSync(join(pending, 'current.blockmap'), 'map')
  writeFileSync(
    join(pending, 'update-info.json'),
    JSON.stringify({ ...downloaded, isAdminRightsRequired: false }),
  )
})
afterEach(() => rmSync(folder, { recursive: true }))

const clean = (platform: string, version = '1.5.0') =>
  cleanRedundantInstaller({ folder, receiptPath, version, platform })
const nothingFailed = { failures: [] }

test.each(['win32', 'darwin'])('on %s the second copy goes after the upgrade', async (platform) => {
  expect(await clean(platform)).toEqual({ status: 'cleared', ...nothingFailed })
  expect(readdirSync(pending)).toEqual([])
  expect(readdirSync(folder)).toContain('installer.exe')
  // The map beside the base copies goes on Windows and stays on macOS.
  expect(readdirSync(folder).includes('current.blockmap')).toBe(platform === 'darwin')
})

test.each([
  ['another version runs', '1.4.0', () => undefined],
  ['the copy is another file', '1.5.0', () => writeFileSync(join(pending, 'Quorvane-Setup.exe'), 'newer')],
  [
    'the base is another file',
    '1.5.0',
    () => {
      for (const name of ['installer.exe', 'update.zip']) writeFileSync(join(folder, name), 'older')
    },
  ],
  ['the description is damaged', '1.5.0', () => writeFileSync(join(pending, 'update-info.json'), '{')],
])('nothing is deleted when %s', async (_reason, version, change) => {
  change()
  expect(await clean('darwin', version)).toEqual({ status: 'skipped', ...nothingFailed })
  // Windows answers "cleared" even here, so only the count of three files in pending shows that
  // the second copy was kept.
  expect(await clean('win32', version)).toEqual({ status: 'cleared', ...nothingFailed })
  expect(readdirSync(pending)).toHaveLength(3)
})

test('a link in place of the folder leads nowhere', async () => {
  rmSync(pending, { recursive: true })
  const elsewhere = join(folder, 'state')
  symlinkSync(elsewhere, pending)
  writeFileSync(join(elsewhere, 'update-info.json'), JSON.stringify(downloaded))
  expect(await clean('darwin')).toEqual({ status: 'skipped', ...nothingFailed })
  // The receipt and the description in the link's target must both survive. The description there
  // is valid, so it is not what stops the cleaning.
  expect(readdirSync(elsewhere)).toHaveLength(2)
})

test('what could not be deleted is tried again at the next start', async () => {
  rmSync(join(pending, 'current.blockmap'))
  // A directory under the map's name cannot be deleted like a plain file, which forces the
  // failure. The description has to stay, because a pending copy without a readable one is
  // skipped.
  mkdirSync(join(pending, 'current.blockmap'))
  expect(await clean('win32')).toMatchObject({ status: 'partial', failures: [{ file: 'current.blockmap' }] })
  expect(readdirSync(pending)).toContain('update-info.json')
})

test('a receipt names a plain installer file', () => {
  // In turn: a path separator, a drive colon, nothing before the ending, a wrong ending, and no
  // name at all.
  for (const fileName of ['../a.exe', 'C:a.exe', '.exe', 'a.dmg', '']) {
    expect(() => writeInstallReceipt(receiptPath, '1.5.0', { fileName, sha512 })).toThrow()
  }
})
