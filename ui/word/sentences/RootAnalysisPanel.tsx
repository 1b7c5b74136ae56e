/*
 * Shows the roots that a word's etymology markup refers to as tabs, with the meaning and memory
 * aid of the selected one below. Candidates come from the markup and its links, and the selected
 * target id is then looked up among the word's own root records. The choice is local state tied to
 * the current list of candidates. Tabs go into the aside's title slot where there is one, and
 * otherwise stand in place.
 */
import { useMemo, useState } from 'react'
import { createPortal } from 'react-dom'
import type { RootRecord } from '@/shared/contracts/content/word-detail'
import { Empty } from '@/ui/kit/feedback/Empty'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { AsideHeading } from '@/ui/word/asides/AsideHeading'
import { useAsideScrollViewport, useAsideTitleSlot } from '@/ui/word/asides/aside-context'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { etymologyRootCandidates, toTypedMarkupLinks } from '@/ui/word/detail/typed-links'
import { useContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { RootReading } from './RootReading'

interface RootAnalysisPanelProps {
  readonly word: WordDetailRecord
  readonly bookId?: string | null | undefined
}

/** The elements that a word is formed from, one at a time, with what helps to remember each. */
export function RootAnalysisPanel({ word, bookId }: RootAnalysisPanelProps) {
  const { id, etymology_markup: markup, markup_links: links } = word
  const candidates = useMemo(
    () => etymologyRootCandidates(markup, toTypedMarkupLinks(links)),
    [markup, links],
  )
  // Each new list is measured anew.
  const items = useMemo(
    () => candidates.map(({ targetId, displayText }) => ({ value: targetId, label: displayText })),
    [candidates],
  )
  // Identifies the word and its candidates in order: word w1 with roots r3 and r8 gives "w1 r3
  // r8". It is a string, so equal lists compare equal even when the arrays are new.
  const listKey = [id, ...candidates.map(({ targetId }) => targetId)].join(' ')
  const [chosen, setChosen] = useState({ listKey, targetId: '' })
  // A choice made for another list is dropped during render, before anything of it shows.
  if (chosen.listKey !== listKey) setChosen({ listKey, targetId: '' })
  // Falls back to the first candidate when nothing is chosen yet; the result is undefined only
  // when there are no candidates.
  const selected = candidates.find(({ targetId }) => targetId === chosen.targetId) ?? candidates[0]

  // The slot is asked for only if there are tabs to put in it. This hook and the two after it must
  // stay above the early return, as React needs the same hooks on every render.
  const titleHost = useAsideTitleSlot(selected !== undefined)
  const viewport = useAsideScrollViewport()
  const { renderRootDeepEntry } = useContentExplorerAdapter()
  if (!selected) return <Empty variant="compact" title="这个词没有可展开的构词元素" />

  // A candidate may have no record. Its tab stays, and the panel says that the content isn't
  // available.
  const root = word.root_markups.find((record) => record.id === selected.targetId)
  // The heading is added only in the title slot. A portal keeps React context, so the list still
  // belongs to the OverflowTabs around it.
  const tabs = (
    <OverflowTabsList
      aria-label="词根候选"
      moreLabel="更多候选"
      lang="en"
      items={items}
      trailing={titleHost && <AsideHeading>词根词缀分析</AsideHeading>}
    />
  )
  return (
    <OverflowTabs
      value={selected.targetId}
      onValueChange={(targetId) => {
        setChosen({ listKey, targetId })
        // The scroll position belongs to the aside around this panel and would otherwise carry
        // over from the previous root.
        viewport?.scrollTo(0, 0)
      }}
      className="flex-1 gap-3"
    >
      {titleHost ? createPortal(tabs, titleHost) : tabs}
      <OverflowTabsPanel className="-mx-2 px-2">
        {root ? (
          <RootOfWord root={root} />
        ) : (
          <p className="text-body text-muted-foreground">词根内容暂不可用</p>
        )}
      </OverflowTabsPanel>
      {root && renderRootDeepEntry(root, bookId ?? null)}
    </OverflowTabs>
  )
}

/** A base is remembered through the word that it is learned by. */
function memoryOf({ root_type, meta_word, memory_method, markup_links }: RootRecord) {
  // Text and links must come from the same record. A base without a `meta_word` gets no memory
  // text and an empty list of links.
  return root_type === 'base'
    ? { memory: meta_word?.memory_markup, links: meta_word?.markup_links ?? [] }
    : { memory: memory_method, links: markup_links }
}

function RootOfWord({ root }: { readonly root: RootRecord }) {
  const { memory, links } = memoryOf(root)
  const typedLinks = useMemo(() => toTypedMarkupLinks(links), [links])
  return <RootReading rootId={root.id} meaning={root.meaning} memory={memory} markupLinks={typedLinks} />
}
