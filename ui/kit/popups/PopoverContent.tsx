/*
 * Renders a popover's panel in a portal. The positioner takes the placement props and puts the
 * panel beside its anchor; the popup inside takes the other props, the surface and the motion.
 * Whether it opens warm comes from the open group and ends up in data-warm.
 */
import { Popover } from '@base-ui/react/popover'
import type { ComponentProps } from 'react'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { overlayPopoverSurfaceClass } from './overlay-surfaces'
import { popupMotionClass, popupMotionStyle } from './popup-motion'

/**
 * These must be split from the popup's props, as the positioner is the one that reads them.
 */
type Placement = Pick<
  ComponentProps<typeof Popover.Positioner>,
  'align' | 'alignOffset' | 'anchor' | 'collisionPadding' | 'disableAnchorTracking' | 'side' | 'sideOffset'
>

export interface PopoverContentProps extends PartProps<typeof Popover.Popup>, Placement {}

export function PopoverContent({
  align = 'center',
  alignOffset = 0,
  anchor,
  collisionPadding,
  disableAnchorTracking,
  side = 'bottom',
  sideOffset = 4,
  className,
  style,
  ...rest
}: PopoverContentProps) {
  // The positioner lets the pointer through and the popup takes it back. data-warm follows the
  // spread, so callers can't override it.
  return (
    <Popover.Portal>
      <WarmOpenGroup>
        {(warm) => (
          <Popover.Positioner
            className="pointer-events-none isolate z-50"
            {...{ align, alignOffset, anchor, collisionPadding, disableAnchorTracking, side, sideOffset }}
          >
            <Popover.Popup
              data-slot="popover-content"
              {...rest}
              data-warm={warm}
              style={popupMotionStyle(style)}
              className={mergeClassNames(
                overlayPopoverSurfaceClass,
                'pointer-events-auto flex w-72 flex-col gap-2.5 rounded-lg p-3 text-body outline-none',
                popupMotionClass,
                className,
              )}
            />
          </Popover.Positioner>
        )}
      </WarmOpenGroup>
    </Popover.Portal>
  )
}
