/*
 * Follows a support export from dump files on disk, through the text, to the finished zip. The
 * dump tests work on real files in a temporary folder that is made anew for each test, because
 * listing and reading depend on sizes and modification times. The text and archive tests need no
 * files: they start from one shared set of facts and override single fields. The archive test
 * passes its own functions for choosing, collecting and writing, so no dialog opens.
 */
import { mkdirSync, mkdtempSync, rmSync, truncateSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { strFromU8, unzipSync } from 'fflate'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { writeDiagnosticsArchive } from './archive'
import { listCrashDumps, pickAttachedDumps } from './crash-dumps'
import { buildDiagnosticsText, type DiagnosticsFacts } from './diagnostics-text'

const MEGABYTE = 1_048_576
/**
 * 16:00:05 UTC on 4 January is 00:00:05 on 5 January in Beijing, so the expected texts check both
 * the change of day and that midnight prints as 00.
 */
const noon = Date.UTC(2026, 0, 4, 16, 0, 5)

let folder: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'dumps-'))
  mkdirSync(join(folder, 'reports'))
})
afterEach(() => rmSync(folder, { recursive: true }))

/** Each dump is a minute older than the one before. */
function leaveDumps(sizes: Readonly<Record<string, number>>): void {
  // The position in the record is the age in minutes: the first dump gets noon, the third noon
  // minus 120,000 ms. Callers therefore list names from newest to oldest.
  Object.entries(sizes).forEach(([name, size], age) => {
    const path = join(folder, name)
    writeFileSync(path, '')
    // Extends the empty file to the wanted size, so that a 70 MB dump needs no buffer of that size
    // here.
    truncateSync(path, size)
    // Has to follow the truncation, which would otherwise set the modification time to the
    // present.
    utimesSync(path, new Date(noon - age * 60_000), new Date(noon - age * 60_000))
  })
}

test('the three newest dumps are attached', async () => {
  // The text file is dropped by its ending, and b.dmp is found one level down but listed under its
  // bare name.
  leaveDumps({ 'a.dmp': 10, 'reports/b.dmp': 20, 'notes.txt': 1, 'c.dmp': 30, 'd.dmp': 40 })
  const dumps = await listCrashDumps(folder)
  expect(dumps.map(({ name }) => name)).toEqual(['a.dmp', 'b.dmp', 'c.dmp', 'd.dmp'])
  const attached = await pickAttachedDumps(dumps)
  expect(attached.map(({ name, bytes }) => [name, bytes.length])).toEqual([
    ['a.dmp', 10],
    ['b.dmp', 20],
    ['c.dmp', 30],
  ])
  // A folder that cannot be read counts as empty instead of failing the export.
  expect(await listCrashDumps(join(folder, 'nowhere'))).toEqual([])
})

test('a dump that is too large, or still being written, leaves its place to older ones', async () => {
  // 70 MB is 73,400,320 bytes and exceeds the budget of 62,914,560, so large.dmp is passed over
  // without being opened.
  leaveDumps({ 'large.dmp': 70 * MEGABYTE, 'grows.dmp': 10, 'shrinks.dmp': 10, 'gone.dmp': 10, 'old.dmp': 5 })
  const dumps = await listCrashDumps(folder)
  // The changes must come after the listing, because reading compares against the listed size.
  // With 10 bytes listed the buffer holds 11: grows.dmp fills it and is rejected, shrinks.dmp ends
  // after 9 and is kept at that length, and gone.dmp cannot be opened.
  truncateSync(join(folder, 'grows.dmp'), 11)
  truncateSync(join(folder, 'shrinks.dmp'), 9)
  rmSync(join(folder, 'gone.dmp'))
  const attached = await pickAttachedDumps(dumps)
  expect(attached.map(({ name, bytes }) => [name, bytes.length])).toEqual([
    ['shrinks.dmp', 9],
    ['old.dmp', 5],
  ])
})

const faultLine = (id: number) => `[error] [main] fault-record {"kind":"fault","request_id":"F${id}"}`

const facts: DiagnosticsFacts = {
  exportedAt: noon,
  version: '1.3.6',
  system: 'win32 10.0.22631 x64',
  installationId: null,
  currentLog: '',
  previousLog: null,
  crashDumps: [],
  attachedDumps: [],
  updateLines: ['本次启动判定：正常'],
}

test('the text of a quiet installation', () => {
  // The empty current log still takes up a line of its own, hence two blank lines before the last
  // heading.
  expect(buildDiagnosticsText(facts)).toBe(`岚帆 诊断文件
导出时间：2026/01/05 00:00:05（北京时间）
应用版本：1.3.6
系统：win32 10.0.22631 x64
本机安装标识：本次运行尚未读取
最近 20 条故障的反馈编号（最新在前）：无
崩溃转储（标「已附」的在压缩包 crash-dumps 目录里）：无

===== 自动更新 =====
本次启动判定：正常

===== 当前日志 =====


===== 旧档日志 =====
（无）`)
})

test('the text lists faults of both logs and the dumps, and gives no learner away', () => {
  const ids = Array.from({ length: 25 }, (_, index) => index + 1)
  const dump = { path: '', size: 1, modifiedAt: noon }
  const text = buildDiagnosticsText({
    ...facts,
    installationId: '0f9a',
    previousLog: ids.slice(0, 10).map(faultLine).join('\n'),
    currentLog: [...ids.slice(10).map(faultLine), 'me@mail.cn 13912345678 https://x/y?a=1'].join('\n'),
    crashDumps: [
      { ...dump, name: 'a.dmp' },
      { ...dump, name: 'b.dmp' },
    ],
    attachedDumps: [{ name: 'a.dmp', bytes: new Uint8Array() }],
  })
  // Of 25 ids the limit of 20 drops F1 to F5, and the rest run from F25 down to F6 across both
  // logs.
  const newest = ids
    .slice(5)
    .reverse()
    .map((id) => `F${id}`)
  expect(text.split('\n').slice(4, 9)).toEqual([
    '本机安装标识：0f9a',
    `最近 20 条故障的反馈编号（最新在前）：${newest.join('、')}`,
    '崩溃转储（标「已附」的在压缩包 crash-dumps 目录里）：',
    '  a.dmp  2026/01/05 00:00:05  已附',
    '  b.dmp  2026/01/05 00:00:05',
  ])
  // The mail address and the phone number vanish whole, while the link keeps its host and path and
  // loses just its query.
  expect(text).toContain('[Filtered] [Filtered] https://x/y?[Filtered]')
})

test('the archive holds the text and the dumps, and every failure has a reason', async () => {
  const write = vi.fn(async (_path: string, _archive: Uint8Array) => undefined)
  const collect = vi.fn(async () => ({
    ...facts,
    attachedDumps: [{ name: 'a.dmp', bytes: new Uint8Array([7, 8]) }],
  }))
  // The target is asked for first, so a canceled dialog costs no reading of logs and dumps.
  expect(await writeDiagnosticsArchive({ chooseTarget: async () => null, collect, write })).toEqual({
    status: 'canceled',
  })
  expect(collect).not.toHaveBeenCalled()

  const chooseTarget = async () => '/home/li/a.zip'
  expect(await writeDiagnosticsArchive({ chooseTarget, collect, write })).toEqual({ status: 'saved' })
  const entries = unzipSync(write.mock.calls[0]?.[1] ?? new Uint8Array())
  expect(Object.keys(entries)).toEqual(['diagnostics.txt', 'crash-dumps/a.dmp'])
  expect(entries['crash-dumps/a.dmp']).toEqual(new Uint8Array([7, 8]))
  // Equals the text without attachments, because an attached dump is marked only on its line in
  // crashDumps, and that list is empty here.
  expect(strFromU8(entries['diagnostics.txt'] ?? new Uint8Array())).toBe(buildDiagnosticsText(facts))

  // The reason is shown to the learner, so error messages are redacted as well.
  write.mockRejectedValue(new Error('no space for me@mail.cn'))
  expect(await writeDiagnosticsArchive({ chooseTarget, collect, write })).toEqual({
    status: 'failed',
    reason: 'no space for [Filtered]',
  })
})
