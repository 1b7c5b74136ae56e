import {
  MutationCache,
  type Query,
  QueryCache,
  type QueryKey,
  type UseQueryOptions,
} from '@tanstack/react-query'

/** Says of a read or write of the cache what becomes of its failures. Without it the page shows them itself. */
export interface FailureMeta extends Record<string, unknown> {
  /** The page shows nothing: never, or not for the errors that pass the test. */
  readonly silent?: boolean | ((error: unknown) => boolean)
  /** The failure is the caller's alone; the page does not even learn of it. */
  readonly errorHandledLocally?: boolean
  /** The screen shows the failure where the data would stand. */
  readonly scope?: 'secondary'
  /** For writes that the learner repeats until one succeeds: what is said of a failure is over then. */
  readonly recoveryKey?: QueryKey
}

interface ReadMeta extends FailureMeta {
  /** What was read belongs to nobody: whoever signs in next finds it still there. */
  readonly outlivesSignOut?: boolean
}

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: ReadMeta
    mutationMeta: FailureMeta
  }
}

/** For reads of content, whose failure the screen shows in their place. */
export const contentQueryMeta: FailureMeta = { scope: 'secondary' }

/** For reads that an action of the learner waits for: its failure is told whatever the screens show meanwhile. */
export const awaitedQueryMeta: FailureMeta = {}

/** For reads whose failure nobody needs to see. */
export const silentQueryMeta: FailureMeta = { silent: true }

export interface QueryFailureContext {
  readonly silent: boolean
  readonly queryKey: QueryKey
  readonly scope: 'primary' | 'secondary'
  /** Its screens go on showing what was read before, and nobody waits for anything newer. */
  readonly isRenewal: boolean
}

export type FailureDispatch =
  | ({ readonly source: 'query'; readonly error: unknown } & QueryFailureContext)
  | {
      readonly source: 'mutation'
      readonly error: unknown
      readonly silent: boolean
      readonly recoveryKey?: QueryKey
    }

export interface FailureListeners {
  readonly onErrorDispatch: (failure: FailureDispatch) => void
  /** A read whose failure was dispatched has succeeded, or a write with its `recoveryKey`. */
  readonly onSourceRecovered: (key: QueryKey) => void
}

function isSilent(meta: FailureMeta | undefined, error: unknown): boolean {
  if (meta?.errorHandledLocally) return true
  return typeof meta?.silent === 'function' ? meta.silent(error) : meta?.silent === true
}

type FailedQuery = Pick<Query<unknown, unknown>, 'observers' | 'queryKey' | 'state'>

/** How much of a failure is left for the page to show, from nothing to all of it. */
function pageShare(meta: FailureMeta, error: unknown): number {
  if (meta.errorHandledLocally) return 0
  if (isSilent(meta, error)) return 1
  return meta.scope === 'secondary' ? 2 : 3
}

/** What the screens waiting for a read say about its failure. A screen whose read is disabled isn't waiting. */
function waitingScreens({ observers }: Pick<FailedQuery, 'observers'>): readonly (FailureMeta | undefined)[] {
  return observers
    .filter((observer) => observer.getCurrentResult().isEnabled)
    .map(({ options }) => options.meta)
}

/**
 * Several may wait for one read: the screens that show its data, and a caller that `askedWith` another meta. Whichever
 * leaves most to the page decides.
 */
function decisiveMeta(query: FailedQuery, error: unknown, askedWith?: FailureMeta): FailureMeta {
  const waiting = waitingScreens(query).map((meta): FailureMeta => meta ?? {})
  return [...waiting, ...(askedWith ? [askedWith] : [])].reduce(
    (decisive, meta) => (pageShare(meta, error) > pageShare(decisive, error) ? meta : decisive),
    { errorHandledLocally: true },
  )
}

function contextOf(
  { queryKey, state }: FailedQuery,
  error: unknown,
  meta: FailureMeta,
  askedWith: FailureMeta = silentQueryMeta,
): QueryFailureContext {
  return {
    silent: isSilent(meta, error),
    queryKey,
    scope: meta.scope ?? 'primary',
    isRenewal: state.data !== undefined && isSilent(askedWith, error),
  }
}

/** What the page takes into account when it decides how to show the failure of a read that is on screen. */
export function queryFailureContext(query: FailedQuery, error: unknown): QueryFailureContext {
  return contextOf(query, error, decisiveMeta(query, error))
}

/** The caches of the page's query client. They hand on every failure that its caller does not keep to itself. */
export function createDispatchingCaches({ onErrorDispatch, onSourceRecovered }: FailureListeners) {
  const failedQueries = new Set<string>()
  /** A query itself only knows the meta of the last screen that looked at it. */
  const askedWith = new WeakMap<FailedQuery, FailureMeta>()
  const queryCache = new QueryCache({
    onError(error, query) {
      const asked = askedWith.get(query)
      const meta = decisiveMeta(query, error, asked)
      if (meta.errorHandledLocally) return
      failedQueries.add(query.queryHash)
      onErrorDispatch({ source: 'query', error, ...contextOf(query, error, meta, asked) })
    },
    onSuccess(_data, { queryHash, queryKey }) {
      if (failedQueries.delete(queryHash)) onSourceRecovered(queryKey)
    },
  })
  queryCache.subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'fetch') return
    const { query } = event
    // A screen has a say only while it waits. Once the learner has left it, its read belongs to nobody.
    const isForScreen = waitingScreens(query).includes(query.meta)
    askedWith.set(query, { ...query.meta, ...(isForScreen && silentQueryMeta) })
  })
  const mutationCache = new MutationCache({
    onError(error, _variables, _result, { meta }) {
      if (meta?.errorHandledLocally) return
      const recoveryKey = meta?.recoveryKey
      onErrorDispatch({
        source: 'mutation',
        error,
        silent: isSilent(meta, error),
        ...(recoveryKey && { recoveryKey }),
      })
    },
    onSuccess(_data, _variables, _result, { meta }) {
      if (meta?.recoveryKey) onSourceRecovered(meta.recoveryKey)
    },
  })
  return { queryCache, mutationCache }
}

/** The same read ahead of its screen: nobody waits for it yet, so that a failure stays unseen until a screen does. */
export function preloadQueryOptions<Options extends Pick<UseQueryOptions, 'meta'>>(
  options: Options,
): Options {
  return { ...options, meta: { ...options.meta, ...silentQueryMeta } }
}
