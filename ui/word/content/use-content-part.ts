import { type UseQueryOptions, useQuery } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import { type SectionStatus, toSectionStatus } from './section-status'

interface Need<Answer> {
  readonly wanted: boolean
  /** It belongs to a book, and none is known. */
  readonly contextMissing?: boolean
  /** Its failure stays on the screen while it is read again, until that has gone well. */
  readonly keepsFailure?: boolean
  readonly isEmpty?: (answer: Answer) => boolean
}

export interface ContentPart<Answer> {
  /** What has arrived; it stays when reading it again fails. */
  readonly answer: Answer | undefined
  /** Why nothing has arrived. */
  readonly failure: unknown
  readonly section: SectionStatus
  readonly isFetching: boolean
  readonly isRetrying: boolean
  readonly retry: () => void
  readonly refetch: () => Promise<void>
}

/** One part of a word, read by itself. */
export function useContentPart<Answer>(
  options: UseQueryOptions<Answer, Error, Answer, CacheKey> & { readonly enabled: boolean },
  { wanted, contextMissing = false, keepsFailure = false, isEmpty }: Need<Answer>,
): ContentPart<Answer> {
  const { enabled } = options
  const query = useQuery(options)
  const { data: answer, refetch: read } = query
  const refetch = useCallback(async () => {
    if (enabled) await read()
  }, [enabled, read])
  const retry = useCallback(() => void refetch(), [refetch])

  const hasAnswer = answer !== undefined
  const isFetching = enabled && query.isFetching
  const isRetrying = isFetching && !hasAnswer && query.errorUpdateCount > 0
  const staysFailed = keepsFailure && isRetrying
  // The cache itself forgets a failure as soon as it reads anew.
  const [lastFailure, setLastFailure] = useState(query.error)
  if (query.error && query.error !== lastFailure) setLastFailure(query.error)
  const section = toSectionStatus({
    enabled: wanted,
    contextMissing: wanted && contextMissing,
    isError: !hasAnswer && (staysFailed || (enabled && query.isError)),
    isPending: !hasAnswer,
    isSuccess: hasAnswer,
    isEmpty: hasAnswer && isEmpty?.(answer) === true,
    refetch: retry,
  })
  const failure = hasAnswer ? null : staysFailed ? lastFailure : query.error
  return { answer, failure, section, isFetching, isRetrying, retry, refetch }
}
