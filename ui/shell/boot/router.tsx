/*
 * Creates the router with the defaults that its routes share, and wraps the routed pages in the
 * providers they rely on. PageProviders reads the query client from context, so the router has to
 * be drawn inside a query provider. The declaration at the end registers the router's type with
 * the library, which is what checks the paths and search parameters of links and navigation.
 */
import { useQueryClient } from '@tanstack/react-query'
import { createRouter, useLocation } from '@tanstack/react-router'
import { type ReactNode, useMemo } from 'react'
import { tokenDurationMs } from '@/shared/contracts/tokens/accessors'
import { motionBaseDurationMs } from '@/ui/kit/motion/durations'
import { TooltipProvider } from '@/ui/kit/tooltips/tooltip'
import { MarkupPopoverProvider } from '@/ui/roots/explorer/MarkupPopoverProvider'
import { createContentExplorerAdapter } from '@/ui/shell/explorer/create-content-explorer-adapter'
import { RouteLoadingPlaceholder } from '@/ui/shell/route-frame/RouteLoadingPlaceholder'
import { routeTree } from '@/ui/shell/routes/route-tree'
import { ContentExplorerAdapterProvider } from '@/ui/word/links/content-explorer'

/** What every routed page may rely on. */
function PageProviders({ children }: { readonly children: ReactNode }) {
  const client = useQueryClient()
  // Kept for as long as the client is the same. A new adapter on each render would make everything
  // that reads this context render again.
  const explorer = useMemo(() => createContentExplorerAdapter(client), [client])
  // Selecting the path alone keeps this from rendering when only the search parameters change, as
  // from one located word in /vocabulary to the next.
  const page = useLocation({ select: ({ pathname }) => pathname })
  return (
    <TooltipProvider>
      <ContentExplorerAdapterProvider value={explorer}>
        <MarkupPopoverProvider place={page}>{children}</MarkupPopoverProvider>
      </ContentExplorerAdapterProvider>
    </TooltipProvider>
  )
}

/** A page that loads quickly shows no loading sign, and a loading sign that appears doesn't just flash. */
export function createAppRouter() {
  return createRouter({
    routeTree,
    defaultPreload: 'intent',
    defaultPendingComponent: RouteLoadingPlaceholder,
    defaultPendingMs: motionBaseDurationMs(),
    defaultPendingMinMs: tokenDurationMs('--motion-duration-base'),
    InnerWrap: PageProviders,
  })
}

declare module '@tanstack/react-router' {
  interface Register {
    router: ReturnType<typeof createAppRouter>
  }
}
