/*
 * Checks which failures become toasts, which cover the page, and when a toast goes away again.
 * Most tests hand made-up dispatches straight to the listeners; the last one runs real mutations
 * through a QueryClient built on them. The listeners are created once and keep their memory of
 * toasts from test to test, while the toasts on screen and the recorded calls are cleared after
 * each.
 */
import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createDispatchingCaches, type FailureDispatch } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { createFailureNotices } from './failure-notices'

const coverPage = vi.fn()
const notices = createFailureNotices(coverPage)
const books = queryKeys.books()

/**
 * Starts from a primary read that is neither silent nor a renewal, where nothing holds the failure
 * back. `facts` is spread last, so a test overrides just what it is about.
 */
const failed = (code: string, facts: Partial<Extract<FailureDispatch, { source: 'query' }>> = {}) =>
  notices.onErrorDispatch({
    source: 'query',
    queryKey: books,
    error: new APIError('', code),
    silent: false,
    scope: 'primary',
    isRenewal: false,
    ...facts,
  })

/** The toasts on screen; those that stay are errors. */
const shown = () =>
  toast.getToasts().flatMap((entry) => ('title' in entry ? [[entry.title, entry.duration]] : []))

beforeEach(() => {
  vi.stubGlobal('requestAnimationFrame', () => 0)
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  // coverPage is shared by all tests here, so its calls have to be forgotten for
  // toHaveBeenCalledOnce to count within one test.
  vi.clearAllMocks()
})

test('one toast speaks of a failed read, until it succeeds', () => {
  failed('TOO_MANY_REQUESTS')
  // Same key and same code give the same toast id, so this updates the first toast instead of
  // adding a second.
  failed('TOO_MANY_REQUESTS')
  expect(shown()).toEqual([['操作过于频繁，稍后重试', undefined]])
  // A different code gives a different id; the toast of the earlier code is dismissed, and one
  // remains.
  failed('FORBIDDEN')
  expect(shown()).toEqual([['这个账号没有这项操作的权限', Number.POSITIVE_INFINITY]])
  notices.onSourceRecovered(books)
  expect(shown()).toEqual([])
})

test.each([
  ['its screen shows it', { scope: 'secondary' }],
  ['nobody wants to know', { silent: true }],
  ['it only refreshes what is there anyway', { isRenewal: true }],
] as const)('a read without an answer covers the page, but not when %s', (_, facts) => {
  failed('SERVER_UNREACHABLE', facts)
  expect(coverPage).not.toHaveBeenCalled()
  // The same code with the three facts put back does cover the page, which proves that the facts
  // held it back before.
  failed('SERVER_UNREACHABLE', { ...facts, silent: false, scope: 'primary', isRenewal: false })
  expect(coverPage).toHaveBeenCalledOnce()
  expect(shown()).toEqual([])
})

test('a failed write is told each time', () => {
  for (const code of ['TOO_MANY_REQUESTS', 'TOO_MANY_REQUESTS']) {
    // Without a recoveryKey there is no id to share, so two equal failures leave two toasts.
    notices.onErrorDispatch({ source: 'mutation', error: new APIError('', code), silent: false })
  }
  expect(shown()).toHaveLength(2)
})

test('a failed write that the learner repeats is told until it succeeds', async () => {
  const client = new QueryClient(createDispatchingCaches(notices))
  // Each call builds a new mutation, and the shared recoveryKey is what ties them to one toast.
  // The rejection is swallowed so that the test can go on to look at the toasts.
  const judge = (mutationFn: () => Promise<unknown>) =>
    client
      .getMutationCache()
      .build(client, { mutationFn, meta: { recoveryKey: ['judgment'] } })
      .execute(undefined)
      .catch(() => {})
  const refuse = () => Promise.reject(new APIError('', 'FORBIDDEN'))
  await judge(refuse)
  await judge(refuse)
  expect(shown()).toHaveLength(1)
  await judge(async () => 'saved')
  expect(shown()).toEqual([])
})
