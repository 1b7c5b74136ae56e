import { QueryClient, QueryClientProvider, useQueryClient } from '@tanstack/react-query'
import { type ReactNode, useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { retryDelayMs, shouldRetryRequest } from '@/ui/core/api/retry-policy'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { createDispatchingCaches } from '@/ui/core/cache/failure-dispatch'
import { registerQueryClient } from '@/ui/core/cache/query-client'
import { clearBlockedSurfaceRequest, useBlockedSurfaceStore } from '@/ui/core/connectivity/blocked-surface'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { supportContactQueryOptions } from '@/ui/kit/blocked-states/support-contact'
import { AfterPaint } from '@/ui/kit/surfaces/AfterPaint'
import { FailureDialog } from './FailureDialog'
import { createFailureNotices } from './failure-notices'

function createQueryClient(coverPage: (failure: NormalizedError) => void): QueryClient {
  return new QueryClient({
    ...createDispatchingCaches(createFailureNotices(coverPage)),
    defaultOptions: {
      queries: {
        staleTime: 30_000,
        gcTime: 600_000,
        retry: shouldRetryRequest,
        retryDelay: (resends, error) => retryDelayMs(resends, error),
        refetchOnWindowFocus: false,
        refetchOnReconnect: false,
        // The host sends the requests: what the web view thinks of the network doesn't hold them back.
        networkMode: 'always',
      },
      mutations: { networkMode: 'always' },
    },
  })
}

/** Asked for ahead, because it is needed when nothing can be asked for any more. */
function SupportContactAhead() {
  const client = useQueryClient()
  useEffect(() => void client.prefetchQuery(supportContactQueryOptions()), [client])
  return null
}

/** Gives the page its one cache, and shows the failures that no screen keeps to itself. */
export function AppQueryProvider({ children }: { readonly children: ReactNode }) {
  const [failure, setFailure] = useState<NormalizedError | null>(null)
  // The first failure stays: the others mostly follow from it.
  const coverPage = useCallback((next: NormalizedError) => setFailure((shown) => shown ?? next), [])
  const uncoverPage = useCallback(() => setFailure(null), [])
  const [client] = useState(() => createQueryClient(coverPage))
  // The router, mounted in the same moment, warms up the first page with it.
  useLayoutEffect(() => registerQueryClient(client), [client])

  // What covers the page speaks to the learner who met it, and not to whoever signs in next.
  useEffect(
    () =>
      useAuthStore.subscribe((now, before) => {
        if (now.user?.id !== before.user?.id) uncoverPage()
      }),
    [uncoverPage],
  )

  const requested = useBlockedSurfaceStore((state) => state.requestedError)
  useEffect(() => {
    if (!requested) return
    coverPage(requested)
    clearBlockedSurfaceRequest()
  }, [requested, coverPage])

  return (
    <QueryClientProvider client={client}>
      {children}
      <FailureDialog failure={failure} onDismiss={uncoverPage} />
      <AfterPaint>
        <SupportContactAhead />
      </AfterPaint>
    </QueryClientProvider>
  )
}
