/*
 * Lays out a root's reading text, its meta words and its examples in one to three columns. The
 * outline query comes first; its sections decide which further pages are loaded, and what these
 * hold, together with the measured width and the length of the text, goes to deepLayoutFor. The
 * layout it returns settles where the meta words are drawn and whether two panes take turns in one
 * column. Sections that turn out empty report back and are left out from then on, which can remove
 * a column.
 */
import { useQuery } from '@tanstack/react-query'
import { useLayoutEffect, useMemo, useRef, useState } from 'react'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { pageContentWidthClasses } from '@/ui/kit/page/content-width'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { RootFullSection } from '@/ui/roots/family/RootFullSection'
import {
  flattenRootSectionPages,
  normalizeRootSummary,
  type OnRootWordClick,
  splitRootSectionsByRole,
} from '@/ui/roots/family/root-family'
import { rootFamilyOutlineQuery, useAllRootFamilySectionPages } from '@/ui/roots/family/root-family-queries'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'
import { NoteEntryButton } from '@/ui/word/notes/NoteEntryButton'
import { NoteTitleMark } from '@/ui/word/notes/NoteTitleMark'
import { RootReading } from '@/ui/word/sentences/RootReading'
import { deepColumns, deepLayoutFor, fitsCompactRootMemo, THREE_COLUMNS_FROM_PX } from './deep-layout'
import { MetaWords } from './MetaWords'
import { dividedClass, type Pane, panes, SidePane } from './SidePane'

export interface RootDeepLearningViewProps {
  readonly root: ExploredRoot
  readonly bookId: string | null | undefined
  readonly onWordClick?: OnRootWordClick | undefined
}

/** All that there is to learn about a root, in as many columns as the width and the contents allow. */
export function RootDeepLearningView({ root, bookId, onWordClick }: RootDeepLearningViewProps) {
  const frameRef = useRef<HTMLDivElement>(null)
  const isWide = useIsWide(frameRef)
  // Ids are only added, never taken out, so a section once reported empty stays away until the
  // view is mounted anew. RootDeepScreen does that by its key when the root or the book changes.
  const [emptySections, setEmptySections] = useState<ReadonlySet<string>>(new Set())
  const [pane, setPane] = useState<Pane>('meta')

  const summary = useMemo(() => normalizeRootSummary(root), [root])
  const outline = useQuery(rootFamilyOutlineQuery(root.id, bookId))
  // Stays undefined until the outline has arrived. The code below reads that as not known yet,
  // which differs from an outline that has no such section.
  const sections = useMemo(
    () => outline.data && splitRootSectionsByRole(summary, outline.data.content),
    [summary, outline.data],
  )
  // Waits for the outline, since the section to load is taken from it.
  const metaPages = useAllRootFamilySectionPages({
    rootId: root.id,
    section: sections?.meta,
    bookId,
    enabled: sections !== undefined,
  })
  // The pages can carry both words and a notice that more are withheld. Both are kept: the words
  // are joined in page order, and the first deferral found becomes an error to show after them.
  const meta = useMemo(() => {
    const pages = flattenRootSectionPages(metaPages.data?.pages)
    const deferral = pages.find(({ quotaDeferral }) => quotaDeferral)?.quotaDeferral
    return { items: pages.flatMap(({ items }) => items), withheld: deferral && contentQuotaError(deferral) }
  }, [metaPages.data])
  // A withheld page takes precedence over a failed request. Without either this is null, which the
  // check for hasMeta below relies on.
  const metaError = meta.withheld ?? metaPages.error

  const shown = sections?.reference.filter(({ id }) => !emptySections.has(id)) ?? []
  // Looked up among the shown sections and not taken straight from the outline, so that examples
  // reported as empty give up their column.
  const examples = shown.find(({ id }) => id === sections?.examples?.id)
  // The column is also held while the outline is loading or has failed, because the skeleton and
  // the retry message are drawn in it.
  const hasReference = !sections || examples !== undefined
  // Meta words count as present while they load or when they fail, so that the layout doesn't jump
  // and the error has a place. A section that loads without words or error counts as absent, and
  // the layout falls back to `core-reference`.
  const layout = deepLayoutFor({
    hasMeta:
      sections?.meta !== undefined && (meta.items.length > 0 || metaPages.isPending || metaError !== null),
    isCompact: fitsCompactRootMemo(summary.meaning, summary.memory),
    isWide,
  })
  // Tabs are needed only when both panes exist. In `core-switch` without examples the meta words
  // have the second column to themselves.
  const isSwitched = layout === 'core-switch' && hasReference

  const sectionProps = {
    rootId: root.id,
    bookId,
    onWordClick,
    renderBlocked: renderBlockedStateFallback,
    // Several sections may report before the next render, so each adds to the latest set. A new
    // Set is made because React skips an update that returns the same object.
    onEmptySection: (id: string) => setEmptySections((before) => new Set(before).add(id)),
  }
  const metaProps = {
    rootId: root.id,
    items: meta.items,
    error: metaError,
    onRetry: metaPages.refetch,
    onWordClick,
  }
  // Null tells SidePane that the pane has its own column. While switched, both panes stay mounted
  // and only the other one is hidden, which keeps their scroll positions and chosen word.
  const paneProps = (own: Pane) => ({ own, shown: isSwitched ? pane : null })
  return (
    <div
      ref={frameRef}
      data-deep-layout={layout}
      className="grid size-full grid-rows-[auto_minmax(0,1fr)] gap-x-6 p-6 pt-10"
      style={{ gridTemplateColumns: deepColumns(layout, hasReference) }}
    >
      <div className="row-span-full min-h-0">
        <ScrollView
          height="full"
          contentClassName={`mx-auto flex flex-col gap-section ${pageContentWidthClasses.reading}`}
        >
          <header className="flex flex-col gap-3">
            <div className="flex flex-wrap items-center gap-2">
              <h2 lang="en" className="min-w-0 text-l0 wrap-anywhere">
                <NoteTitleMark>{summary.identity.spelling}</NoteTitleMark>
              </h2>
              <RootTypeLabel rootType={summary.identity.rootType} />
              <NoteEntryButton />
            </div>
            <RootReading rootId={root.id} {...summary} />
          </header>
          {layout === 'core-meta-reference' && <MetaWords {...metaProps} place="flow" />}
          {shown.map(
            (section) =>
              section !== examples && (
                <RootFullSection key={section.id} section={section} {...sectionProps} />
              ),
          )}
        </ScrollView>
      </div>
      {isSwitched && (
        <OverflowTabs
          value={pane}
          onValueChange={(value) => setPane(value === 'meta' ? value : 'reference')}
          className={mergeClassNames(dividedClass, 'pb-3')}
        >
          <OverflowTabsList aria-label="右侧内容切换" moreLabel="更多右栏内容" items={panes} fill />
        </OverflowTabs>
      )}
      {(layout === 'core-switch' || layout === 'three-column') && (
        <SidePane {...paneProps('meta')}>
          <MetaWords {...metaProps} place="pane" isTitled={!isSwitched} />
        </SidePane>
      )}
      {hasReference && (
        <SidePane {...paneProps('reference')}>
          {examples ? (
            <RootFullSection section={examples} examplesHeight="full" className="h-full" {...sectionProps} />
          ) : (
            <QueryBlock
              state={{
                isLoading: outline.isPending,
                isError: outline.isError,
                errorMessage: '',
              }}
              errorFallback={renderBlockedStateFallback(
                outline.error,
                <InlineFeedback message="构词元素加载失败" onAction={outline.refetch} />,
              )}
              loadingLabel="词汇举例加载中"
              loadingFallback={<SkeletonText lines={3} lastLineClassName="w-3/5" className="text-reading" />}
            />
          )}
        </SidePane>
      )}
    </div>
  )
}

function useIsWide(frameRef: { readonly current: HTMLElement | null }): boolean {
  // Starts narrow, but the layout effect corrects it before the browser paints, so a wide frame
  // doesn't flash the two-column form.
  const [isWide, setIsWide] = useState(false)
  const measure = () => {
    // offsetWidth is the layout width, which a scaling transform on an ancestor leaves unchanged.
    // A width of 0, as for a frame that isn't displayed, is ignored and the last answer stands. At
    // 1040 the result is true, at 1039 false.
    const width = frameRef.current?.offsetWidth ?? 0
    if (width > 0) setIsWide(width >= THREE_COLUMNS_FROM_PX)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first measurement comes before the first paint
  useLayoutEffect(measure, [])
  useElementResize(frameRef, measure)
  return isWide
}
