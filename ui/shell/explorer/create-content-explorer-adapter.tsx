import type { QueryClient } from '@tanstack/react-query'
import type { ContentExplorerAdapter } from '@/ui/word/links/content-explorer'

const nothing = () => null

/** NOT BUILT */
export function createContentExplorerAdapter(_client: QueryClient): ContentExplorerAdapter {
  return {
    fetchContent: () => Promise.reject(new Error('NOT BUILT')),
    wordSentenceZoneQuery: () => ({ queryKey: ['NOT BUILT'] }),
    renderActionMenu: nothing,
    renderRootCompactContent: nothing,
    renderRootDeepEntry: nothing,
    renderAccessBlocked: nothing,
    renderQuotaBlocked: nothing,
  }
}
