/*
 * Shows one word of a list at a time, with tabs to change between them once there is more than
 * one. The chosen word, the setter and the tab value all come from useMetaWord, which is also
 * given the element that holds the block. Loading, failure and a partly loaded list go through one
 * body, and that body is then set either into a surrounding scroller or into one of its own.
 */
import { useMemo, useRef } from 'react'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { scrollViewStickyHeaderProps } from '@/ui/kit/surfaces/scroll-view-props'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { RootFamilyItem } from '@/ui/roots/family/RootFamilyItem'
import { metaWordTabs, type OnRootWordClick } from '@/ui/roots/family/root-family'
import { useMetaWord } from './use-meta-word'

export interface MetaWordsProps {
  readonly rootId: string
  readonly items: readonly MarkupTextBlock[]
  /** Why there are none, or not all of them. */
  readonly error: unknown
  readonly onRetry: () => unknown
  readonly onWordClick: OnRootWordClick | undefined
  /** `flow`: scrolls with what is around it, under a heading that sticks; `pane`: scrolls by itself. */
  readonly place: 'flow' | 'pane'
  /** The tab of the pane says already what it holds. */
  readonly isTitled?: boolean
}

const hairline = <div className="h-px min-w-4 flex-1 bg-border" />

/** The words that a root is learned by, one at a time. */
export function MetaWords({
  rootId,
  items,
  error,
  onRetry,
  onWordClick,
  place,
  isTitled = true,
}: MetaWordsProps) {
  // Points at a different element in each place: the whole tab block in `flow`, and the content
  // inside the component's own scroller in `pane`. Only one of the two is drawn, so one ref is
  // enough.
  const blockRef = useRef<HTMLDivElement>(null)
  // Each new list is measured anew.
  const tabs = useMemo(() => metaWordTabs(items), [items])
  const [selected, choose] = useMetaWord(items, blockRef)
  // With no word to select the tabs still get a string, so they stay controlled from the first
  // render on.
  const selectedId = selected?.id ?? ''

  const header = (
    <div className="flex min-h-control-md items-center gap-3">
      {isTitled && (
        <SubsectionTitle variant="reading" className="shrink-0">
          元词汇
        </SubsectionTitle>
      )}
      {tabs.length > 1 ? (
        <OverflowTabsList
          aria-label="元词汇切换"
          moreLabel="更多元词汇"
          lang="en"
          items={tabs}
          filler={hairline}
        />
      ) : (
        hairline
      )}
    </div>
  )
  // Used in two spots: after the word when part of the list came through, and as the error
  // fallback when nothing did.
  const failure = error
    ? renderBlockedStateFallback(error, <InlineFeedback message="元词汇加载失败" onAction={onRetry} />)
    : null
  const word = selected && (
    <>
      <RootFamilyItem
        key={selectedId}
        item={selected}
        rootId={rootId}
        variant="meta-word"
        onWordClick={onWordClick}
      />
      {failure}
    </>
  )
  // No word and no failure counts as loading, so an empty list without an error shows the
  // skeleton. With two words and an error, the selected word is drawn with the failure beneath it.
  // With no word and an error, the failure stands alone.
  const body = (
    <QueryBlock
      state={{ isLoading: !selected && !failure, isError: !selected, errorMessage: '' }}
      errorFallback={failure}
      loadingLabel="元词汇加载中"
      loadingFallback={<SkeletonText lines={3} lastLineClassName="w-3/5" className="text-reading" />}
    >
      {tabs.length > 1 ? <OverflowTabsPanel>{word}</OverflowTabsPanel> : word}
    </QueryBlock>
  )
  // In `flow` the header sticks to the top of the scroller around it and needs its own background,
  // as the text passes under it. In `pane` the header stays outside the scroller and only the body
  // moves.
  return place === 'flow' ? (
    <OverflowTabs ref={blockRef} value={selectedId} onValueChange={choose} className="gap-3">
      <div {...scrollViewStickyHeaderProps} className="sticky top-0 z-(--sf-sticky-layer) bg-(--sf-surface)">
        {header}
      </div>
      {body}
    </OverflowTabs>
  ) : (
    <OverflowTabs value={selectedId} onValueChange={choose} className="h-full gap-3">
      {header}
      <ScrollView height="panel">
        <div ref={blockRef}>{body}</div>
      </ScrollView>
    </OverflowTabs>
  )
}
