/*
 * Checks how a failed sign-in call is worded: which source the wait comes from, and whether the
 * screen, the sign-in table or the whole page supplies the words.
 */
import { expect, test } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { normalizeAuthError } from './normalize-auth-error'

const limited = (detail?: object, retryAfter?: string) =>
  new APIError(
    '',
    'EMAIL_RATE_LIMITED',
    429,
    { detail },
    retryAfter ? { 'retry-after': retryAfter } : undefined,
  )

// A wait in the answer wins over the header, so 42 beats 90. The 90 seconds of the header alone
// are told as 2 minutes, rounded up. With neither, the suggestion goes, as its placeholder could
// not be filled.
test.each([
  ['the answer', limited({ lock_expires_in: 42 }, '90'), '42 秒后可以再试。'],
  ['its headers', limited(undefined, '90'), '2 分钟后可以再试。'],
  ['nothing', limited(), undefined],
])('a wait named by %s', (_, error, suggestion) => {
  expect(normalizeAuthError(error, { action: 'send-verification-code' })).toMatchObject({
    userMessage: '发送过于频繁',
    suggestion,
  })
})

test('a screen words a failure for itself; what no sign-in screen words has the words of the page', () => {
  const ownWords = {
    SERVICE_UNAVAILABLE: { userMessage: '邮件没有发出', severity: 'warning', displayStrategy: 'alert' },
  } as const
  const messageOf = (code: string, overrides?: typeof ownWords) =>
    normalizeAuthError(new APIError('', code, 503), { action: 'login' }, overrides).userMessage
  for (const code of ['BAD_GATEWAY', 'SERVICE_UNAVAILABLE', 'GATEWAY_TIMEOUT']) {
    expect(messageOf(code)).toBe('服务暂时不可用')
  }
  expect(messageOf('SERVICE_UNAVAILABLE', ownWords)).toBe('邮件没有发出')
  // Neither the overrides nor the sign-in table has this code, so normalizeError words it.
  expect(messageOf('UNAUTHORIZED', ownWords)).toBe('登录已过期')
})
