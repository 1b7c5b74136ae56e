/*
 * Builds popovers from the primitives: a root with the open state, a trigger, a close button, and
 * a content with its header, texts and footer. The content goes through a portal and splits its
 * props, placement to the positioner and the rest to the popup, which also gets the warm flag of
 * its open group. For popovers that open without a trigger, it can keep the Tab key going round
 * inside.
 */
import { Popover as PopoverPrimitive } from '@base-ui/react/popover'
import type { ComponentProps, ComponentPropsWithRef } from 'react'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { keepFocusRound } from './focus-rounds'
import { overlayPopoverSurfaceClass } from './overlay-surfaces'
import { popupMotionClass, popupMotionStyle } from './popup-motion'

export function Popover(props: ComponentProps<typeof PopoverPrimitive.Root>) {
  return <PopoverPrimitive.Root {...props} />
}

export function PopoverTrigger(props: ComponentProps<typeof PopoverPrimitive.Trigger>) {
  return <PopoverPrimitive.Trigger data-slot="popover-trigger" {...props} />
}

/** A button that closes the popover around it. */
export function PopoverClose(props: ComponentProps<typeof PopoverPrimitive.Close>) {
  return <PopoverPrimitive.Close data-slot="popover-close" {...props} />
}

/**
 * Props the positioner reads. Each one added here must also be taken out and passed on in
 * PopoverContent, or it would land on the popup.
 */
type Placement = Pick<
  ComponentProps<typeof PopoverPrimitive.Positioner>,
  | 'align'
  | 'alignOffset'
  | 'anchor'
  | 'collisionAvoidance'
  | 'collisionPadding'
  | 'disableAnchorTracking'
  | 'side'
  | 'sideOffset'
>

export interface PopoverContentProps extends PartProps<typeof PopoverPrimitive.Popup>, Placement {
  /** Not only a trigger opens it. Without one, the Tab key goes round in it. */
  readonly opensByItself?: boolean
}

export function PopoverContent({
  align = 'center',
  alignOffset = 0,
  anchor,
  collisionAvoidance,
  collisionPadding,
  disableAnchorTracking,
  opensByItself = false,
  side = 'bottom',
  sideOffset = 4,
  className,
  style,
  ...rest
}: PopoverContentProps) {
  // keepFocusRound runs in the capture phase, so it can stop the event before the focus guard
  // handles it: focus on the last guard goes to the first stop in the popup, on the first guard to
  // the last stop. The positioner lets the pointer through, and the popup takes it back for
  // itself.
  return (
    <PopoverPrimitive.Portal>
      <WarmOpenGroup>
        {(warm) => (
          <PopoverPrimitive.Positioner
            className="pointer-events-none isolate z-50"
            onFocusCapture={opensByItself ? keepFocusRound : undefined}
            {...{
              align,
              alignOffset,
              anchor,
              collisionAvoidance,
              collisionPadding,
              disableAnchorTracking,
              side,
              sideOffset,
            }}
          >
            <PopoverPrimitive.Popup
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
          </PopoverPrimitive.Positioner>
        )}
      </WarmOpenGroup>
    </PopoverPrimitive.Portal>
  )
}

export function PopoverHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div data-slot="popover-header" {...rest} className={mergeClassNames('flex flex-col gap-1', className)} />
  )
}

export function PopoverTitle({ className, ...rest }: PartProps<typeof PopoverPrimitive.Title>) {
  // Wrapping anywhere keeps a long word without a break from running out of the panel's fixed
  // width.
  return (
    <PopoverPrimitive.Title
      data-slot="popover-title"
      {...rest}
      className={mergeClassNames('wrap-anywhere text-l2', className)}
    />
  )
}

export function PopoverDescription({ className, ...rest }: PartProps<typeof PopoverPrimitive.Description>) {
  return (
    <PopoverPrimitive.Description
      data-slot="popover-description"
      {...rest}
      className={mergeClassNames('wrap-anywhere text-muted-foreground', className)}
    />
  )
}

/**
 * Its children stand at the end of the row, so a single button sits in the corner.
 */
export function PopoverFooter({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="popover-footer"
      {...rest}
      className={mergeClassNames('flex items-center justify-end gap-2', className)}
    />
  )
}
