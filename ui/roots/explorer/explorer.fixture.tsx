/*
 * Provides sample contents, link requests and an adapter, so that popovers can be drawn without a
 * server. The builders start from the samples for words and roots and let the caller override
 * fields. The adapter looks contents up by the id of the link, so each must be passed under the
 * `targetId` that will ask for it.
 */
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { Button } from '@/ui/kit/buttons/Button'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'
import { ScrollViewCorner } from '@/ui/kit/surfaces/ScrollViewCorner'
import { sampleRoot } from '@/ui/roots/family/family.fixture'
import { sampleSentenceZone, sampleWordDetail } from '@/ui/word/content/words.fixture'
import { decideWord } from '@/ui/word/detail/word-details.fixture'
import type {
  ContentExplorerAdapter,
  ExploredContent,
  ExploredRoot,
  ExploredWord,
} from '@/ui/word/links/content-explorer'
import type { MarkupPopoverRequest } from '@/ui/word/links/markup-popover'

/** Content for showcases and tests of popovers, without an application around them. */

export const exploredWord = (spelling: string, fields: Partial<ExploredWord> = {}): ExploredContent => ({
  kind: 'word',
  data: { ...sampleWordDetail(spelling), ...fields },
})

/**
 * The spelling doubles as the id. `fields` comes last, so a caller can replace even that.
 */
export const exploredRoot = (spelling: string, fields: Partial<ExploredRoot> = {}): ExploredContent => ({
  kind: 'root',
  data: sampleRoot({ id: spelling, spelling, meaning: '', ...fields }),
})

/** What a link on a page asks to open. */
export const openedBy = (
  targetId: string,
  targetType: MarkupTargetType = 'word',
): Omit<MarkupPopoverRequest, 'onDismiss'> => ({
  identifier: targetId,
  targetType,
  targetId,
  source: null,
  exampleScopeBookId: null,
  sessionWordRead: null,
  markEntry: { context: { entry_context: 'no_book' } },
})

/** An application that knows these contents by the id of their link. */
export function sampleAdapter(
  contents: Readonly<Record<string, ExploredContent | Promise<ExploredContent>>>,
): ContentExplorerAdapter {
  return {
    // Awaiting the entry accepts a plain content as well as a promise. A promise that is still
    // pending keeps the fetch waiting, and one that rejects makes it fail, as does an id that the
    // record doesn't hold.
    async fetchContent({ targetId }) {
      const content = await contents[targetId]
      if (!content) throw new Error(`没有 ${targetId}`)
      return content
    },
    // The key is built from the word, book and source asked for, while the answer holds the same
    // examples whatever they are.
    wordSentenceZoneQuery: ({ wordId, contentBookId, source }) => ({
      queryKey: queryKeys.sentenceZone(wordId, contentBookId, 'free', source),
      queryFn: async () => sampleSentenceZone({ examples: decideWord.examples ?? [] }),
    }),
    // Hands its one item to the callback, so the menu around it is drawn by whoever calls.
    renderActionMenu: (_parameters, renderMenu) =>
      renderMenu(<DropdownMenuItem>加入生词本</DropdownMenuItem>),
    renderRootCompactContent: (root) => <p className="text-reading">{root.memory_method}</p>,
    renderRootDeepEntry: () => (
      <ScrollViewCorner>
        <Button variant="secondary">深入学习</Button>
      </ScrollViewCorner>
    ),
    renderAccessBlocked: () => null,
    renderQuotaBlocked: () => null,
  }
}
