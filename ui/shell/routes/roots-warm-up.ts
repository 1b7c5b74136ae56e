import { isAuthenticatedNow } from '@/ui/core/auth/auth-store'
import { getQueryClient } from '@/ui/core/cache/query-client'
import type { PrefetchStage } from '@/ui/roots/family/root-family-queries'

/** Reads what the roots page shows first, while the page itself is still on its way. It reads again what failed here. */
export async function warmUpRoots(rootId: string | undefined, stage: PrefetchStage['stage']): Promise<void> {
  const client = getQueryClient()
  if (!client || !isAuthenticatedNow()) return
  const { prefetchRootsEntry } = await import('@/ui/roots/list/prefetch-roots-entry')
  await prefetchRootsEntry(client, rootId, stage).catch(() => undefined)
}
