/*
 * Polls the content version and, when it differs from the last one seen, invalidates cached
 * content and raises the refresh count, to which the content supply listens. The last version is
 * kept in a ref, so noting it causes no render.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { invalidateAfterContentRefresh } from '@/ui/core/cache/invalidation'
import { CONTENT_VERSION_POLL_MS, queryKeys } from '@/ui/core/cache/query-keys'
import { fetchContentVersion } from '@/ui/word/content/supply-requests'
import { contentRefreshStore } from './content-refresh'

/** Reads word content anew once the server has another version of it. */
export function useContentVersionWatch(): void {
  const client = useQueryClient()
  const { data: version, refetch } = useQuery({
    queryKey: queryKeys.contentVersion(),
    queryFn: fetchContentVersion,
    staleTime: 0,
    refetchInterval: CONTENT_VERSION_POLL_MS,
    refetchOnWindowFocus: true,
    refetchOnReconnect: true,
    meta: silentQueryMeta,
  })
  // A window that comes from behind another one was visible all along.
  useEffect(() => {
    // Joins a read that is already under way instead of starting it over.
    const lookAgain = () => void refetch({ cancelRefetch: false })
    window.addEventListener('focus', lookAgain)
    return () => window.removeEventListener('focus', lookAgain)
  }, [refetch])
  const known = useRef<string>(undefined)

  useEffect(() => {
    if (version === undefined || version === known.current) return
    const isFirst = known.current === undefined
    known.current = version
    // With versions 1, 1, 2 only the last gets past here: the first has nothing before it, and the
    // second is no change.
    if (isFirst) return
    void invalidateAfterContentRefresh(client)
    client.removeQueries({ queryKey: queryKeys.learningSessionWordPrefix() })
    // Listeners run within this call, so the session words are removed before they hear of the
    // refresh.
    contentRefreshStore.getState().markContentRefreshed()
  }, [version, client])
}
