/*
 * Picks a short text for a root and draws it as titled sections. A base loads its family outline,
 * then the pages of the meta section found there, and shows the first item; other roots show their
 * own memory text at once. That memory text is also what a base falls back on when its first item
 * gives no sections. Both ways end in the same section list, inside a provider that names the root
 * as the source of the links.
 */
import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useMemo } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { BlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { TitledMarkup } from '@/ui/word/markup/TitledMarkup'
import { type CompactSection, compactSectionsOf } from './compact-sections'
import {
  flattenRootSectionPages,
  normalizeRootSummary,
  type RootSummary,
  splitRootSectionsByRole,
} from './root-family'
import { rootFamilyOutlineQuery, useAllRootFamilySectionPages } from './root-family-queries'
import { RootSectionSkeleton } from './section-skeletons'

export interface RootCompactContentProps {
  readonly root: ExploredRoot
  readonly bookId?: string | null | undefined
}

/** What helps to remember a root, in the little room of a popover. A base is remembered by its first word. */
export function RootCompactContent({ root, bookId }: RootCompactContentProps) {
  const summary = useMemo(() => normalizeRootSummary(root), [root])
  return (
    <MarkupSourceProvider source={{ type: 'root', id: root.id, field: 'root_family_section' }}>
      {root.root_type === 'base' ? (
        <FirstMetaWord summary={summary} bookId={bookId} />
      ) : (
        <RootMemo summary={summary} />
      )}
    </MarkupSourceProvider>
  )
}

interface FirstMetaWordProps {
  readonly summary: RootSummary
  readonly bookId: string | null | undefined
}

/**
 * The second query depends on the first: the outline gives the section whose pages are then read.
 * Content comes before the root's memory text, and that comes before an error.
 */
function FirstMetaWord({ summary, bookId }: FirstMetaWordProps): ReactNode {
  const rootId = summary.identity.id
  const outline = useQuery(rootFamilyOutlineQuery(rootId, bookId))
  const section = outline.data && splitRootSectionsByRole(summary, outline.data.content).meta
  // Has to be called before any return, even while section is still undefined, because hooks must
  // run in the same order on every render.
  const words = useAllRootFamilySectionPages({ rootId, section, bookId, enabled: true })
  if (outline.isLoading || words.isLoading) {
    return (
      <div role="status" aria-label="元词汇加载中">
        <RootSectionSkeleton />
      </div>
    )
  }

  // An absent page and a page without items both leave word undefined.
  const [firstPage] = flattenRootSectionPages(words.data?.pages)
  const [word] = firstPage?.items ?? []
  const sections = compactSectionsOf(word?.raw_markup ?? '')
  // Sections that can be drawn are shown even if one of the queries reports an error.
  if (word && sections.length > 0) return <CompactSections sections={sections} links={word.markup_links} />

  // The outline is looked at first, so its error is the one shown if both have failed, and the
  // retry goes to the same query.
  const failed = [outline, words].find(({ isError }) => isError)
  // Without a failed query, a quota deferral on the first page is turned into an error, so that
  // both take the same way below.
  const error = failed?.error ?? (firstPage?.quotaDeferral && contentQuotaError(firstPage.quotaDeferral))
  // A root with memory text shows that in place of the error. With neither error nor memory,
  // RootMemo draws its empty notice.
  if (!error || summary.memory) return <RootMemo summary={summary} />
  return (
    <BlockedStateFallback
      error={error}
      fallback={<InlineFeedback message="元词汇加载失败" onAction={() => failed?.refetch()} />}
    />
  )
}

function RootMemo({ summary: { memory, markupLinks } }: { readonly summary: RootSummary }) {
  if (!memory)
    return <Empty variant="compact" title="这个词根还没有巧记，下方「深入学习」里有它的完整内容。" />
  // Wrapped as a list of one section, so that it looks like the sections of a base.
  return <CompactSections sections={[{ title: '巧记', text: memory }]} links={markupLinks} />
}

interface CompactSectionsProps {
  readonly sections: readonly CompactSection[]
  readonly links: readonly MarkupLinkRecord[]
}

function CompactSections({ sections, links }: CompactSectionsProps) {
  return (
    <div lang="zh-CN" className="flex flex-col gap-3">
      {sections.map(({ title, text }) => (
        <TitledMarkup key={`${title} ${text}`} title={title} text={text} markupLinks={links} />
      ))}
    </div>
  )
}
