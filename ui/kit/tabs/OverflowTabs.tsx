/*
 * Holds a controlled selection and gives it out twice: to Base UI through Tabs, and through
 * context to the list, the menu and the panel.
 */
import { useMemo } from 'react'
import { OverflowTabsContext } from './overflow-tabs-context'
import { Tabs, type TabsProps } from './tabs'

export interface OverflowTabsProps extends Omit<TabsProps, 'value' | 'defaultValue' | 'onValueChange'> {
  readonly value: string
  readonly onValueChange: (value: string) => void
}

/** Tabs in one line: those that don't fit stand in a menu. */
export function OverflowTabs({ value, onValueChange, ...rest }: OverflowTabsProps) {
  // The same object lasts until value or onValueChange changes, so other renders don't wake the
  // context's readers.
  const selection = useMemo(() => ({ value, onValueChange }), [value, onValueChange])
  const change = (next: unknown) => {
    if (typeof next === 'string') onValueChange(next)
  }
  return (
    <OverflowTabsContext value={selection}>
      <Tabs {...rest} value={value} onValueChange={change} />
    </OverflowTabsContext>
  )
}
