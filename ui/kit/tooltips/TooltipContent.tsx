import { Tooltip } from '@base-ui/react/tooltip'
import type { ComponentProps } from 'react'
import { overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { popupFadeClass, popupMotionStyle } from '@/ui/kit/popups/popup-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { KeepEscape } from './kept-escape'

type Placement = Pick<
  ComponentProps<typeof Tooltip.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'anchor'
>

export interface TooltipContentProps extends PartProps<typeof Tooltip.Popup>, Placement {
  readonly positionerClassName?: string
}

/** Moving from one tooltip to the next: the eye is there already. */
export const tooltipInstantClass = 'data-instant:transition-none'

export function TooltipContent({
  side = 'top',
  sideOffset = 4,
  align = 'center',
  alignOffset = 0,
  anchor,
  positionerClassName,
  className,
  style,
  ...rest
}: TooltipContentProps) {
  return (
    <Tooltip.Portal>
      <KeepEscape />
      <Tooltip.Positioner
        className={mergeClassNames('isolate z-50 data-anchor-hidden:invisible', positionerClassName)}
        {...{ side, sideOffset, align, alignOffset, anchor }}
      >
        <Tooltip.Popup
          data-slot="tooltip-content"
          {...rest}
          style={popupMotionStyle(style)}
          className={mergeClassNames(
            overlaySurfaceClass,
            'inline-flex w-fit max-w-80 items-center gap-1.5 rounded-md px-control-inset-lg py-1.5 text-control-sm',
            popupFadeClass,
            tooltipInstantClass,
            className,
          )}
        />
      </Tooltip.Positioner>
    </Tooltip.Portal>
  )
}
