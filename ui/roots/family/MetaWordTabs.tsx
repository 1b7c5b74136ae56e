/*
 * Shows one item of a section at a time, with tabs to switch between them when there is more than
 * one. The pages are flattened into one list, from which both the tabs and the selected item are
 * taken. Only the chosen id is kept as state, and the item is looked up again on each render.
 */
import { useMemo, useState } from 'react'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { RootFamilyItem } from './RootFamilyItem'
import { metaWordTabs, type OnRootWordClick, type RootSectionPage } from './root-family'
import { SectionHeading } from './SectionHeading'

export interface MetaWordTabsProps {
  readonly sectionId: string
  readonly heading: string
  readonly pages: readonly RootSectionPage[]
  readonly rootId: string
  readonly onWordClick?: OnRootWordClick | undefined
}

/** The words by which a base is learned, one at a time. */
export function MetaWordTabs({ sectionId, heading, pages, rootId, onWordClick }: MetaWordTabsProps) {
  // Keeps the same array while pages is the same, since the tabs below are rebuilt whenever it
  // changes.
  const items = useMemo(() => pages.flatMap((page) => page.items), [pages])
  // Each new list is measured anew.
  const tabs = useMemo(() => metaWordTabs(items), [items])
  const [chosenId, setChosenId] = useState('')
  // Before the first choice, or when new pages no longer hold the chosen id, the first item is
  // shown. Only an empty list leaves nothing selected.
  const selected = items.find(({ id }) => id === chosenId) ?? items[0]
  if (!selected) return null

  const title = <SectionHeading sectionId={sectionId}>{heading}</SectionHeading>
  // The key mounts a new component for each item, so that refs and state of the last one don't
  // carry over.
  const reading = (
    <RootFamilyItem
      key={selected.id}
      item={selected}
      rootId={rootId}
      variant="meta-word"
      onWordClick={onWordClick}
    />
  )
  if (items.length === 1) {
    return (
      <div className="flex flex-col gap-2">
        <div className="flex min-h-control-md items-center">{title}</div>
        {reading}
      </div>
    )
  }
  return (
    <OverflowTabs value={selected.id} onValueChange={setChosenId} className="flex flex-col gap-2">
      <div data-slot="meta-tabs-row" className="flex min-h-control-md items-center gap-3">
        {title}
        <OverflowTabsList
          aria-label={`${heading}词名切换`}
          moreLabel="更多元词汇"
          items={tabs}
          filler={<div data-slot="section-title-rule" className="h-px bg-border" />}
        />
      </div>
      <OverflowTabsPanel>{reading}</OverflowTabsPanel>
    </OverflowTabs>
  )
}
