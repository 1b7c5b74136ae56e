import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The inset that everything in a side panel keeps from its edges. */
export const panelInsetClass = 'px-inset-panel'

/** The height of a compact top row, for whatever stands in line with it. */
export const panelCompactRowClass = 'h-12'

interface PanelTopRowProps extends ComponentPropsWithRef<'div'> {
  readonly size?: 'default' | 'compact'
}

/** The top row of a side panel. */
export function PanelTopRow({ size = 'default', className, ...rest }: PanelTopRowProps) {
  return (
    <div
      data-slot="panel-top-row"
      {...rest}
      data-size={size}
      className={mergeClassNames(
        'flex shrink-0 items-center',
        panelInsetClass,
        size === 'compact' ? panelCompactRowClass : 'h-16',
        className,
      )}
    />
  )
}
