import { Tabs } from '@base-ui/react/tabs'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

/** The focus ring of a panel, inside its edge, where nothing cuts it off. */
export const panelFocusClass =
  'outline-none focus-visible:outline-2 focus-visible:-outline-offset-2 focus-visible:outline-ring focus-visible:outline-solid'

export function TabsContent({ className, ...rest }: PartProps<typeof Tabs.Panel>) {
  return (
    <Tabs.Panel
      data-slot="tabs-content"
      {...rest}
      className={mergeClassNames('flex-1 text-sm', panelFocusClass, className)}
    />
  )
}
