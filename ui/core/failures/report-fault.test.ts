/*
 * Follows failures from normalizeError through reportFault and reportCopiedFault to their two
 * outlets: a line on the console and a call to the reporting client. Both are replaced by mocks,
 * so each test can compare what was logged with what was sent. The module under test remembers
 * request ids between tests, which is why the tests use errors or ids of their own. The last test
 * checks the redaction of an event directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { FAULT_RECORD_PREFIX } from '@/shared/contracts/redaction/fault-record'
import { redactReportEvent, setReportingClient } from './error-reporter'
import { normalizeError } from './normalize-error'
import { reportCopiedFault, reportFault } from './report-fault'

/**
 * The two capture calls return different ids, so a record shows which of them was used.
 */
const reporter = {
  captureException: vi.fn(() => 'event-1'),
  captureMessage: vi.fn(() => 'event-2'),
  setUser: vi.fn(),
  addBreadcrumb: vi.fn(),
}

let lines: string[]

beforeEach(() => {
  lines = []
  // Collects the lines instead of printing them, so that records() can read them back.
  vi.spyOn(console, 'error').mockImplementation((line) => lines.push(String(line)))
  setReportingClient(reporter)
})

afterEach(() => {
  vi.restoreAllMocks()
  // The reporter is shared by all tests, so calls left from one would spoil the counts of the
  // next.
  vi.clearAllMocks()
  setReportingClient(null)
})

/**
 * Each line is a fixed prefix followed by JSON; cutting the prefix off by its length leaves text
 * that can be parsed.
 */
const records = () => lines.map((line) => JSON.parse(line.slice(FAULT_RECORD_PREFIX.length)))

test('a fault is recorded once for each request, and an error that repeats itself is reported once a minute', () => {
  const bug = new Error('bug of learner@example.com')
  const failure = normalizeError(bug)
  reportFault(failure, { error: bug, extra: { screen: 'home' } })
  // The same request id again: this call leaves neither a record nor a report.
  reportFault(failure, { error: bug })
  // A new request id with the same error passes the first check and is recorded, but its report is
  // held back as a repetition. Three calls thus give two records and one report.
  const again = { ...failure, debugInfo: { ...failure.debugInfo, requestId: '04HMASW9NF6Y' } }
  reportFault(again, { error: bug })

  expect(records()).toMatchObject([
    {
      process: 'renderer',
      kind: 'fault',
      rule: 'P9',
      detail: 'bug of [Filtered]',
      report_call: 'called',
      report_event_id: 'event-1',
    },
    { request_id: '04HMASW9NF6Y', report_call: 'skipped' },
  ])
  expect(reporter.captureException.mock.calls).toEqual([
    [bug, { tags: expect.objectContaining({ failure_rule: 'P9' }), extra: { screen: 'home' } }],
  ])
})

test('an ordinary refusal leaves no trace, and keeps its request free for a fault', () => {
  const refused = new APIError('', 'CONFLICT', 409, { request_id: '04HMASW9NF61' })
  reportFault(normalizeError(refused))
  expect(lines).toEqual([])
  // The same request as above, now judged by its stage as a fault. It would be dropped here if the
  // refusal had already used up the id.
  reportFault(normalizeError(refused, {}, { failureStage: 'offline_replay_failed' }), { error: refused })
  expect(records()).toMatchObject([{ rule: 'P10' }])
  expect(reporter.captureException).toHaveBeenCalledWith(
    refused,
    expect.objectContaining({ fingerprint: ['data_not_synced'] }),
  )
})

test('a failure of the way to the server is reported only once the learner copies it', () => {
  const failure = normalizeError(createClientFailure('unreachable'))
  reportFault(failure)
  expect(reporter.captureException).not.toHaveBeenCalled()
  reportCopiedFault(failure, '反馈编号 …')
  // Copying a second time must not send a second report.
  reportCopiedFault(failure, '反馈编号 …')
  expect(reporter.captureMessage).toHaveBeenCalledTimes(1)
  // The fault was recorded at once with its report skipped, and the copy adds a second record for
  // the same request, because the two are remembered separately.
  expect(records()).toMatchObject([
    { kind: 'fault', report_call: 'skipped' },
    { kind: 'copy_report', report_call: 'called', report_event_id: 'event-2' },
  ])
})

test('a reporter that fails, or none at all, disturbs nobody', () => {
  // Fails once only, so the mock works again for later calls.
  reporter.captureException.mockImplementationOnce(() => {
    throw new Error('reporter broken')
  })
  reportFault(normalizeError(new Error('first')))
  setReportingClient(null)
  reportFault(normalizeError(new Error('second')))
  // Both faults are still recorded, each with the reason why no report went out.
  expect(records()).toMatchObject([{ report_call: 'threw' }, { report_call: 'no_dsn' }])
})

test('a report says nothing that a log may not say', () => {
  // The category survives, while message, request data and the breadcrumb's message are filtered,
  // and the breadcrumb's data disappears.
  const event = redactReportEvent({
    event_id: 'e',
    message: 'learner@example.com',
    request: { data: '{"password":"x"}' },
    breadcrumbs: [{ category: 'console', message: 'word', data: { word: 'word' } }, { category: 'ui' }],
  })
  expect(event).toEqual({
    event_id: 'e',
    message: '[Filtered]',
    request: { data: '[Filtered]' },
    breadcrumbs: [{ category: 'console', message: '[Filtered]' }, { category: 'ui' }],
  })
  // A getter that throws stands for an event that cannot be inspected; the result is null, so
  // nothing unfiltered comes out.
  const unreadable = Object.defineProperty({}, 'request', {
    enumerable: true,
    get: () => {
      throw new Error('unreadable')
    },
  })
  expect(redactReportEvent(unreadable)).toBeNull()
})
