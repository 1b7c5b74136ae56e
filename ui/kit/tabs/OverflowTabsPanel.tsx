/*
 * Draws a Base UI panel whose value follows the selection in context, so that one panel can serve
 * all tabs, folded or not.
 */
import { Tabs } from '@base-ui/react/tabs'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { useOverflowTabs } from './overflow-tabs-context'
import { panelFocusClass } from './tabs'

export interface OverflowTabsPanelProps extends Omit<PartProps<typeof Tabs.Panel>, 'value'> {
  /** Without a value the panel belongs to whichever tab is selected. */
  readonly value?: string
}

export function OverflowTabsPanel({ value, className, ...rest }: OverflowTabsPanelProps) {
  // Read even when a value is given, so the panel throws outside OverflowTabs in either case.
  const selection = useOverflowTabs('OverflowTabsPanel')
  return (
    <Tabs.Panel
      data-slot="overflow-tabs-panel"
      {...rest}
      value={value ?? selection.value}
      className={mergeClassNames(panelFocusClass, className)}
    />
  )
}
