/*
 * Writes through the real log into a temporary folder and reads the file back. Only the folder
 * that Electron would name and the console are replaced, so redaction, formatting and appending
 * all run as they do in the host.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { faultRecordLine } from '@/shared/contracts/redaction/fault-record'
import { log } from './host-log'
import { copyPageLine } from './page-lines'

/**
 * Mock factories are moved above the imports, so the object they read must be hoisted too. Tests
 * change its field to move the log.
 */
const shell = vi.hoisted(() => ({ logs: '' }))
vi.mock('electron', () => ({ app: { getPath: () => shell.logs } }))

const folder = mkdtempSync(join(tmpdir(), 'host-log-'))
beforeEach(() => {
  shell.logs = join(folder, 'logs')
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})
afterAll(() => rmSync(folder, { recursive: true }))

test("support finds the page's faults and unsent judgments, and nothing else of its console", () => {
  const record = faultRecordLine({
    kind: 'fault',
    process: 'renderer',
    request_id: '04HMASW9NF6Y',
    error_code: 'UNKNOWN_ERROR',
    rule: 'P8',
    detail: 'asked "https://x/y?a=1" for\nme@mail.cn',
    report_call: 'no_dsn',
  })
  copyPageLine(record)
  copyPageLine('[storage] full')
  // The forged entry follows a line break, which becomes one space, so it stays inside the second
  // line.
  copyPageLine('[offline-outbox] {"reason":"replayed"}\r\n[2026-01-05 07:08:09.004] [error] [main] forged')

  const [first, second, end] = readFileSync(join(shell.logs, 'main.log'), 'utf8').split('\n')
  expect(JSON.parse(first?.split('fault-record ')[1] ?? '')).toMatchObject({
    request_id: '04HMASW9NF6Y',
    detail: 'asked "https://x/y?[Filtered]" for\n[Filtered]',
  })
  expect(second).toContain('[info] [main] [offline-outbox] {"reason":"replayed"}')
  // An empty third piece proves that the file has just two entries: the storage line was dropped.
  expect(end).toBe('')
})

test('a line that cannot be written troubles nobody', () => {
  writeFileSync(join(folder, 'file'), '')
  // A plain file stands where the parent folder should be, so creating the log folder fails.
  shell.logs = join(folder, 'file', 'logs')
  expect(() => log.info('应用启动')).not.toThrow()
})
