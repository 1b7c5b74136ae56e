/*
 * Checks how updater failures become a kind and a text for the page. The first table pins the
 * order of the classifier's checks, since several messages would fit more than one kind. The
 * second pins what the sanitizer hides and what it keeps.
 */
import { expect, test } from 'vitest'
import { classifyUpdaterError, toUpdateError } from './updater-failures'
import { sanitizeUpdaterMessage } from './updater-messages'

/**
 * The message fits no kind, so the code alone decides the result.
 */
const coded = (code: string) => Object.assign(new Error('failed'), { code })

test.each([
  ['offline', coded('enotfound')],
  ['offline', new Error('net::ERR_INTERNET_DISCONNECTED')],
  ['timeout', coded('ETIMEDOUT')],
  ['timeout', 'The request timed out'],
  ['timeout', 'HttpError: 408 Request'],
  ['integrity', new Error('sha512 checksum mismatch, expected 404')],
  ['not-found', 'Cannot find channel "latest.yml" update info: HttpError: 404 Not Found'],
  ['unauthorized', 'HttpError: 403'],
  ['server', 'HttpError: 502 Bad Gateway'],
  ['config', 'ENOENT: no such file or directory, open app-update.yml'],
  ['config', 'HttpError: 429: please specify a host'],
  ['unknown', 'HttpError: 429'],
  ['unknown', 'Version 1.404.2 is odd, and so is 4040'],
  ['unknown', { message: 'HttpError: 404' }],
])('%s: %s', (kind, failure) => {
  expect(classifyUpdaterError(failure)).toBe(kind)
})

/**
 * 64 hex digits, long enough to count as a digest, which stays readable only when the message
 * speaks of one.
 */
const HEX = 'a1b2c3d4'.repeat(8)
/**
 * 27 characters that mix digits and lower-case letters; the runs beside it in the table lack one
 * or the other and stay visible.
 */
const SERIAL = 'Ab1'.repeat(9)

test.each([
  ['sent with Bearer  abc.def/x=', 'sent with Bearer [已隐藏]'],
  ['my_access-token="s3cret" api key', 'my_access-token="[已隐藏]" api key'],
  ['session: 12/3', 'session: [已隐藏]'],
  ['GET https://feed.example.com/a?b=1 failed', 'GET [链接] failed'],
  ['open C:\\Users\\li\\a.exe or "/home/li/a"', 'open [路径] or "[路径]"'],
  [`checksum ${HEX} differs`, `checksum ${HEX} differs`],
  [`found ${HEX} there`, 'found [已隐藏] there'],
  [
    `id ${SERIAL}== and ${'A1_'.repeat(9)} and ${'abc'.repeat(9)}`,
    `id [已隐藏] and ${'A1_'.repeat(9)} and ${'abc'.repeat(9)}`,
  ],
  [' a \n\n b ', 'a b'],
  ['x '.repeat(300), `${'x '.repeat(100)}`],
])('the page reads of %j only what gives nothing away', (message, shown) => {
  expect(sanitizeUpdaterMessage(message)).toBe(shown)
})

test('a failure without words still says something', () => {
  expect(toUpdateError(new Error(''))).toEqual({ kind: 'unknown', message: '更新器未给出具体原因' })
})
