/*
 * Checks the turnover of a log with a tiny size limit in place of the default one.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { appendToLog, previousLogPath } from './log-file'

test('a full log becomes the one previous generation', () => {
  const folder = mkdtempSync(join(tmpdir(), 'log-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const path = join(folder, 'logs', 'main.log')

  // Two entries of four bytes reach the limit of eight.
  for (const entry of ['one', 'two', '三', 'four', 'five']) appendToLog(path, entry, 8)

  // The third entry finds 8 bytes and turns the file over. It takes 4 bytes itself, and the fourth
  // entry brings the file to 9, so the fifth turns it over again and the generation with the first
  // two is gone.
  expect(readFileSync(path, 'utf8')).toBe('five\n')
  expect(readFileSync(previousLogPath(path), 'utf8')).toBe('三\nfour\n')
  expect(readdirSync(join(folder, 'logs')).sort()).toEqual(['main.log', 'main.old.log'])
})
