/*
 * Dresses the Base UI select in the kit's classes. `Select` holds the value and the open state,
 * and the other parts read them through Base UI's context, so they must be rendered inside it. The
 * trigger shows the value; the content is portalled out of the page flow and scrolls its list of
 * items. In the styled parts the caller's props are spread after the slot name, and the caller's
 * classes are merged last.
 */
import { Select as SelectPrimitive } from '@base-ui/react/select'
import type { ComponentProps } from 'react'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { CheckIcon, ChevronDownIcon } from '@/ui/kit/icons/icons'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { useMenuItemClass } from '@/ui/kit/popups/menu-context'
import { overlayPopoverSurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { PopupScroll } from '@/ui/kit/popups/PopupScroll'
import { popupMotionClass, popupMotionStyle } from '@/ui/kit/popups/popup-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { disabledClass, focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'
import type { PartProps } from '@/ui/kit/theme/part-props'

/**
 * Passes everything through; the wrapper keeps `Value` generic, so the value and its change
 * handler stay typed alike.
 */
export function Select<Value>(props: ComponentProps<typeof SelectPrimitive.Root<Value>>) {
  return <SelectPrimitive.Root {...props} />
}

export interface SelectTriggerProps extends PartProps<typeof SelectPrimitive.Trigger> {
  readonly size?: 'default' | 'sm'
}

/**
 * Both sizes share the text size and the insets; `size` changes the height, and for `sm` the
 * radius too. The chevron ignores the pointer, so a press on it lands on the trigger.
 */
export function SelectTrigger({ size = 'default', className, children, ...rest }: SelectTriggerProps) {
  return (
    <SelectPrimitive.Trigger
      data-slot="select-trigger"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        controlSurfaceInteractiveClass,
        'flex w-fit min-w-0 max-w-full select-none items-center justify-between gap-1.5 whitespace-nowrap border ps-control-inset-lg pe-control-inset-md text-control transition-colors data-placeholder:text-muted-foreground',
        size === 'sm' ? 'h-control-sm rounded-md' : 'h-control-md',
        focusRingClass,
        invalidRingClass,
        disabledClass,
        'data-disabled:border-input',
        className,
      )}
    >
      {children}
      <SelectPrimitive.Icon
        render={
          <ChevronDownIcon className="pointer-events-none size-icon-md shrink-0 text-muted-foreground" />
        }
      />
    </SelectPrimitive.Trigger>
  )
}

/**
 * In the trigger's flex row the value can shrink and end in an ellipsis, while the chevron keeps
 * its size. An icon directly inside is set inline, so that it flows with the text being cut off.
 */
export function SelectValue({ className, ...rest }: PartProps<typeof SelectPrimitive.Value>) {
  return (
    <SelectPrimitive.Value
      data-slot="select-value"
      {...rest}
      className={mergeClassNames(
        'min-w-0 truncate [&>svg]:me-1.5 [&>svg]:inline [&>svg]:align-text-bottom',
        className,
      )}
    />
  )
}

type Placement = Pick<
  ComponentProps<typeof SelectPrimitive.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'alignItemWithTrigger'
>

export interface SelectContentProps extends PartProps<typeof SelectPrimitive.Popup>, Placement {}

/**
 * `side`, `align` and the offsets go to the positioner, the remaining props to the popup.
 * `alignItemWithTrigger` is off here although Base UI turns it on by default; when on, the popup
 * lies over the trigger with the chosen item on its text, and the transition is dropped.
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
  // The popup is at least as wide as the trigger or 36 spacing steps, whichever is more: with
  // steps of 4px, a 100px trigger gets a 144px popup. Its height stops at the room available, and
  // since it hides its own overflow, `PopupScroll` has to do the scrolling.
  return (
    <SelectPrimitive.Portal>
      <WarmOpenGroup>
        {(warm) => (
          <SelectPrimitive.Positioner
            className="isolate z-50 outline-none"
            {...{ side, sideOffset, align, alignOffset, alignItemWithTrigger }}
          >
            <SelectPrimitive.Popup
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
                <SelectPrimitive.List>{children}</SelectPrimitive.List>
              </PopupScroll>
            </SelectPrimitive.Popup>
          </SelectPrimitive.Positioner>
        )}
      </WarmOpenGroup>
    </SelectPrimitive.Portal>
  )
}

/**
 * `useMenuItemClass` is a hook, so it must run on every render, before any early return. The check
 * mark lies outside `ItemText`, which keeps it out of the option's label, and its fixed box keeps
 * the place free while the option is not chosen.
 */
export function SelectItem({ className, children, ...rest }: PartProps<typeof SelectPrimitive.Item>) {
  return (
    <SelectPrimitive.Item
      data-slot="select-item"
      {...rest}
      className={mergeClassNames(useMenuItemClass(false), 'w-full', className)}
    >
      <SelectPrimitive.ItemText className="flex flex-1 shrink-0 items-center gap-2 whitespace-nowrap">
        {children}
      </SelectPrimitive.ItemText>
      <span className="flex size-icon-md shrink-0 items-center justify-center">
        <SelectPrimitive.ItemIndicator>
          <CheckIcon className="pointer-events-none" />
        </SelectPrimitive.ItemIndicator>
      </span>
    </SelectPrimitive.Item>
  )
}
