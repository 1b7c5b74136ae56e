/*
 * Drives the network failure reporter with a clock set by hand and two spies, one for the log and
 * one for the reports. reporter() gives each test a fresh memory of routes, and its fail() repeats
 * the same failure for a chosen path.
 */
import { expect, test, vi } from 'vitest'
import { createNetworkFailureReporter } from './network-failures'

const failure = { code: 'SERVER_UNREACHABLE', errorName: 'net::ERR_CONNECTION_REFUSED' } as const
const MINUTE = 60_000

function reporter() {
  const clock = { now: 0 }
  const logWarning = vi.fn()
  const report = vi.fn()
  const reportFailure = createNetworkFailureReporter({ logWarning, report, nowMs: () => clock.now })
  const fail = (path: string) =>
    reportFailure(failure, {
      method: 'GET',
      address: new URL(`https://api.lanfan.cn${path}`),
      requestId: '04HMASW9NF6Y',
      appVersion: '1.3.6',
    })
  return { clock, logWarning, report, fail }
}

test('logs every failure and reports one route once in ten minutes', () => {
  const { clock, logWarning, report, fail } = reporter()
  // The number becomes :n and the query is dropped, so eleven addresses count as one route.
  for (let word = 0; word < 11; word++) fail(`/api/v1/user/words/${word}?q=1`)
  expect(logWarning).toHaveBeenCalledTimes(11)
  expect(logWarning).toHaveBeenLastCalledWith('桌面网络失败', {
    error_code: 'SERVER_UNREACHABLE',
    error_name: 'net::ERR_CONNECTION_REFUSED',
    method: 'GET',
    route: '/api/v1/user/words/:n',
    request_id: '04HMASW9NF6Y',
    app_version: '1.3.6',
    window_count: 11,
  })
  expect(report).toHaveBeenCalledOnce()

  // Exactly ten minutes after the first report a new window opens; its report carries the 11
  // failures of the last one.
  clock.now = 10 * MINUTE
  fail('/api/v1/user/words/1')
  expect(report).toHaveBeenCalledTimes(2)
  expect(report).toHaveBeenLastCalledWith(
    'desktop network failure: net::ERR_CONNECTION_REFUSED',
    ['desktop-network-failure', 'net::ERR_CONNECTION_REFUSED', '/api/v1/user/words/:n'],
    expect.objectContaining({ net_error_name: 'net::ERR_CONNECTION_REFUSED', previous_window_count: '11' }),
  )
})

test('a clock put back does not silence the reports', () => {
  const { clock, report, fail } = reporter()
  clock.now = 100 * MINUTE
  fail('/api/a')
  // Elapsed time is now minus 95 minutes, which must not pass for a window still open.
  clock.now = 5 * MINUTE
  fail('/api/a')
  expect(report).toHaveBeenCalledTimes(2)
})

test('remembers the 256 routes that failed last', () => {
  const { report, fail } = reporter()
  for (let route = 0; route < 256; route++) fail(`/api/r${route}`)
  // Failing again makes r0 the most recent, so the new route pushes out r1 instead.
  fail('/api/r0')
  fail('/api/new')
  report.mockClear()
  fail('/api/r0')
  expect(report).not.toHaveBeenCalled()
  fail('/api/r1')
  expect(report).toHaveBeenCalledOnce()
})
