/*
 * Runs the reporter against a local HTTP server, so the assertions see the event as it is really
 * sent, after redaction. The other tests need no server: one covers a reporter that was never
 * started, one the choice between two endpoints.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { afterAll, expect, test } from 'vitest'
import { chooseErrorReportingDsn, createErrorReporter } from './error-reporter'

/**
 * Port 0 lets the system pick a free port, which is known once the server listens.
 */
const server = createServer().listen(0, '127.0.0.1')
afterAll(() => server.close())

async function nextEvent(): Promise<Record<string, unknown>> {
  const [request, response] = await once(server, 'request')
  // The body is a sequence of lines: the envelope's header, the item's header, then the event
  // itself.
  const [, , event = '{}'] = (await text(request)).split('\n')
  response.end('{}')
  return JSON.parse(event)
}

test('reports what it is handed, redacted, and listens to nothing itself', async () => {
  if (!server.listening) await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  // Counted before the start, to show that starting the library adds no crash listener to the
  // process.
  const crashListeners = process.listenerCount('uncaughtException')
  const reporter = createErrorReporter(`http://${'a'.repeat(32)}@127.0.0.1:${port}/7`)
  await reporter.start('staging')
  expect(process.listenerCount('uncaughtException')).toBe(crashListeners)

  // The tag is queued before the report, and both wait for the same start, so the event already
  // carries it.
  reporter.tagInstallationId('0f9a')
  // The wait must begin before the report is sent, since a request that arrived earlier would be
  // missed.
  const arrived = nextEvent()
  const failure = new Error('no answer for me@mail.cn', { cause: new Error('https://x/y?ticket=1') })
  const outcome = await reporter.reportException(failure, { request_id: '04HMASW9NF6Y' })
  const event = await arrived
  expect(outcome).toEqual({ report_call: 'called', report_event_id: event.event_id })
  // The cause is listed before the error that wraps it, and both messages are redacted.
  expect(event).toMatchObject({
    environment: 'staging',
    tags: { request_id: '04HMASW9NF6Y', install_id: '0f9a' },
    exception: { values: [{ value: 'https://x/y?[Filtered]' }, { value: 'no answer for [Filtered]' }] },
  })
  expect(event).not.toHaveProperty('server_name')

  const warned = nextEvent()
  reporter.reportWarning('slow', ['update', 'win32'], { platform: 'win32' })
  expect(await warned).toMatchObject({
    message: 'slow',
    level: 'warning',
    fingerprint: ['update', 'win32'],
    tags: { platform: 'win32' },
  })
})

test('a reporter that has not started says so and disturbs nobody', async () => {
  const reporter = createErrorReporter('https://key@reports.example.com/7')
  // Without a start the library promise is already rejected, and the reporter turns that into an
  // outcome instead of throwing.
  expect(await reporter.reportException(new Error('early'), {})).toEqual({ report_call: 'threw' })
  expect(() => reporter.tagInstallationId('0f9a')).not.toThrow()
})

test('the setting of a run wins over the one of the build', () => {
  expect(chooseErrorReportingDsn(' https://run ', 'https://build')).toBe('https://run')
  // A setting of mere spaces is trimmed away and counts as not set.
  expect(chooseErrorReportingDsn('  ', ' https://build ')).toBe('https://build')
  expect(chooseErrorReportingDsn(undefined, ' ')).toBe('')
})
