/*
 * Checks how a quota refusal is remembered for a query key and lifted again. The first test
 * records refusals in the registry directly; the others go through `quotaAwareQueryFn`, which
 * fills the registry from rejected reads and from answers that carry a deferral. The fake clock
 * starts at 10:00 UTC, so the distance to `resume_at` gives the minutes a block should last.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { quotaAwareQueryFn } from './quota-aware-query-fn'
import { clearQuotaRegistry, quotaRegistryOf } from './quota-registry'
import { sampleDeferral } from './words.fixture'

const MINUTE = 60_000

beforeEach(() => {
  // The `resume_at` texts are absolute times, so the clock must stand at a known moment before a
  // refusal is recorded. It moves only when a test advances it.
  vi.useFakeTimers({ now: Date.parse('2026-01-01T10:00:00Z') })
})
afterEach(() => {
  vi.useRealTimers()
})

interface PageContext {
  readonly client: QueryClient
  readonly queryKey: readonly string[]
  readonly pageParam: string | null
}

/**
 * The deferral travels in the `detail` of the error. Apart from `resume_at` it keeps the fixture's
 * values, among them the window of `1h`.
 */
const refused = (resume_at: string) =>
  new APIError('', 'CONTENT_NEW_QUOTA_EXCEEDED', 403, { detail: sampleDeferral({ resume_at }) })

// Minutes are counted from 10:00. Half past ten gives 30; the same hour on the next day would be
// 1440, but the `1h` window cuts it to 60; nine o'clock is already past and still holds for 1.
test.each([
  ['as long as it says', '2026-01-01T10:30:00Z', 30],
  ['never longer than its window', '2026-01-02T10:00:00Z', 60],
  ['at least a minute', '2026-01-01T09:00:00Z', 1],
  ['a minute when it says nothing', '', 1],
])('a refusal holds %s', (_name, resumeAt, minutes) => {
  const registry = quotaRegistryOf(new QueryClient())
  const resumed = vi.fn()
  registry.onResumed(resumed)
  registry.record(['a'], { kind: 'rejected', error: refused(resumeAt) })
  // One millisecond before the end the key must still be blocked, and the next one must free it.
  // For 30 minutes that is 1,799,999 ms and then 1,800,000 ms.
  vi.advanceTimersByTime(minutes * MINUTE - 1)
  expect(registry.blocking(['a'])).not.toBeNull()
  expect(resumed).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(registry.blocking(['a'])).toBeNull()
  expect(resumed).toHaveBeenCalledExactlyOnceWith([['a']])
})

test('a read that is known to be refused asks nobody, until it can be had again', async () => {
  const client = new QueryClient()
  const read = vi.fn<() => Promise<string>>()
  const stale = vi.fn()
  const deliveredOnBlock = vi.fn<() => string | undefined>()
  const queryFn = quotaAwareQueryFn(read, { deferralOf: () => undefined, deliveredOnBlock })
  const context = { client, queryKey: ['a'] }
  // There has to be a cached entry under the key, or the end of the block would have nothing to
  // mark as invalidated.
  client.setQueryData(['a'], 'old')
  client
    .getQueryCache()
    .subscribe(({ type, query }) => type === 'updated' && stale(query.state.isInvalidated))

  const error = refused('2026-01-01T10:30:00Z')
  read.mockRejectedValueOnce(error).mockResolvedValue('new')
  await expect(queryFn(context)).rejects.toBe(error)
  // The second call gets the very same error object, though `read` would now resolve with 'new'.
  // So the error comes from the registry, as the single call counted below confirms.
  await expect(queryFn(context)).rejects.toBe(error)
  deliveredOnBlock.mockReturnValueOnce('instead')
  await expect(queryFn(context)).resolves.toBe('instead')
  expect(read).toHaveBeenCalledTimes(1)

  vi.advanceTimersByTime(30 * MINUTE)
  expect(stale).toHaveBeenLastCalledWith(true)
  await expect(queryFn(context)).resolves.toBe('new')

  // The clock now stands at 10:30, so this block would last until 11:00. Clearing the registry
  // must lift it without any time passing.
  read.mockRejectedValueOnce(refused('2026-01-01T11:00:00Z'))
  await expect(queryFn(context)).rejects.toThrow()
  clearQuotaRegistry(client)
  await expect(queryFn(context)).resolves.toBe('new')
})

// Pages of one infinite query share a key. The page for `null` carries the deferral and the page
// for '10' does not; the later full page must not wipe out what the earlier one recorded.
test('what a first page withheld is read anew, though the next came in full', async () => {
  const client = new QueryClient()
  const resumed = vi.fn()
  quotaRegistryOf(client).onResumed(resumed)
  const deferral = sampleDeferral({ resume_at: '2026-01-01T10:30:00Z' })
  const queryFn = quotaAwareQueryFn(({ pageParam }: PageContext) => Promise.resolve(pageParam), {
    deferralOf: (page) => (page === null ? deferral : undefined),
  })
  for (const pageParam of [null, '10']) await queryFn({ client, queryKey: ['a'], pageParam })
  vi.advanceTimersByTime(30 * MINUTE)
  expect(resumed).toHaveBeenCalledWith([['a']])
})
