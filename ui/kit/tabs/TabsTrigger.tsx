/*
 * Draws one tab in the look that the surrounding TabsList gives through context, and marks it as
 * an item that a hover plate may lie under.
 */
import { Tabs } from '@base-ui/react/tabs'
import { useContext } from 'react'
import { SteadyLabel } from '@/ui/kit/buttons/SteadyLabel'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { hoverPlateItemProps } from './hover-plate-item'
import { TabsLookContext, tabsTriggerClasses } from './tabs-variants'

export type TabsTriggerProps = PartProps<typeof Tabs.Tab>

export function TabsTrigger({ className, children, ...rest }: TabsTriggerProps) {
  const { variant, size } = useContext(TabsLookContext)
  // TabsList looks for this slot when it places the line mark, so renaming it would leave that
  // mark without a target.
  const label = (
    <span data-slot="tabs-trigger-label" className="inline-flex min-w-0 items-center gap-1.5">
      {children}
    </span>
  )
  return (
    <Tabs.Tab
      data-slot="tabs-trigger"
      {...hoverPlateItemProps}
      {...rest}
      className={mergeClassNames(tabsTriggerClasses(variant, size), className)}
    >
      {variant === 'pill' ? <SteadyLabel>{label}</SteadyLabel> : label}
    </Tabs.Tab>
  )
}
