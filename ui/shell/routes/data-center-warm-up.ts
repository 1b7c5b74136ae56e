import { isAuthenticatedNow } from '@/ui/core/auth/auth-store'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { getQueryClient } from '@/ui/core/cache/query-client'

/** Reads the figures while their page is still on its way. A learner who only passes by hears nothing of a failure. */
export async function warmUpDataCenter({ isPreload }: { readonly isPreload: boolean }): Promise<void> {
  const client = getQueryClient()
  if (!client || !isAuthenticatedNow()) return
  const { dataCenterQueryOptions } = await import('@/ui/books/data-center/data-center-snapshot')
  const options = dataCenterQueryOptions()
  await client.prefetchQuery(isPreload ? preloadQueryOptions(options) : options)
}
