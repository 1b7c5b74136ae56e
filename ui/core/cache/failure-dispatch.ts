import { MutationCache, QueryCache, type QueryKey, type UseQueryOptions } from '@tanstack/react-query'

/** Says of a read or write of the cache what becomes of its failures. Without it the page shows them itself. */
export interface FailureMeta extends Record<string, unknown> {
  /** The page shows nothing: never, or not for the errors that pass the test. */
  readonly silent?: boolean | ((error: unknown) => boolean)
  /** The failure is the caller's alone; the page does not even learn of it. */
  readonly errorHandledLocally?: boolean
  /** The screen shows the failure where the data would stand. */
  readonly scope?: 'secondary'
}

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: FailureMeta
    mutationMeta: FailureMeta
  }
}

/** For reads of content, whose failure the screen shows in their place. */
export const contentQueryMeta: FailureMeta = { scope: 'secondary' }

/** For reads whose failure nobody needs to see. */
export const silentQueryMeta: FailureMeta = { silent: true }

export interface QueryFailureContext {
  readonly silent: boolean
  readonly queryKey: QueryKey
  readonly scope: 'primary' | 'secondary'
  readonly hasCachedData: boolean
}

export type FailureDispatch =
  | ({ readonly source: 'query'; readonly error: unknown } & QueryFailureContext)
  | { readonly source: 'mutation'; readonly error: unknown; readonly silent: boolean }

export interface FailureListeners {
  readonly onErrorDispatch: (failure: FailureDispatch) => void
  /** A read whose failure was dispatched has succeeded. */
  readonly onSourceRecovered: (queryKey: QueryKey) => void
}

function isSilent(meta: FailureMeta | undefined, error: unknown): boolean {
  return typeof meta?.silent === 'function' ? meta.silent(error) : meta?.silent === true
}

interface FailedQuery {
  readonly meta: FailureMeta | undefined
  readonly queryKey: QueryKey
  readonly state: { readonly data: unknown }
}

/** What the page takes into account when it decides how to show a read's failure. */
export function queryFailureContext(
  { meta, queryKey, state }: FailedQuery,
  error: unknown,
): QueryFailureContext {
  return {
    silent: isSilent(meta, error),
    queryKey,
    scope: meta?.scope ?? 'primary',
    hasCachedData: state.data !== undefined,
  }
}

/** The caches of the page's query client. They hand on every failure that its caller does not keep to itself. */
export function createDispatchingCaches({ onErrorDispatch, onSourceRecovered }: FailureListeners) {
  const failedQueries = new Set<string>()
  const queryCache = new QueryCache({
    onError(error, query) {
      if (query.meta?.errorHandledLocally) return
      failedQueries.add(query.queryHash)
      onErrorDispatch({ source: 'query', error, ...queryFailureContext(query, error) })
    },
    onSuccess(_data, { queryHash, queryKey }) {
      if (failedQueries.delete(queryHash)) onSourceRecovered(queryKey)
    },
  })
  const mutationCache = new MutationCache({
    onError(error, _variables, _result, { meta }) {
      if (meta?.errorHandledLocally) return
      onErrorDispatch({ source: 'mutation', error, silent: isSilent(meta, error) })
    },
  })
  return { queryCache, mutationCache }
}

/**
 * The same read as a route asks for it before the learner has gone there: it is tried once, and a failure
 * stays unseen, since the screen reads again when it opens.
 */
export function preloadQueryOptions<Options extends Pick<UseQueryOptions, 'meta' | 'retry'>>(
  options: Options,
): Options {
  return { ...options, retry: false, meta: { ...options.meta, ...silentQueryMeta } }
}
