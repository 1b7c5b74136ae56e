/*
 * Draws a row of tabs that adapts to its width. Hidden copies of the tabs are measured,
 * useOverflowLayout answers with a layout, and the render follows it: tabs in the row with the
 * rest in a menu, the selected tab joined to the more button, or a single trigger that opens a
 * menu of all tabs. The selection comes from the context of OverflowTabs. The container, the
 * copies and the trailing element each have a ref that the layout hook reads.
 */
import { type ComponentPropsWithRef, type ReactElement, type ReactNode, useId, useRef } from 'react'
import { pillClasses } from '@/ui/kit/buttons/pill-variants'
import { ChevronDownIcon, MoreIcon } from '@/ui/kit/icons/icons'
import { DropdownMenu, DropdownMenuTrigger } from '@/ui/kit/popups/dropdown-menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { OverflowMeasures } from './OverflowMeasures'
import { OverflowMenu } from './OverflowMenu'
import { joinedMoreClass, joinedTabClass, loneMoreClass } from './overflow-looks'
import type { OverflowTabItem } from './overflow-tab-item'
import { useOverflowTabs } from './overflow-tabs-context'
import { TabsList, TabsTrigger } from './tabs'
import { useOverflowLayout } from './use-overflow-layout'
import { useTabFocusMemory } from './use-tab-focus-memory'

type DataAttributes = Readonly<Record<`data-${string}`, string | undefined>>

export interface OverflowTabsListProps {
  readonly items: readonly OverflowTabItem[]
  readonly 'aria-label': string
  /** Names the button that opens the menu of tabs without a place in the row. */
  readonly moreLabel: string
  /** When all tabs have a place, they share the width of the row. */
  readonly fill?: boolean
  /** The language of the labels. */
  readonly lang?: string
  /**
   * Goes on the visible label of the selected tab alone; the hidden copies and the menu items
   * don't get it, so a ref in it has one element at a time.
   */
  readonly currentLabelProps?: ComponentPropsWithRef<'span'> & DataAttributes
  /** Takes the free width before the tabs. */
  readonly filler?: ReactNode
  /** Stands at the end of the row as long as there is room. */
  readonly trailing?: ReactNode
  readonly className?: string
}

export function OverflowTabsList({
  items,
  'aria-label': ariaLabel,
  moreLabel,
  fill = false,
  lang,
  currentLabelProps,
  filler,
  trailing,
  className,
}: OverflowTabsListProps) {
  const { value } = useOverflowTabs('OverflowTabsList')
  const menuId = useId()
  const containerRef = useRef<HTMLDivElement>(null)
  const measuresRef = useRef<HTMLDivElement>(null)
  const trailingRef = useRef<HTMLDivElement>(null)
  // A value that matches no item gives -1, which becomes 0, so the first tab is laid out as the
  // selected one. Without items, selected is undefined.
  const selectedIndex = Math.max(
    items.findIndex((item) => item.value === value),
    0,
  )
  const selected = items[selectedIndex]
  const { collapsed, tiledCount, showTrailing, endReserve } = useOverflowLayout({
    items,
    selectedIndex,
    containerRef,
    measuresRef,
    trailingRef,
  })
  // The menu popup carries the same menuId in its data-overflow-menu attribute, which ties it to
  // this row.
  const { restoreFocus, onFocus, onBlur } = useTabFocusMemory({
    containerRef,
    selectedValue: selected?.value,
    menuId,
  })
  // Stands after all hooks, since React needs them to run in the same order in each render. A
  // trailing element is drawn even without tabs.
  if (items.length === 0 && !trailing) return null

  const folded = items.slice(tiledCount)
  // With six tabs, a tiledCount of 3 and the fifth selected, indexes 3 to 5 are folded. Index 4 is
  // then drawn after the three tiled tabs, joined to the more button, and is still listed in the
  // menu.
  const selectedIsFolded = !collapsed && selectedIndex >= tiledCount && selected !== undefined
  const sharesWidth = fill && !collapsed && folded.length === 0
  // Set on both the list and its tabs: the list has to fill the row before the tabs can divide it.
  // One folded tab is enough to stop the growth, so a joined tab keeps its own width.
  const growth = sharesWidth ? 'flex-1' : 'flex-none'

  const labelOf = (item: OverflowTabItem) => (
    <span lang={lang} {...(item === selected ? currentLabelProps : undefined)}>
      {item.label}
    </span>
  )
  // Also draws the joined tab, which differs only in its extra class.
  const tabOf = (item: OverflowTabItem, tabClassName?: string) => (
    <Hinted key={item.value} hint={item.hint}>
      <TabsTrigger
        value={item.value}
        data-overflow-key={item.value}
        className={mergeClassNames(growth, tabClassName)}
      >
        {labelOf(item)}
      </TabsTrigger>
    </Hinted>
  )

  // Inline-size containment keeps the content from setting the width of the container; otherwise
  // the tabs chosen for a width could change that width. The end reserve is applied once: as
  // padding before the trailing element when that is shown, else as padding at the end of the
  // container. Both menus call restoreFocus once their opening or closing has completed.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only notes where the focus is
    <div
      ref={containerRef}
      data-slot="overflow-tabs"
      onFocus={onFocus}
      onBlur={onBlur}
      className={mergeClassNames(
        'relative flex w-full min-w-0 items-center gap-1 contain-inline-size',
        className,
      )}
      style={{ paddingInlineEnd: endReserve > 0 && !(trailing && showTrailing) ? endReserve : undefined }}
    >
      <OverflowMeasures ref={measuresRef} items={items} selected={selected} lang={lang} />
      {filler && (
        <div data-slot="overflow-tabs-filler" className="min-w-4 flex-1">
          {filler}
        </div>
      )}
      {items.length > 0 && (
        <TabsList variant="pill" aria-label={ariaLabel} className={growth}>
          {!collapsed && items.slice(0, tiledCount).map((item) => tabOf(item))}
          {selectedIsFolded && tabOf(selected, joinedTabClass)}
          {collapsed && selected && (
            <DropdownMenu onOpenChangeComplete={restoreFocus}>
              <Hinted hint={selected.hint}>
                <DropdownMenuTrigger
                  data-slot="tabs-trigger"
                  data-overflow-key={selected.value}
                  data-overflow-collapsed=""
                  render={<TabsTrigger value={selected.value} className="flex-none pe-control-inset-sm" />}
                >
                  {labelOf(selected)}
                  <ChevronDownIcon className="size-icon-sm" />
                </DropdownMenuTrigger>
              </Hinted>
              <OverflowMenu menuId={menuId} items={items} lang={lang} />
            </DropdownMenu>
          )}
        </TabsList>
      )}
      {!collapsed && folded.length > 0 && (
        <DropdownMenu onOpenChangeComplete={restoreFocus}>
          <DropdownMenuTrigger
            data-slot="overflow-tabs-more"
            data-active={selectedIsFolded ? '' : undefined}
            aria-label={moreLabel}
            className={mergeClassNames(pillClasses(), selectedIsFolded ? joinedMoreClass : loneMoreClass)}
          >
            <MoreIcon className="size-icon-md" />
          </DropdownMenuTrigger>
          <OverflowMenu menuId={menuId} items={folded} lang={lang} />
        </DropdownMenu>
      )}
      {trailing && (
        <div
          data-slot="overflow-tabs-trailing"
          // Without a place a title is still read, but nothing is left to press.
          className={showTrailing ? 'ms-auto flex-none' : 'sr-only [&_button]:invisible'}
          style={{ paddingInlineStart: showTrailing && endReserve > 0 ? endReserve : undefined }}
        >
          <div ref={trailingRef} data-overflow-measure="trailing" className="w-max">
            {trailing}
          </div>
        </div>
      )}
    </div>
  )
}

interface HintedProps {
  readonly hint: string | undefined
  readonly children: ReactElement
}

/**
 * TabsTrigger lets an incoming data-slot replace its own, so the tooltip trigger passes
 * tabs-trigger on and the element keeps that slot. A hint that comes or goes changes the element
 * tree, and React then mounts the tab anew.
 */
function Hinted({ hint, children }: HintedProps) {
  if (hint === undefined) return children
  return (
    <Tooltip>
      <TooltipTrigger data-slot="tabs-trigger" render={children} />
      <TooltipContent className="max-w-sm text-start">{hint}</TooltipContent>
    </Tooltip>
  )
}
