/*
 * Runs apiData against a stubbed desktop host, so that each answer passes through the envelope and
 * the schema on its way to the caller. One test covers an answer that still parses, the other
 * those that must fail with an error that support can trace.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { answerObject, figure, z } from '@/shared/contracts/content/schema'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { apiData } from './api-data'
import { type FakeAnswer, fakeHost, success } from './host.fixture'

const Shelf = answerObject({ books: z.array(answerObject({ name: z.string(), words: figure })) })

afterEach(() => vi.unstubAllGlobals())

function readShelf(answer: FakeAnswer) {
  vi.stubGlobal(
    'desktop',
    fakeHost(() => answer),
  )
  // The query string shows that a failure names the bare path as its endpoint.
  return apiData(Shelf, '获取词书列表', '/api/v1/user/books?all=1')
}

test('what a newer server adds is kept, a figure it leaves out counts as 0', async () => {
  const books = [{ name: '高考', colour: 'red' }]
  expect(await readShelf(success({ books, shelf: 2 }))).toEqual({
    books: [{ name: '高考', colour: 'red', words: 0 }],
    shelf: 2,
  })
})

test.each([
  ['another form', success({ books: [{ name: { secret: 'x' } }] }), 'books.0.name'],
  ['null', success(null), 'data'],
  ['no data', { body: { code: 0, message: '' } }, '没有返回数据'],
])('an answer that cannot be read is found again by support: %s', async (_, answer, told) => {
  const failure = normalizeError(await readShelf(answer).catch((error: unknown) => error))
  expect(failure).toMatchObject({
    code: 'UNKNOWN_ERROR',
    debugInfo: { requestId: 'SRV000000001', endpoint: '/api/v1/user/books' },
    verdict: { isFault: true, report: { when: 'immediate' } },
  })
  expect(failure.debugInfo.originalMessage).toContain('获取词书列表')
  // A mismatch at the root has an empty path, which is told as "data".
  expect(failure.debugInfo.originalMessage).toContain(told)
  // The answer held this key, but only the place of the mismatch may be told.
  expect(failure.debugInfo.originalMessage).not.toContain('secret')
})
