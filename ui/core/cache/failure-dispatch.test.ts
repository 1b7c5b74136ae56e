/*
 * Checks which failed reads and writes reach the page, what is said of them, and when a recovery
 * is told. The clients are built on `createDispatchingCaches` with two spies as listeners, and
 * bare `QueryObserver`s stand for screens. The outcome depends on who waits at the moment of
 * failure: the caller's meta and those of the enabled observers are weighed together.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import {
  awaitedQueryMeta,
  contentQueryMeta,
  createDispatchingCaches,
  type FailureMeta,
  preloadQueryOptions,
} from './failure-dispatch'

/**
 * Made anew for each case, because the caches remember which queries have failed.
 */
function clientWithListeners() {
  const onErrorDispatch = vi.fn()
  const onSourceRecovered = vi.fn()
  const client = new QueryClient(createDispatchingCaches({ onErrorDispatch, onSourceRecovered }))
  return { client, onErrorDispatch, onSourceRecovered }
}

const error = new Error('locked')
const fail = () => Promise.reject(error)
const isLocked = (failure: unknown) => failure === error

// The last column is what the dispatched failure must say beyond its source and error; null means
// that nothing is dispatched.
test.each<[string, FailureMeta | undefined, object | null]>([
  ['without a word', undefined, { silent: false, scope: 'primary' }],
  ['shown in place', contentQueryMeta, { silent: false, scope: 'secondary' }],
  ['silent for this error', { silent: isLocked }, { silent: true, scope: 'primary' }],
  ['silent for others', { silent: () => false }, { silent: false, scope: 'primary' }],
  ['kept by its caller', { errorHandledLocally: true }, null],
])('a failure %s', async (_name, meta, expected) => {
  const { client, onErrorDispatch } = clientWithListeners()
  const read = { queryKey: ['books'], queryFn: fail, meta }
  await expect(client.fetchQuery(read)).rejects.toBe(error)
  await client
    .getMutationCache()
    .build(client, { mutationFn: fail, meta })
    .execute(undefined)
    .catch(() => {})
  // A write has no scope, so only `silent` is carried over from the expected values.
  expect(onErrorDispatch.mock.calls.map(([failure]) => failure)).toEqual(
    expected
      ? [
          { source: 'query', error, queryKey: ['books'], isRenewal: false, ...expected },
          { source: 'mutation', error, silent: 'silent' in expected && expected.silent },
        ]
      : [],
  )
})

// Each screen is given by the options of its observer; the last value is the expected `silent`. In
// the last row one enabled screen without meta outweighs both the silent one and the preload.
test.each<[string, readonly { enabled?: boolean; meta?: FailureMeta }[], boolean]>([
  ['no screen has opened', [], true],
  ['the screen rests', [{ enabled: false }], true],
  ['the screen needs no answer', [{ meta: { silent: true } }, { enabled: false }], true],
  ['the screen reads it', [{}, { enabled: false }, { meta: { silent: true } }], false],
])(
  'a preload tries again like any read, and its failure stays unseen when %s: %o',
  async (_, screens, silent) => {
    const { client, onErrorDispatch } = clientWithListeners()
    client.setDefaultOptions({ queries: { retry: 1, retryDelay: 0 } })
    const queryFn = vi.fn(fail)
    const plan = { queryKey: ['book-plan'], queryFn }
    const preload = client.prefetchQuery(preloadQueryOptions({ ...plan, meta: {} }))
    // The screens open after the preload has started and before it fails, so an enabled one joins
    // the running read. That keeps the count below at two: one try and one retry.
    for (const screen of screens) new QueryObserver(client, { ...plan, ...screen }).subscribe(() => {})
    await preload
    expect(queryFn).toHaveBeenCalledTimes(2)
    expect(onErrorDispatch.mock.calls.map(([failure]) => failure.silent)).toEqual([silent])
    client.clear()
  },
)

test('a failure stays unseen once the screen that asked was left', async () => {
  const { client, onErrorDispatch } = clientWithListeners()
  const screen = new QueryObserver(client, { queryKey: ['book-plan'], queryFn: fail, retry: false })
  const leave = screen.subscribe(() => {})
  // Left before the rejection arrives. The read still runs to its end, but no observer is there to
  // claim the failure, and a read started by a screen counts as silent by itself.
  leave()
  await vi.waitFor(() => expect(onErrorDispatch).toHaveBeenCalled())
  expect(onErrorDispatch.mock.calls.map(([failure]) => failure.silent)).toEqual([true])
})

test('the first good answer after a dispatched failure is told, once', async () => {
  const { client, onSourceRecovered } = clientWithListeners()
  const read = (queryFn: () => Promise<unknown>) =>
    client.fetchQuery({ queryKey: ['books'], queryFn }).catch(() => {})
  const succeed = async () => 'data'
  await read(succeed)
  await read(fail)
  await read(fail)
  // The first success had no failure before it, and two failures in a row are remembered as one,
  // so just the next success reports a recovery.
  expect(onSourceRecovered).not.toHaveBeenCalled()
  await read(succeed)
  await read(succeed)
  expect(onSourceRecovered.mock.calls).toEqual([[['books']]])
})

test('what a screen reads anew for itself is a renewal, and what a caller waits for is not', async () => {
  const { client, onErrorDispatch } = clientWithListeners()
  const plan = { queryKey: ['book-plan'], queryFn: fail }
  // A renewal needs data from before; without this entry both failures would have `isRenewal`
  // false.
  client.setQueryData(plan.queryKey, 'read before')
  // With endless freshness, opening the screen reads nothing, so the two failures come from the
  // two calls below.
  const leave = new QueryObserver(client, { ...plan, staleTime: Number.POSITIVE_INFINITY }).subscribe(
    () => {},
  )
  await client.refetchQueries(plan)
  // `awaitedQueryMeta` is an object of its own, not the meta of the open screen, and so marks the
  // read as a caller's.
  await client.fetchQuery({ ...plan, meta: awaitedQueryMeta }).catch(() => {})
  leave()
  expect(onErrorDispatch.mock.calls.map(([failure]) => failure.isRenewal)).toEqual([true, false])
})
