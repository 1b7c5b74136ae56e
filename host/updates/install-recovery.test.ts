/*
 * Tests the judgment of automatic installs from end to end: records are written to a real
 * temporary folder, computeInstallRecovery reads them, and the tests check its answer, the reports
 * sent and the files left behind. One folder serves as user data, resources and home at once, so
 * the feed file, the state files and the macOS installer's log all lie under it. Electron, error
 * reporting and the log are mocked. Smaller tests cover the naming of locations and the comparison
 * of versions.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { recordInstallAttempt } from './install-attempt'
import { classifyInstallLocation } from './install-location'
import { computeInstallRecovery } from './install-recovery'
import type { Installation } from './installation'
import { updateDiagnosticsLines } from './update-diagnostics'
import { compareVersions, parseVersion } from './versions'

/**
 * Vitest moves vi.mock calls above the imports, so the function that a factory uses must be
 * hoisted as well; a plain const would not be initialised yet.
 */
const reportWarning = vi.hoisted(() => vi.fn())
vi.mock('electron', () => ({ app: {} }))
vi.mock('../faults/error-reporting', () => ({ reportWarning }))
vi.mock('../log/host-log', () => ({ log: { info: () => undefined, warn: () => undefined } }))

const HOUR = 3_600_000
let folder: string
let installation: Installation

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'recovery-'))
  // The address stands in quotes, with a space and a carriage return behind it. The links expected
  // below come out only if the reader strips all of that.
  writeFileSync(
    join(folder, 'app-update.yml'),
    "provider: generic\nurl: 'https://updates.example.com/desktop' \r\nupdaterCacheDirName: lanfan-updater\n",
  )
  installation = {
    version: '1.4.0',
    isPackaged: true,
    platform: 'win32',
    arch: 'x64',
    isAppleSilicon: false,
    executable: 'C:\\Users\\li\\AppData\\Local\\Programs\\lanfan\\lanfan.exe',
    userDataFolder: folder,
    resourcesFolder: folder,
    homeFolder: folder,
  }
  reportWarning.mockReset()
})
afterEach(() => {
  vi.unstubAllEnvs()
  rmSync(folder, { recursive: true })
})

const downloadUrl = 'https://updates.example.com/desktop/Quorvane-Setup.exe'
/**
 * The tags are the third argument of reportWarning, after the message and the fingerprint.
 */
const reports = () => reportWarning.mock.calls.map(([, , tags]) => tags)

test('an update that did not take is said at every start for three days', () => {
  recordInstallAttempt(installation, 'v1.5.0-beta.2', 'silent')
  const notApplied = { reason: 'not-applied', targetVersion: 'v1.5.0-beta.2', downloadUrl }
  expect(computeInstallRecovery(installation, Date.now() + 10 * HOUR)).toEqual(notApplied)
  expect(computeInstallRecovery(installation, Date.now() + 71 * HOUR)).toEqual(notApplied)
  // Two starts, but one report: both give the key not-applied:1.4.0>v1.5.0-beta.2, and the second
  // start finds it already stored.
  expect(reports()).toEqual([
    {
      update_install_verdict: 'not-applied',
      platform: 'win32',
      arch: 'x64',
      current_version: '1.4.0',
      from_version: '1.4.0',
      target_version: 'v1.5.0-beta.2',
      installer: 'silent',
    },
  ])
  // At 73 hours the limit of 72 is over: the record goes, and the answer gives no reason any more.
  expect(computeInstallRecovery(installation, Date.now() + 73 * HOUR)).toEqual({ reason: null, downloadUrl })
  expect(readdirSync(folder)).not.toContain('update-install-attempt.json')
})

test('an update in place is reported once, and its record goes', () => {
  recordInstallAttempt(installation, '1.5.0', 'visible')
  const updated = { ...installation, version: '1.5.0' }
  expect(computeInstallRecovery(updated)).toEqual({ reason: null, downloadUrl })
  // The first call removed the record, so this one has nothing to judge and sends no report.
  expect(computeInstallRecovery(updated)).toEqual({ reason: null, downloadUrl })
  expect(reports()).toHaveLength(1)
  expect(JSON.parse(readFileSync(join(folder, 'update-install-reported.json'), 'utf8'))).toEqual({
    key: 'installed:1.4.0>1.5.0',
  })
  expect(readdirSync(folder)).not.toContain('update-install-attempt.json')
})

test('damaged records stop nothing', () => {
  // Cut-off JSON must not be read as null: that would mean "no record", and the damaged file would
  // stay.
  writeFileSync(join(folder, 'update-install-attempt.json'), '{"fromVersion":')
  writeFileSync(join(folder, 'update-install-reported.json'), 'null')
  const lines = updateDiagnosticsLines(installation, { reason: null, downloadUrl: null })
  expect(lines.slice(1, 3)).toEqual(['安装尝试记录：损坏', '已上报的判定：无'])
  expect(computeInstallRecovery(installation)).toEqual({ reason: null, downloadUrl })
  expect(readdirSync(folder)).not.toContain('update-install-attempt.json')
})

test('macOS tells why its installer failed, and where the application cannot be replaced', () => {
  const mac: Installation = {
    ...installation,
    platform: 'darwin',
    arch: 'arm64',
    isAppleSilicon: true,
    executable: '/Volumes/岚帆/岚帆.app/Contents/MacOS/岚帆',
  }
  expect(computeInstallRecovery(mac)).toEqual({
    reason: 'read-only-location',
    downloadUrl: 'https://updates.example.com/desktop/Quorvane-arm64.dmg',
  })

  // One hour back, so that the log written below is newer than the attempt. A log older than the
  // attempt would give no failure category.
  const attemptedAt = Date.now() - HOUR
  const attempt = { fromVersion: '1.4.0', targetVersion: '1.5.0', attemptedAt }
  writeFileSync(join(folder, 'update-install-attempt.json'), JSON.stringify(attempt))
  const logFolder = join(folder, 'Library', 'Caches', 'com.quorvane.app.ShipIt')
  mkdirSync(logFolder, { recursive: true })
  // The 9000 filler characters exceed the 8192 bytes that the report reads from the end, so its
  // tail starts inside them. The two dated error lines count as failures and the later one sets
  // the category; the line that merely ends in "error" does not count.
  writeFileSync(
    join(logFolder, 'ShipIt_stderr.log'),
    [
      'x'.repeat(9000),
      '2026-01-05 08:00:00.1 ShipIt[1] Installation error: no space left on device',
      '2026-01-05 08:00:01.2 ShipIt[1] Error: The file couldn’t be found',
      'Unrecognized attribute string flag: error',
      '',
    ].join('\n'),
  )
  const recovery = computeInstallRecovery(mac)
  // The application still lies under /Volumes/, but a failed attempt is judged first and returns
  // before the location is looked at.
  expect(recovery.reason).toBe('not-applied')
  expect(reports().at(-1)).toMatchObject({ failure_category: 'missing-file' })
  expect(updateDiagnosticsLines(mac, recovery)).toEqual([
    '本次启动判定：not-applied（目标 1.5.0）',
    `安装尝试记录：从 1.4.0 到 1.5.0，时刻 ${new Date(attemptedAt).toISOString()}，安装方式 未记`,
    '已上报的判定：not-applied:1.4.0>1.5.0',
    '运行位置：macOS · 安装盘',
    'macOS 更新安装器：最近失败类别 missing-file；尾部 4 行，其中失败行 2 条；最近一条失败行时间 2026-01-05 08:00:01',
  ])
})

test('a developer sees what a failed install looks like', () => {
  const development = { ...installation, isPackaged: false }
  vi.stubEnv('QV_UPDATE_HOST', 'http://updates.example.com')
  const url = 'https://updates.example.com/Quorvane-Setup.exe'
  // The padded " not-applied " is trimmed and names no version, so 0.0.0 takes its place. An
  // unknown word simulates nothing, and the normal judgment answers.
  for (const [simulated, recovery] of [
    ['not-applied:1.5.0', { reason: 'not-applied', targetVersion: '1.5.0', downloadUrl: url }],
    [' not-applied ', { reason: 'not-applied', targetVersion: '0.0.0', downloadUrl: url }],
    ['read-only-location', { reason: 'read-only-location', downloadUrl: url }],
    ['something', { reason: null, downloadUrl: url }],
  ] as const) {
    vi.stubEnv('QV_DEV_SIMULATED_UPDATE_RECOVERY', simulated)
    expect(computeInstallRecovery(development)).toEqual(recovery)
  }
})

test('only a secure feed leads to an installer', () => {
  writeFileSync(join(folder, 'app-update.yml'), 'url: http://updates.example.com\n')
  expect(computeInstallRecovery(installation).downloadUrl).toBeNull()
  // Here no feed file can be found at all, which must give null and not an exception.
  expect(computeInstallRecovery({ ...installation, resourcesFolder: '/nowhere' }).downloadUrl).toBeNull()
})

// In D:\Programs\Downloads, "programs" is at index 1 without appdata and local before it, so the
// downloads folder decides. Letter case is ignored on Windows, and on Linux no folder is
// recognised.
test.each([
  ['darwin', '/Applications/岚帆.app/Contents/MacOS/岚帆', 'applications'],
  ['darwin', '/Users/li/Applications/岚帆.app/Contents/MacOS/岚帆', 'applications'],
  ['darwin', '/private/var/folders/x/AppTranslocation/1/d/岚帆.app', 'translocated'],
  ['darwin', '/Users/li/Downloads/岚帆.app', 'downloads'],
  ['win32', 'C:\\Users\\li\\appdata\\LOCAL\\Programs\\lanfan\\lanfan.exe', 'applications'],
  ['win32', 'D:\\Programs\\Downloads\\lanfan.exe', 'downloads'],
  ['win32', 'C:\\Program Files\\lanfan\\lanfan.exe', 'other'],
  ['linux', '/home/li/Downloads/lanfan', 'other'],
])('on %s, %s lies in: %s', (platform, executable, location) => {
  expect(classifyInstallLocation(platform, executable)).toBe(location)
})

test('versions compare by their numbers', () => {
  expect(parseVersion(' v1.2.3-beta+7')).toEqual([1, 2, 3])
  for (const text of ['1..2', 'vv1', '', 'next']) expect(parseVersion(text)).toBeNull()
  // A missing number counts as 0. In the next case 10 must beat 9, which a comparison as text
  // would turn round.
  expect(compareVersions([1, 2], [1, 2, 0])).toBe(0)
  expect(compareVersions([1, 10], [1, 9, 9])).toBeGreaterThan(0)
})
