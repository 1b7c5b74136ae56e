/*
 * Dresses the Base UI tabs in this kit's looks. The list settles variant and size and hands them
 * to its tabs through a context. In the default and line variants it also draws one mark, placed
 * by measuring the active tab; a rail is rendered as a hover plate group instead, and a pill list
 * has neither.
 */
import { Tabs as TabsPrimitive } from '@base-ui/react/tabs'
import { useContext, useImperativeHandle, useMemo, useState } from 'react'
import { SteadyLabel } from '@/ui/kit/buttons/SteadyLabel'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { HoverPlateGroup } from './HoverPlateGroup'
import { hoverPlateItemProps } from './hover-plate-item'
import { SlidingMark } from './SlidingMark'
import { type TabsLook, TabsLookContext, tabsListVariantClasses, tabsTriggerClasses } from './tabs-variants'
import { useMutationCount } from './use-mutation-count'
import { useTrackedElementGeometry } from './use-tracked-geometry'

export type TabsProps = PartProps<typeof TabsPrimitive.Root>

/**
 * Horizontal tabs stack the list above the panel; vertical ones drop flex-col, so the two stand
 * side by side.
 */
export function Tabs({ orientation = 'horizontal', className, ...rest }: TabsProps) {
  return (
    <TabsPrimitive.Root
      data-slot="tabs"
      {...rest}
      orientation={orientation}
      className={mergeClassNames('flex gap-2', orientation === 'horizontal' && 'flex-col', className)}
    />
  )
}

export interface TabsListProps extends PartProps<typeof TabsPrimitive.List>, Partial<TabsLook> {}

/**
 * Relies on the data-slot that TabsTrigger writes; a caller who overrides it there takes the tab
 * out of the mark's reach.
 */
const activeTab = '[data-slot=tabs-trigger][data-active]'
/**
 * Kept outside the component because the observer reconnects whenever it gets a new object. The
 * attributes change on the tabs, hence subtree.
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
  // State rather than a ref, so that the list renders again once its element exists and the hooks
  // below can measure it.
  const [list, setList] = useState<HTMLDivElement | null>(null)
  // The primitive's own ref is taken by setList, so the caller's ref is filled from the state.
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(ref, () => list, [list])
  const hasMark = variant === 'default' || variant === 'line'
  // Passing null switches the observing off for rail and pill. Otherwise each change of selection
  // raises the count, which makes the geometry below measure again.
  const selections = useMutationCount(hasMark ? list : null, selectionChanges)
  // The line runs under the words alone, not under the room around them.
  const marked = variant === 'line' ? `${activeTab} [data-slot=tabs-trigger-label]` : activeTab
  const geometry = useTrackedElementGeometry(hasMark ? list : null, marked, [selections, size, children])
  // The list renders whenever its mark moves; a stable object spares the tabs from rendering
  // along.
  const look = useMemo(() => ({ variant, size }), [variant, size])
  // Used only for a rail whose caller passes no render of its own.
  const rail = <HoverPlateGroup selectedSelector="[data-active]" plateClassName="bg-sidebar-accent" />

  return (
    <TabsPrimitive.List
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
    </TabsPrimitive.List>
  )
}

export type TabsTriggerProps = PartProps<typeof TabsPrimitive.Tab>

export function TabsTrigger({ className, children, ...rest }: TabsTriggerProps) {
  const { variant, size } = useContext(TabsLookContext)
  // The line mark finds this span by its data-slot and takes its width.
  const label = (
    <span data-slot="tabs-trigger-label" className="inline-flex min-w-0 items-center gap-1.5">
      {children}
    </span>
  )
  // The caller's props come after the hover plate's and win over them, while className is merged
  // with the look instead of replacing it.
  return (
    <TabsPrimitive.Tab
      data-slot="tabs-trigger"
      {...hoverPlateItemProps}
      {...rest}
      className={mergeClassNames(tabsTriggerClasses(variant, size), className)}
    >
      {variant === 'pill' ? <SteadyLabel>{label}</SteadyLabel> : label}
    </TabsPrimitive.Tab>
  )
}

/** The focus ring of a panel, inside its edge, where nothing cuts it off. */
export const panelFocusClass =
  'outline-none focus-visible:outline-2 focus-visible:-outline-offset-2 focus-visible:outline-ring focus-visible:outline-solid'

export function TabsContent({ className, ...rest }: PartProps<typeof TabsPrimitive.Panel>) {
  return (
    <TabsPrimitive.Panel
      data-slot="tabs-content"
      {...rest}
      className={mergeClassNames('flex-1 text-sm', panelFocusClass, className)}
    />
  )
}
