/*
 * Writes fault records whose details hold queries, addresses and escapes, then redacts the
 * finished line again as the log would.
 */
import { expect, test } from 'vitest'
import { FAULT_RECORD_PREFIX, faultRecordLine } from './fault-record'
import { redactText } from './redact'

test.each([
  ['asked "https://x/y?a=1"，服务器没有回答', 'asked "https://x/y?[Filtered]"，服务器没有回答'],
  ['sent to\nme@mail.cn', 'sent to\n[Filtered]'],
  ['call\n13812345678', 'call\n[Filtered]'],
  ['sign\n@mail.cn and \bearer x', 'sign\n@mail.cn and \bearer x'],
  ['why?\nC:\\new "folder"#1', 'why?\nC:\\new "folder"#1'],
])('the log reads %j a second time and loses nothing', (detail, kept) => {
  const line = faultRecordLine({
    kind: 'fault',
    process: 'main',
    request_id: '04HMASW9NF6Y',
    error_code: 'UNKNOWN_ERROR',
    rule: 'P8',
    detail,
    report_call: 'no_dsn',
  })
  expect(redactText(line)).toBe(line)
  expect(JSON.parse(line.slice(FAULT_RECORD_PREFIX.length))).toMatchObject({ detail: kept, rule: 'P8' })
})
