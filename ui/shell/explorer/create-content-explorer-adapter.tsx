import type { QueryClient } from '@tanstack/react-query'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { blockedStateForError } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { createLazyView, Lazy } from '@/ui/kit/surfaces/lazy-view'
import { sentenceZoneQuery } from '@/ui/word/content/word-queries'
import type { ContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { AccessBlockedBlock } from './AccessBlockedBlock'
import { fetchExploredContent } from './explored-content'

// The adapter is there from the first screen on, where nobody has anything to explore yet.
const actionMenu = createLazyView(async () => (await import('./PopoverActionMenu')).PopoverActionMenu)
const rootCompactContent = createLazyView(
  async () => (await import('@/ui/roots/family/RootCompactContent')).RootCompactContent,
)
const rootDeepContent = createLazyView(
  async () => (await import('@/ui/roots/deep-view/RootDeepContent')).RootDeepContent,
)

/** With the content comes the code that draws it, so that a popover doesn't fill up piece by piece. */
const loadViews = () =>
  Promise.all([actionMenu, rootCompactContent, rootDeepContent].map(({ preload }) => preload()))

/** What the popovers of links, and the wings of the word card, get from the application. */
export function createContentExplorerAdapter(client: QueryClient): ContentExplorerAdapter {
  return {
    async fetchContent(target) {
      const [content] = await Promise.all([fetchExploredContent(client, target), loadViews()])
      return content
    },
    wordSentenceZoneQuery: ({ wordId, contentBookId, source }) =>
      sentenceZoneQuery(wordId, contentBookId, 'free', source),
    renderActionMenu: (parameters, renderMenu) => (
      <Lazy view={actionMenu} props={{ ...parameters, renderMenu }} />
    ),
    renderRootCompactContent: (root) => <Lazy view={rootCompactContent} props={{ root }} />,
    renderRootDeepEntry: (root, bookId) => <Lazy view={rootDeepContent} props={{ root, bookId }} />,
    renderAccessBlocked(error) {
      const failure = normalizeError(error)
      const state = blockedStateForError(failure)
      return state && <AccessBlockedBlock state={state} failure={failure} />
    },
    renderQuotaBlocked: (error) => renderBlockedStateFallback(error),
  }
}
