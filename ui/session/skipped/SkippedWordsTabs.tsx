import { type ReactNode, useMemo, useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { SkippedGroupHeading } from './SkippedGroupHeading'
import type { SkippedGroup } from './skipped-list'
import { skippedTabPanelHeight } from './skipped-list-scroll'

interface SkippedWordsTabsProps {
  readonly groups: readonly SkippedGroup[]
  readonly labelOf: (group: SkippedGroup) => string
  readonly wordsOf: (group: SkippedGroup) => ReactNode
}

/** One group at a time; a lone group needs no tab. */
export function SkippedWordsTabs({ groups, labelOf, wordsOf }: SkippedWordsTabsProps) {
  const [chosen, setChosen] = useState<string>()
  const shown = groups.find(({ reason }) => reason === chosen) ?? groups[0]
  const labels = groups.map((group) => `${labelOf(group)} ${formatCount(group.count)}`)
  // Each new list is measured anew.
  const itemsKey = labels.join('\n')
  // biome-ignore lint/correctness/useExhaustiveDependencies: the labels say all that there is to show
  const items = useMemo(
    () => groups.map(({ reason }, index) => ({ value: reason, label: labels[index] })),
    [itemsKey],
  )
  if (!shown) return null
  const panel = { style: { height: skippedTabPanelHeight(shown.count) } }

  if (groups.length === 1) {
    return (
      <section>
        <SkippedGroupHeading>{labelOf(shown)}</SkippedGroupHeading>
        <div {...panel}>{wordsOf(shown)}</div>
      </section>
    )
  }
  return (
    <OverflowTabs value={shown.reason} onValueChange={setChosen} className="gap-2">
      <OverflowTabsList aria-label="跳过的原因" moreLabel="更多原因" items={items} />
      <OverflowTabsPanel key={shown.reason} {...panel}>
        {wordsOf(shown)}
      </OverflowTabsPanel>
    </OverflowTabs>
  )
}
