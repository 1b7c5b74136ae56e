/*
 * Mounts a session hook in a page of its own, with an in-memory router and a query client that
 * neither retries nor pauses when offline. Each render adds the hook's result to a list, and the
 * returned function reads the newest one.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { StrictMode } from 'react'
import { useOfflineSync } from '@/ui/core/outbox/use-offline-sync'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'

/**
 * The hook runs inside hold, so hold must be called unconditionally during render.
 */
function Holder({ hold }: { readonly hold: () => void }) {
  useOfflineSync()
  hold()
  return null
}

/** For tests: runs a session without its screen, drawn as React does in development. Gives what it gave last. */
export function drawSession<Session>(useSession: () => Session, search = ''): () => Session {
  const given: Session[] = []
  const hold = () => given.push(useSession())
  const router = createRouter({
    routeTree: createRootRoute({ component: () => <Holder hold={hold} /> }),
    history: createMemoryHistory({ initialEntries: [`/${search}`] }),
  })
  drawOnPage(
    <StrictMode>
      <QueryClientProvider
        client={new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })}
      >
        <RouterProvider router={router} />
      </QueryClientProvider>
    </StrictMode>,
  )
  // Call this again after each step of a test: an object kept from before shows the older render.
  return () => {
    const [session] = given.slice(-1)
    if (!session) throw new Error('Nothing is drawn yet')
    return session
  }
}
