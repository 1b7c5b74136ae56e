import { dataCenterQueryOptions } from '@/ui/books/data-center/data-center-snapshot'
import { isAuthenticatedNow } from '@/ui/core/auth/auth-store'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { getQueryClient } from '@/ui/core/cache/query-client'

/** Reads the figures while their page is still on its way. A learner who only passes by hears nothing of a failure. */
export function warmUpDataCenter({ isPreload }: { readonly isPreload: boolean }): void {
  const client = getQueryClient()
  if (!client || !isAuthenticatedNow()) return
  const options = dataCenterQueryOptions()
  void client.prefetchQuery(isPreload ? preloadQueryOptions(options) : options)
}
