import type { ComponentProps } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The inset that everything in a side panel keeps from its edges. */
export const panelInsetClass = 'px-4'

/** The row of tools in a panel, as high as its compact top row. */
export const panelToolbarClass = 'flex h-12 items-center gap-1 px-2'

interface PanelTopRowProps extends ComponentProps<'div'> {
  readonly size?: 'default' | 'compact'
}

/** The top row of a side panel. */
export function PanelTopRow({ size = 'default', className, ...props }: PanelTopRowProps) {
  return (
    <div
      data-slot="panel-top-row"
      data-size={size}
      className={mergeClassNames(
        'flex items-center',
        panelInsetClass,
        size === 'compact' ? 'h-12' : 'h-16',
        className,
      )}
      {...props}
    />
  )
}
