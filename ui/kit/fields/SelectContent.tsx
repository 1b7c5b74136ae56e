/*
 * Draws the popup of a select, from outside in: portal, positioner, surface and scrolling list.
 * The placement props go to the positioner, the remaining ones to the popup. The group around the
 * positioner hands in `warm`, which the popup carries as a data attribute.
 */
import { Select } from '@base-ui/react/select'
import type { ComponentProps } from 'react'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { overlayPopoverSurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { PopupScroll } from '@/ui/kit/popups/PopupScroll'
import { popupMotionClass, popupMotionStyle } from '@/ui/kit/popups/popup-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

/**
 * These belong to the positioner. A name added here must also be taken out of `rest` and passed on
 * below, or it would land on the popup.
 */
type Placement = Pick<
  ComponentProps<typeof Select.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'alignItemWithTrigger'
>

export interface SelectContentProps extends PartProps<typeof Select.Popup>, Placement {}

/**
 * Base UI would by default lay the chosen item over the trigger; here that is off unless asked
 * for, and asking for it also drops the popup's transition.
 */
export function SelectContent({
  side = 'bottom',
  sideOffset = 4,
  align = 'center',
  alignOffset = 0,
  alignItemWithTrigger = false,
  className,
  style,
  children,
  ...rest
}: SelectContentProps) {
  // The variables in the popup's classes are set by Base UI. The popup is at least as wide as the
  // trigger or 36 spacing steps, whichever is more: with steps of 4px, a trigger of 100px still
  // gets a popup of 144px.
  return (
    <Select.Portal>
      <WarmOpenGroup>
        {(warm) => (
          <Select.Positioner
            className="isolate z-50 outline-none"
            {...{ side, sideOffset, align, alignOffset, alignItemWithTrigger }}
          >
            <Select.Popup
              data-slot="select-content"
              {...rest}
              data-align-trigger={alignItemWithTrigger}
              data-warm={warm}
              style={popupMotionStyle(style)}
              className={mergeClassNames(
                overlayPopoverSurfaceClass,
                'isolate z-50 flex max-h-(--available-height) w-max min-w-[max(var(--anchor-width),--spacing(36))] max-w-(--available-width) flex-col overflow-hidden rounded-lg outline-none',
                popupMotionClass,
                'data-[align-trigger=true]:transition-none',
                className,
              )}
            >
              <PopupScroll>
                <Select.List>{children}</Select.List>
              </PopupScroll>
            </Select.Popup>
          </Select.Positioner>
        )}
      </WarmOpenGroup>
    </Select.Portal>
  )
}
