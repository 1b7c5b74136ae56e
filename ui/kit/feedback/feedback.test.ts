/*
 * Checks the two parts that need no page: the text of an error report and the arithmetic of
 * progress segments. A fixed environment stands in for the running app, so the reports do not
 * depend on where the tests run.
 */
import { expect, test } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { errorReportCopy, formatErrorReport } from './error-report'
import { fillSegments } from './progress-fills'

const environment = { appVersion: '1.3.6', platform: '桌面端 macOS' }

test('an error report has a line for everything known, and only faults offer one', () => {
  // The reason goes in with 250 characters and is expected back with 200.
  const details = { request_id: '7K2M9QXA41BD', detail: { internal_reason: '因'.repeat(250) } }
  const error = new APIError('服务器出错', 'INTERNAL_SERVER_ERROR', 500, details)
  error.endpoint = '/api/v1/user/books'
  const failure = normalizeError(error)
  const report = formatErrorReport(failure, environment).split('\n')
  expect(report).toHaveLength(9)
  expect(report).toContain('反馈编号：7K2M9QXA41BD')
  expect(report).toContain(`内部原因：${'因'.repeat(200)}`)
  const { requestId, timestamp } = failure.debugInfo
  // Without endpoint, original message and raw detail, three of the nine lines fall away.
  const bare = { ...failure, rawDetail: undefined, debugInfo: { requestId, timestamp } }
  expect(formatErrorReport(bare, environment).split('\n')).toHaveLength(6)

  expect(errorReportCopy(failure)?.fallback.value).toBe('7K2M9QXA41BD')
  expect(errorReportCopy(normalizeError(new APIError('', 'TOO_MANY_REQUESTS', 429)))).toBeNull()
})

// Ends add up along the bar: 30 and 20 give 0.3 and 0.5. Negative values and NaN count as nothing;
// 150 fills the bar to 1, though the total stays 150. The total starts from `min`, so 5 on 10 to
// 20 gives 15. A range without width ends at 0.
test.each([
  { values: [30, 20], min: 0, max: 100, ends: [0.3, 0.5], total: 50 },
  { values: [-5, Number.NaN, 150], min: 0, max: 100, ends: [0, 0, 1], total: 150 },
  { values: [5], min: 10, max: 20, ends: [0.5], total: 15 },
  { values: [5], min: 20, max: 20, ends: [0], total: 25 },
])('segments of $values on $min to $max end at $ends', ({ values, min, max, ends, total }) => {
  const segments = values.map((value) => ({ value, tone: 'success' as const }))
  const filled = fillSegments(segments, { min, max })
  expect(filled.fills.map(({ end }) => end)).toEqual(ends)
  expect(filled.total).toBe(total)
})
