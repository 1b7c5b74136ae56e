import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useEffect, useState } from 'react'
import { retryDelayMs, shouldRetryRequest } from '@/ui/core/api/retry-policy'
import { registerQueryClient } from '@/ui/core/cache/query-client'

function createQueryClient(): QueryClient {
  return new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: 30_000,
        gcTime: 600_000,
        retry: shouldRetryRequest,
        retryDelay: (attempt, error) => retryDelayMs(attempt, error),
        refetchOnWindowFocus: false,
        refetchOnReconnect: false,
        networkMode: 'always',
      },
      mutations: { networkMode: 'always' },
    },
  })
}

export function AppQueryProvider({ children }: { readonly children: ReactNode }) {
  const [client] = useState(createQueryClient)
  useEffect(() => registerQueryClient(client), [client])
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>
}
