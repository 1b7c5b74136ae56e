/*
 * These tests drive the fault recorder with a stub reporter, the real report memory and an array
 * in place of the log, then read the written lines back as records. They fix which outcome each
 * line carries, when it is written, and that every call returns the id its line holds. The last
 * test covers the reverse path, from log text back to ids.
 */
import { expect, test, vi } from 'vitest'
import { createReportMemory } from '@/shared/contracts/failures/report-memory'
import { createFaultRecorder } from './fault-recorder'
import { recentFaultIds } from './recent-faults'

function recorder(isEnabled: boolean, reportException = vi.fn()) {
  const lines: string[] = []
  const recordFault = createFaultRecorder({
    reporter: { isEnabled, reportException },
    mayReport: createReportMemory(),
    writeLine: (line) => lines.push(line),
  })
  // The prefix must come off first, since only the rest of the line is JSON. Parsing happens at
  // each call, so lines written later are included.
  const records = () => lines.map((line) => JSON.parse(line.slice('fault-record '.length)))
  return { recordFault, records, lines, reportException }
}

test.each([
  [false, 'no_dsn'],
  [true, 'called'],
])(
  'a fault that repeats itself has a line each time and one report (endpoint: %s)',
  async (isEnabled, first) => {
    const report = vi.fn(async () => ({ report_call: 'called' as const, report_event_id: 'e1' }))
    const { recordFault, records, lines } = recorder(isEnabled, report)
    // Three separate Error objects with one message: the memory has to treat them as the same
    // failure, though they are not the same object.
    const ids = [1, 2, 3].map(() => recordFault(new Error('disk full')))
    await vi.waitFor(() => expect(lines).toHaveLength(3))

    // Outcomes are looked up by id, not by position. With an endpoint the first fault's line waits
    // for its report, so the two skipped lines come before it.
    const calls = Object.fromEntries(records().map((record) => [record.request_id, record.report_call]))
    expect(ids.map((id) => calls[id])).toEqual([first, 'skipped', 'skipped'])
    expect(report).toHaveBeenCalledTimes(isEnabled ? 1 : 0)
  },
)

test('the line holds what support needs, with the outcome of the report', async () => {
  const { recordFault, records, lines } = recorder(
    true,
    vi.fn(async () => ({ report_call: 'threw' as const })),
  )
  const id = recordFault(new Error('asked https://x/y?a=1'))
  // The id is back before the report settles, and the line is written only afterwards.
  expect(lines).toEqual([])
  await vi.waitFor(() => expect(lines).toHaveLength(1))
  expect(records()).toEqual([
    {
      kind: 'fault',
      process: 'main',
      request_id: id,
      error_code: 'UNKNOWN_ERROR',
      rule: 'P8',
      detail: 'asked https://x/y?[Filtered]',
      report_call: 'threw',
    },
  ])
})

test('anything can be thrown', () => {
  const { recordFault, records } = recorder(false)
  // An object without a prototype makes String() throw, so its text comes from
  // Object.prototype.toString. No wait is needed, because without an endpoint lines are written at
  // once.
  for (const thrown of ['plain', undefined, Object.create(null), Symbol('s')]) recordFault(thrown)
  expect(records().map(({ detail }) => detail)).toEqual([
    'plain',
    'undefined',
    '[object Object]',
    'Symbol(s)',
  ])
})

test('finds the last faults of a log, newest first', () => {
  const line = (id: string, kind = 'fault') =>
    `[2026-01-05 08:00:00.000] [error] [main] fault-record {"kind":"${kind}","request_id":"${id}"}`
  // C has another kind, the fourth line lacks its closing brace, and the fifth has a number as id.
  // E counts despite the trailing space and carriage return.
  const text = [
    line('A'),
    line('B'),
    line('C', 'copy_report'),
    'fault-record {"kind":"fault","request_id":"D"',
    'fault-record {"kind":"fault","request_id":7}',
    `${line('E')} \r`,
    'a line that mentions a fault-record',
  ].join('\n')
  expect(recentFaultIds(text, 20)).toEqual(['E', 'B', 'A'])
  expect(recentFaultIds(text, 2)).toEqual(['E', 'B'])
})
