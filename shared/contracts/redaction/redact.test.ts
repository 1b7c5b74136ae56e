/*
 * Tests the redaction of single texts and of whole values. Texts are checked for what goes, what
 * stays and how the cost grows with awkward content; values are checked for secrets hidden by key
 * and for a plain copy that leaves the original alone.
 */
import { expect, test } from 'vitest'
import { redactText, redactValue } from './redact'

// A "?" followed by a space is ordinary punctuation, and twelve digits in a row are no mobile
// number. In the last row the number touches a letter at first; only once the token is replaced
// does a second pass find it.
test.each([
  ['app://bundle/day/1?word=x#top opened', 'app://bundle/day/1?[Filtered] opened'],
  ['GET https://x.cn/#secret', 'GET https://x.cn/?[Filtered]'],
  ['failed: /api/v1/words?page=2', 'failed: /api/v1/words?[Filtered]'],
  ['with (?page=2) done', 'with (?[Filtered] done'],
  ['really? yes', 'really? yes'],
  ['写信给 li.lei+a@mail.example.cn，谢谢', '写信给 [Filtered]，谢谢'],
  [
    '手机13812345678，或 +86 139-1234-5678 +86-13912345678',
    '手机[Filtered]，或 +86 139-1234-5678 [Filtered]',
  ],
  ['order 138123456789', 'order 138123456789'],
  ['authorization: bearer ab.c-d/e==', 'authorization: [Filtered]'],
  ['token eyJhbGci.eyJzdWIi.c2ln!', 'token [Filtered]!'],
  ['13812345678eyJhbGci', '[Filtered][Filtered]'],
])('%s', (text, redacted) => {
  expect(redactText(text)).toBe(redacted)
  expect(redactText(redacted)).toBe(redacted)
})

test('no content makes a long line much dearer than one long word', () => {
  const fill = (part: string) => part.repeat(50_000 / part.length)
  // The fastest of three runs counts, so that a single pause of the machine does not decide the
  // result.
  const costOf = (line: string) => {
    const times = [1, 2, 3].map(() => {
      const start = performance.now()
      redactText(line)
      return performance.now() - start
    })
    return Math.min(...times)
  }
  const plain = costOf(fill('word'))
  // Each part repeats a sign or letters with which a pattern could start or go on. A pattern that
  // read the rest anew from each place would take time in the square of the length. The limit is
  // relative to a plain line of 50,000 characters, so it does not depend on the speed of the
  // machine.
  for (const part of ['(', 'a://', '"a', 'a@', 'a.', '?(', 'eyJ.', '1']) {
    expect(costOf(fill(part)) / plain, part).toBeLessThan(20)
  }
})

test('secrets go by their key, and only they', () => {
  const secret = ['accessToken', 'refresh_token', 'X-QV-Signature', 'cookies', 'api_key', 'apikey', 'OTP']
  const personal = [
    'access_key_id',
    'verificationCode',
    'phone_number',
    'userEmail',
    'mails',
    'query',
    'search',
  ]
  // A key that merely contains a telling word stays, such as "keyboard" or "gmail". "Query" stays
  // because query keys match only as written.
  const harmless = [
    'signature_algorithm',
    'code',
    'key',
    'publicKey',
    'session_id',
    'keyboard',
    'gmail',
    'Query',
  ]
  // The value is a number, which no text pattern can touch, so only the key can have it filtered.
  const record = Object.fromEntries([...secret, ...personal, ...harmless].map((key) => [key, 7]))
  const kept = Object.entries(redactValue(record) as object).filter(([, value]) => value !== '[Filtered]')
  expect(kept).toEqual(harmless.map((key) => [key, 7]))
})

test('every kind of value comes back as plain data, the original untouched', () => {
  // Used twice side by side, which is no circle: only an object found inside itself is marked, so
  // both places get a full copy.
  const shared = { at: new Date(0) }
  const circle: Record<string, unknown> = { name: 'circle' }
  circle.self = circle
  const error = Object.assign(new Error('to a@b.cn', { cause: new Error('why') }), { token: 'x', code: 'E1' })
  const value = {
    pair: [shared, shared],
    circle,
    map: new Map<unknown, unknown>([
      ['password', 'p'],
      [1, 2n],
    ]),
    set: new Set(['a@b.cn']),
    bytes: new Uint8Array(2),
    never: new Date(Number.NaN),
    run: () => 1,
    nothing: null,
    // A getter that throws must cost only its own field, not the whole copy.
    get broken() {
      throw new Error('nobody may look')
    },
    error,
  }
  const redacted = redactValue(value)
  const epoch = { at: '1970-01-01T00:00:00.000Z' }
  expect(redacted).toEqual({
    pair: [epoch, epoch],
    circle: { name: 'circle', self: '[Circular]' },
    map: { password: '[Filtered]', 1: '2' },
    set: ['[Filtered]'],
    bytes: '[Binary]',
    never: '[Invalid Date]',
    nothing: null,
    broken: '[Unreadable]',
    error: expect.objectContaining({
      message: 'to [Filtered]',
      cause: expect.objectContaining({ message: 'why' }),
      token: '[Filtered]',
      code: 'E1',
    }),
  })
  // Needs its own check, because `toEqual` ignores keys whose value is undefined.
  expect(redacted).not.toHaveProperty('run')
  expect(error.token).toBe('x')
})
