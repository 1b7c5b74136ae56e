/*
 * Shows the overflow tabs at several fixed widths, with and without a trailing element, a filler
 * and shared width, and the placeholder at the end. Each Row holds its own selection, so the
 * examples don't affect one another.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { SpeakerMuteIcon } from '@/ui/kit/icons/icons'
import { OverflowTabs } from './OverflowTabs'
import { OverflowTabsList, type OverflowTabsListProps } from './OverflowTabsList'
import { OverflowTabsPanel } from './OverflowTabsPanel'
import { OverflowTabsPlaceholder } from './OverflowTabsPlaceholder'

export const title = '折叠标签页'

/**
 * Only one item has a hint, so tabs with and without a tooltip stand side by side.
 */
const roots = ['bene-', 'dict', 'spect', 'transport', '-ology', 'circum-'].map((value) => ({
  value,
  label: value,
  hint: value === 'dict' ? '说；断言' : undefined,
}))
const kinds = ['词根', '前缀', '后缀', '词基'].map((value) => ({ value, label: value }))

function Row({ width, items = roots, ...rest }: { width: number } & Partial<OverflowTabsListProps>) {
  // Starts with the fourth item, not the first, so that narrow rows have to deal with a selected
  // tab that may not fit in its usual place.
  const [value, setValue] = useState(items[3]?.value ?? '')
  return (
    <OverflowTabs value={value} onValueChange={setValue} style={{ width }}>
      <OverflowTabsList aria-label="词根候选" moreLabel="更多候选" items={items} {...rest} />
      <OverflowTabsPanel className="text-caption">{value}</OverflowTabsPanel>
    </OverflowTabs>
  )
}

const speak = (
  <Button variant="ghost-muted" size="icon-sm" aria-label="朗读">
    <SpeakerMuteIcon />
  </Button>
)

export default function OverflowTabsShowcase() {
  return (
    <div className="flex flex-col gap-4">
      <Row width={420} trailing={speak} />
      <Row width={300} trailing={speak} />
      <Row width={200} />
      <Row width={90} />
      <Row width={420} items={kinds} fill />
      <Row width={420} items={kinds} filler={<div className="h-px bg-border" />} />
      <OverflowTabsPlaceholder samples={['真题', '长难句']} trailing={speak} />
    </div>
  )
}
