/*
 * Wraps the Base UI tabs root with the layout of the kit.
 */
import { Tabs as TabsPrimitive } from '@base-ui/react/tabs'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export type TabsProps = PartProps<typeof TabsPrimitive.Root>

/**
 * Orientation is taken out of the props because it also sets the direction: horizontal tabs stack
 * the list and its panels in a column.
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
