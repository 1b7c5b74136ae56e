/*
 * Draws the list of tabs in one of several looks and shares that look with its triggers through
 * context. For the default and line variants it also tracks the active tab and slides a mark to
 * it; the rail variant gets a hover plate instead.
 */
import { Tabs } from '@base-ui/react/tabs'
import { useImperativeHandle, useMemo, useState } from 'react'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { HoverPlateGroup } from './HoverPlateGroup'
import { SlidingMark } from './SlidingMark'
import { type TabsLook, TabsLookContext, tabsListVariantClasses } from './tabs-variants'
import { useMutationCount } from './use-mutation-count'
import { useTrackedElementGeometry } from './use-tracked-geometry'

export interface TabsListProps extends PartProps<typeof Tabs.List>, Partial<TabsLook> {}

const activeTab = '[data-slot=tabs-trigger][data-active]'
/**
 * Covers changes of selection only. Tabs that are added or removed reach the geometry through
 * children, one of its dependencies.
 */
const selectionChanges = { subtree: true, attributeFilter: ['data-active', 'aria-selected', 'data-selected'] }
const lineMark = 'absolute bottom-0 left-0 h-0.5 rounded-full bg-foreground'

export function TabsList({
  ref,
  variant = 'default',
  size = 'default',
  className,
  render,
  children,
  ...rest
}: TabsListProps) {
  const [list, setList] = useState<HTMLDivElement | null>(null)
  // The ref of Tabs.List is taken by setList, so the caller's ref is given the same element here.
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(ref, () => list, [list])
  const hasMark = variant === 'default' || variant === 'line'
  // A null element stands for nothing to observe in the variants without a mark.
  const selections = useMutationCount(hasMark ? list : null, selectionChanges)
  // The line runs under the words alone, not under the room around them.
  const marked = variant === 'line' ? `${activeTab} [data-slot=tabs-trigger-label]` : activeTab
  const geometry = useTrackedElementGeometry(hasMark ? list : null, marked, [selections, size, children])
  const look = useMemo(() => ({ variant, size }), [variant, size])
  // Has no children of its own: Tabs.List passes its props and content into it through render. A
  // render prop from the caller takes its place.
  const rail = <HoverPlateGroup selectedSelector="[data-active]" plateClassName="bg-sidebar-accent" />

  return (
    <Tabs.List
      data-slot="tabs-list"
      {...rest}
      ref={setList}
      data-variant={variant}
      data-size={size}
      render={render ?? (variant === 'rail' ? rail : undefined)}
      className={tabsListVariantClasses({ variant, size, className })}
    >
      {hasMark && (
        <SlidingMark
          kind="tabs"
          geometry={geometry}
          className={variant === 'line' ? lineMark : 'sliding-thumb'}
        />
      )}
      <TabsLookContext value={look}>{children}</TabsLookContext>
    </Tabs.List>
  )
}
