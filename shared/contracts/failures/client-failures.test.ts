/*
 * Checks how failures made on this computer are built, rebuilt from a code and put into words. The
 * cases follow a code from the kind table through the failure factories to the message look-up,
 * with stress on codes that belong to no kind.
 */
import { expect, test } from 'vitest'
import { InvalidResponseError } from './api-error'
import { buildCodeIndexedMap, dispositionForCode } from './client-failure-kinds'
import { clientFailureForCode, createClientFailure } from './client-failures'
import { messageEntryFor, messageEntryOrUnknown } from './error-messages'
import { internalReasonOf } from './internal-reason'

test('an answer that broke off is told apart from a server that never answered', () => {
  // invalidResponse changes the class and the message but not the code, so code alone can't tell
  // the two cases apart.
  const broken = createClientFailure('unreachable', { invalidResponse: true, detail: { request_id: 'x' } })
  expect(broken).toBeInstanceOf(InvalidResponseError)
  expect(broken).toMatchObject({
    message: '数据没有正确收到，结果未知',
    code: 'SERVER_UNREACHABLE',
    details: { request_id: 'x' },
  })
  expect(createClientFailure('unreachable')).not.toBeInstanceOf(InvalidResponseError)
})

test('a failure that crossed as a code comes back with its id; codes without a kind do not', () => {
  expect(clientFailureForCode('SIGNATURE_MODULE_UNAVAILABLE', undefined, '04HMASW9NF6Y')).toMatchObject({
    message: '桌面通道失败',
    details: { request_id: '04HMASW9NF6Y' },
  })
  expect(clientFailureForCode('UNKNOWN_ERROR')).toBeNull()
  // The number is looked up as the string '503', which no kind lists.
  expect(dispositionForCode(503)).toBeNull()
})

test('a code in two rows of a table is refused', () => {
  const rows = [
    [['A', 'B'], 1],
    [['B'], 2],
  ] as const
  expect(() => buildCodeIndexedMap(rows)).toThrow('码 B 被重复登记')
})

// toBe compares identity: the fallback is the very entry listed under UNKNOWN_ERROR. 'constructor'
// would find an inherited function if the look-up didn't ask for own properties.
test('a screen may word a code; codes nobody lists read as unknown, whatever the server calls them', () => {
  const unknown = messageEntryFor('UNKNOWN_ERROR')
  const own = { userMessage: '日期已过', severity: 'info', displayStrategy: 'toast' } as const
  expect(messageEntryOrUnknown('LEAVE_DATE_PAST')).toBe(unknown)
  expect(messageEntryOrUnknown('LEAVE_DATE_PAST', { LEAVE_DATE_PAST: own })).toBe(own)
  expect(messageEntryOrUnknown('constructor', {})).toBe(unknown)
})

// Each '𠮷' takes two UTF-16 units, so the 200 that remain are 400 units long; the limit counts
// characters.
test('an internal reason is cut between characters', () => {
  expect(internalReasonOf({ internal_reason: '𠮷'.repeat(250) })).toBe('𠮷'.repeat(200))
})
