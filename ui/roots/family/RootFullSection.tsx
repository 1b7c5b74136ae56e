/*
 * Shows one titled section of a root and reads its pages as the learner scrolls. The observed
 * outer element decides when reading may begin; the pages, flattened once, feed either the
 * examples table or the texts, and a sentinel after them asks for the next page. The table's
 * viewport and the toolbar's place come back through state, so that what depends on those elements
 * is drawn again once they exist. A section whose first page is empty draws nothing and tells its
 * parent from an effect.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useMemo, useState } from 'react'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { formatCount } from '@/ui/core/phrases/numbers'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useWordAccent } from '@/ui/word/content/word-accent'
import type { RenderBlocked } from '@/ui/word/detail/blocked-renderer'
import { MetaWordTabs } from './MetaWordTabs'
import { NextPageSentinel } from './NextPageSentinel'
import { RootFamilyItem } from './RootFamilyItem'
import {
  flattenRootSectionPages,
  type OnRootWordClick,
  type RootFamilySection,
  type RootSectionPage,
  rootSectionAnchorId,
} from './root-family'
import { rootFamilySectionQuery } from './root-family-queries'
import { SectionHeading, sectionHeadingId } from './SectionHeading'
import { RootSectionPageSkeleton, RootSectionSkeleton } from './section-skeletons'
import { useInViewport } from './use-in-viewport'
import { WordExamplesTable } from './WordExamplesTable'

export interface RootFullSectionProps {
  readonly rootId: string
  readonly section: RootFamilySection
  readonly bookId: string | null | undefined
  /** Without it, words open beside the text like roots do. */
  readonly onWordClick?: OnRootWordClick | undefined
  readonly activeWordId?: string | null
  /** The server has nothing to show in the section after all. */
  readonly onEmptySection?: ((sectionId: string) => void) | undefined
  readonly examplesHeight?: 'fixed' | 'full'
  /**
   * Follows the viewport of the examples table, and is null while no such table is mounted.
   */
  readonly examplesViewportRef?: Ref<HTMLElement>
  readonly renderBlocked?: RenderBlocked | undefined
  readonly className?: string
}

/**
 * A titled part of what is taught about a root. It asks for nothing before it comes near the screen, and goes on page
 * by page as its end does. What was read stays, wherever the learner scrolls.
 */
export function RootFullSection({
  rootId,
  section,
  bookId,
  onWordClick,
  activeWordId = null,
  onEmptySection,
  examplesHeight = 'fixed',
  examplesViewportRef,
  renderBlocked = (_error, fallback) => fallback,
  className,
}: RootFullSectionProps) {
  const { id, heading, role } = section
  const isExamples = role === 'examples'
  // Only examples can fill the height; for other roles, `examplesHeight` changes nothing.
  const fillsHeight = isExamples && examplesHeight === 'full'
  const { ref, isIntersecting: isNear } = useInViewport('320px 0px')
  // If `isNear` turns false again, the query is only disabled: the data already read stays, and
  // just the automatic reading stops.
  const reading = useInfiniteQuery({
    ...rootFamilySectionQuery(rootId, id, bookId, useWordAccent()),
    enabled: isNear,
  })
  const { data, isError, isFetching } = reading
  // The memo keeps the same array while only the fetching state changes. The examples table parses
  // its rows anew for each new array.
  const pages = useMemo(() => flattenRootSectionPages(data?.pages), [data])
  // State and not a ref, since the mounting of the header's element must cause another render for
  // the toolbar to move into it.
  const [toolbarHost, setToolbarHost] = useState<HTMLElement | null>(null)
  const [examplesViewport, setExamplesViewport] = useState<HTMLElement | null>(null)
  // The handle is made again whenever the table's viewport changes, so the caller's ref doesn't
  // keep an element that is gone.
  useImperativeHandle<HTMLElement | null, HTMLElement | null>(examplesViewportRef, () => examplesViewport, [
    examplesViewport,
  ])

  const [firstPage] = pages
  // Only the first page is judged. No items together with a quota deferral means that they were
  // held back, not that there are none, so such a section stays in place.
  const isEmpty = reading.isSuccess && firstPage?.items.length === 0 && !firstPage.quotaDeferral
  // As an effect event it reads the newest callback and id without being a dependency, so a parent
  // that passes a new function with each render isn't told again.
  const reportEmpty = useEffectEvent(() => onEmptySection?.(id))
  useEffect(() => {
    if (isEmpty) reportEmpty()
  }, [isEmpty])
  // This return must stay below the hooks, whose order may not depend on the data.
  if (isEmpty) return null

  // It is drawn without a fallback, so the default `renderBlocked` shows nothing for it, while a
  // failure falls back to the message with its retry.
  const deferral = pages.find(({ quotaDeferral }) => quotaDeferral)?.quotaDeferral
  // The last page read has the newest count. 0 hides the number, as it does for sections that are
  // not examples.
  const total = isExamples ? (data?.pages.at(-1)?.content.total ?? 0) : 0
  // The retry depends on what failed: after a failed next page only that page is asked for,
  // otherwise the query is read again from its start.
  const failure =
    isError &&
    renderBlocked(
      reading.error,
      <InlineFeedback
        message={`${heading}加载失败`}
        onAction={() => (reading.isFetchNextPageError ? reading.fetchNextPage() : reading.refetch())}
        actionPending={isFetching}
        // Under the rows of a table, as high as one of them.
        className={isExamples && data ? 'py-3' : undefined}
      />,
    )
  // A page that failed waits for the learner: it would be asked for again and again while its place is in sight.
  const awaitsNextPage = isNear && reading.hasNextPage && !isFetching && !isError
  // A failure takes the place of the page skeleton. The sentinel is out of the tree during a fetch
  // and has a new key once the number of pages changes, so a fresh one can report even when a
  // short page left the end in sight. Rows of examples scroll inside the table, so their sentinel
  // has to wait for that viewport.
  const end = (
    <>
      {failure || (reading.isFetchingNextPage && <RootSectionPageSkeleton examples={isExamples} />)}
      {awaitsNextPage && (!isExamples || examplesViewport) && (
        <NextPageSentinel
          key={pages.length}
          root={isExamples ? examplesViewport : null}
          onReached={() => void reading.fetchNextPage()}
        />
      )}
    </>
  )

  // Until there is data, the failure or a skeleton fills the section. Afterwards a failure shows
  // inside `end`, which is the table's footer for examples and follows the texts otherwise, so
  // what was read remains visible.
  return (
    <section
      ref={ref}
      id={rootSectionAnchorId(id)}
      aria-labelledby={sectionHeadingId(id)}
      data-source-heading-level={section.heading_level}
      data-root-section={role}
      data-reading-focus={isExamples ? undefined : ''}
      className={mergeClassNames('relative flex flex-col gap-2', fillsHeight && 'h-full min-h-0', className)}
    >
      {/* The tabs of the words have the heading in their own row. */}
      {!(role === 'meta' && firstPage?.items.length) && (
        <header className={mergeClassNames('flex items-center gap-2', isExamples && 'min-h-control-md')}>
          <SectionHeading sectionId={id}>{heading}</SectionHeading>
          {total > 0 && (
            <span className="text-caption text-(--readable-faint) tabular-nums">
              <span className="sr-only">共 </span>
              {formatCount(total)}
              <span className="sr-only"> 条</span>
            </span>
          )}
          {isExamples && (
            <div
              ref={setToolbarHost}
              data-slot="word-examples-toolbar"
              className="ms-auto flex items-center gap-1"
            />
          )}
        </header>
      )}
      {deferral && renderBlocked(contentQuotaError(deferral))}
      {!data && (failure || <RootSectionSkeleton />)}
      {data && isExamples && (
        <WordExamplesTable
          pages={pages}
          rootId={rootId}
          currentBookId={bookId}
          height={examplesHeight}
          viewportRef={setExamplesViewport}
          onWordClick={onWordClick}
          activeWordId={activeWordId}
          toolbarHost={toolbarHost}
          className={fillsHeight ? 'min-h-0 flex-1' : 'mb-3'}
          footer={<div className="relative min-h-px px-3">{end}</div>}
        />
      )}
      {data && !isExamples && (
        <>
          <SectionTexts section={section} pages={pages} rootId={rootId} onWordClick={onWordClick} />
          {end}
        </>
      )}
    </section>
  )
}

interface SectionTextsProps extends Pick<RootFullSectionProps, 'section' | 'rootId' | 'onWordClick'> {
  readonly pages: readonly RootSectionPage[]
}

/**
 * `reading` carries `rootId` and `onWordClick` to either form. The tabs take whole pages; the
 * other roles join the pages into one list keyed by item id, so an id may not occur twice in a
 * section.
 */
function SectionTexts({ section: { id, heading, role }, pages, ...reading }: SectionTextsProps) {
  if (role === 'meta') return <MetaWordTabs sectionId={id} heading={heading} pages={pages} {...reading} />
  return pages
    .flatMap(({ items }) => items)
    .map((item) => <RootFamilyItem key={item.id} item={item} variant="prose" {...reading} />)
}
