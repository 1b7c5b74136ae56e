/*
 * Renders a copy of each tab, of the lone more button and of the joined pill, so that their widths
 * can be read through the ref whatever the visible row shows at the moment. The data attributes
 * tell the pieces apart, and two empty spans turn CSS lengths into widths that can be measured.
 */
import type { Ref } from 'react'
import { MoreIcon } from '@/ui/kit/icons/icons'
import { joinedMoreClass, joinedTabClass, loneMoreClass } from './overflow-looks'
import type { OverflowTabItem } from './overflow-tab-item'
import { PillTwin } from './PillTwin'

interface OverflowMeasuresProps {
  readonly ref: Ref<HTMLDivElement>
  readonly items: readonly OverflowTabItem[]
  readonly selected: OverflowTabItem | undefined
  readonly lang: string | undefined
}

/** Everything the row may have to hold, as wide as it can get, where nobody sees or reaches it. */
export function OverflowMeasures({ ref, items, selected, lang }: OverflowMeasuresProps) {
  // Invisible elements still have a layout, which display none would take away. The outer box has
  // no size and clips, while w-max lets the inner row keep its natural width.
  return (
    <div inert aria-hidden="true" className="invisible absolute size-0 overflow-hidden">
      <div ref={ref} data-overflow-measures="" className="flex w-max gap-1">
        {items.map(({ value, label }) => (
          <PillTwin key={value} selected data-overflow-measure="item" lang={lang}>
            {label}
          </PillTwin>
        ))}
        <PillTwin data-overflow-measure="more" className={loneMoreClass}>
          <MoreIcon className="size-icon-md" />
        </PillTwin>
        {selected && (
          <span data-overflow-measure="current-more" className="flex gap-1">
            <PillTwin selected className={joinedTabClass} lang={lang}>
              {selected.label}
            </PillTwin>
            <PillTwin selected className={joinedMoreClass}>
              <MoreIcon className="size-icon-md" />
            </PillTwin>
          </span>
        )}
        <span data-overflow-measure="trailing-budget" className="w-48" />
        <span data-overflow-measure="end-reserve" className="w-(--overflow-tabs-end-reserve,0px)" />
      </div>
    </div>
  )
}
