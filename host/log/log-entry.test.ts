/*
 * Pins the exact text of log entries for plain facts and for errors, with redaction applied to
 * both.
 */
import { expect, test } from 'vitest'
import { logEntry } from './log-entry'

/**
 * Months count from zero, so this is 5 January, in local time, as the entry prints it.
 */
const time = new Date(2026, 0, 5, 7, 8, 9, 4)

test('an entry is one line of time, level, message and redacted facts', () => {
  expect(logEntry('info', ['应用启动 100%d', { version: '1.3.6', access_token: 'abc' }], time)).toBe(
    "[2026-01-05 07:08:09.004] [info] [main] 应用启动 100%d { version: '1.3.6', access_token: '[Filtered]' }",
  )
})

test('an error keeps its stack, its facts and its causes readable', () => {
  const cause = new Error('disk of a@b.cn is full')
  const failure = Object.assign(new Error('写入失败', { cause }), { code: 'ENOSPC' })
  const lines = logEntry('error', ['会话 token 读取失败', failure], time).split('\n')
  expect(lines[0]).toBe('[2026-01-05 07:08:09.004] [error] [main] 会话 token 读取失败 Error: 写入失败')
  expect(lines[1]).toMatch(/^ {4}at /)
  expect(lines.join('\n')).toContain("{ code: 'ENOSPC' }\n  起因：Error: disk of [Filtered] is full\n    at ")

  // The listed errors are written as causes in their order. A thrown string has no stack and
  // appears as it is, without quotes.
  const several = new AggregateError([new Error('disk busy'), 'no rights'], '清理失败')
  expect(logEntry('error', [several], time)).toMatch(
    /清理失败\n.+\n {2}起因：Error: disk busy\n.+\n {2}起因：no rights$/s,
  )
})
