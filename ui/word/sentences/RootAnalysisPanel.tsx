import { useMemo, useState } from 'react'
import { createPortal } from 'react-dom'
import type { RootRecord } from '@/shared/contracts/content/word-detail'
import { Empty } from '@/ui/kit/feedback/Empty'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { AsideHeading } from '@/ui/word/asides/AsideHeading'
import { useAsideScrollViewport, useAsideTitleSlot } from '@/ui/word/asides/aside-context'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { etymologyRootCandidates, toTypedMarkupLinks } from '@/ui/word/detail/typed-links'
import { useContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { MarkupText } from '@/ui/word/markup/MarkupText'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { renderNavigableMarkupLink } from '@/ui/word/markup/render-markup-link'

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
  const listKey = [id, ...candidates.map(({ targetId }) => targetId)].join(' ')
  const [chosen, setChosen] = useState({ listKey, targetId: '' })
  if (chosen.listKey !== listKey) setChosen({ listKey, targetId: '' })
  const selected = candidates.find(({ targetId }) => targetId === chosen.targetId) ?? candidates[0]

  const titleHost = useAsideTitleSlot(selected !== undefined)
  const viewport = useAsideScrollViewport()
  const { renderRootDeepEntry } = useContentExplorerAdapter()
  if (!selected) return <Empty variant="compact" title="这个词没有可展开的构词元素" />

  const root = word.root_markups.find((record) => record.id === selected.targetId)
  const tabs = (
    <OverflowTabsList
      aria-label="词根候选"
      moreLabel="更多候选"
      lang="en"
      items={items}
      currentLabelProps={{ 'data-deep-share': 'identity' }}
      trailing={titleHost && <AsideHeading>词根词缀分析</AsideHeading>}
    />
  )
  return (
    <OverflowTabs
      value={selected.targetId}
      onValueChange={(targetId) => {
        setChosen({ listKey, targetId })
        viewport?.scrollTo(0, 0)
      }}
      className="flex flex-col gap-3"
    >
      {titleHost ? createPortal(tabs, titleHost) : tabs}
      <OverflowTabsPanel className="-mx-2 px-2">
        {root ? (
          <RootReading root={root} />
        ) : (
          <p className="text-body text-muted-foreground">词根内容暂不可用</p>
        )}
      </OverflowTabsPanel>
      {root && renderRootDeepEntry(root, bookId ?? null)}
    </OverflowTabs>
  )
}

/** A base is remembered through the word that it is learned by. */
function memoOf({ root_type, meta_word, memory_method, markup_links }: RootRecord) {
  return root_type === 'base'
    ? { text: meta_word?.memory_markup, links: meta_word?.markup_links ?? [] }
    : { text: memory_method, links: markup_links }
}

function RootReading({ root }: { readonly root: RootRecord }) {
  const { text, links } = memoOf(root)
  const typedLinks = useMemo(() => toTypedMarkupLinks(links), [links])
  return (
    <div data-reading-focus="" className="flex flex-col gap-3">
      <p data-deep-share="meaning" className="text-reading text-pretty text-content-foreground">
        {meaningText(root.meaning)}
      </p>
      {text && (
        <section className="flex flex-col gap-1">
          <SubsectionTitle variant="reading" data-deep-share="memoTitle">
            巧记
          </SubsectionTitle>
          <div data-deep-share="memoBody" data-deep-share-mode="flow">
            <MarkupSourceProvider source={{ type: 'root', id: root.id, field: 'root_family_section' }}>
              <MarkupText
                text={text}
                markupLinks={typedLinks}
                renderMarkupLink={renderNavigableMarkupLink}
                className="text-reading text-content-foreground"
              />
            </MarkupSourceProvider>
          </div>
        </section>
      )}
    </div>
  )
}
