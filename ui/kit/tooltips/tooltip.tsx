import { Tooltip as TooltipPrimitive } from '@base-ui/react/tooltip'
import { type ComponentProps, useRef } from 'react'
import { overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { popupFadeClass, popupMotionStyle } from '@/ui/kit/popups/popup-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { KeepEscape, KeptEscapeContext } from './kept-escape'

/** Tooltips inside share their delays: once one has opened, its neighbours open at once. */
export function TooltipProvider(props: ComponentProps<typeof TooltipPrimitive.Provider>) {
  return <TooltipPrimitive.Provider {...props} />
}

/** `Payload` is what a trigger hands to a tooltip that it shares with others. */
export interface TooltipProps<Payload = unknown> extends TooltipPrimitive.Root.Props<Payload> {
  /** Whether Escape, having closed the tooltip, goes on to the dialog, menu or screen around it. */
  readonly escapeKey?: 'pass' | 'consume'
}

export function Tooltip<Payload>({
  escapeKey = 'pass',
  onOpenChange,
  actionsRef,
  ...rest
}: TooltipProps<Payload>) {
  const ownActionsRef = useRef<TooltipPrimitive.Root.Actions>(null)
  const actions = actionsRef ?? ownActionsRef
  const changeOpen: TooltipProps['onOpenChange'] = (open, details) => {
    if (details.reason === 'escape-key') details.allowPropagation()
    onOpenChange?.(open, details)
  }
  return (
    <KeptEscapeContext value={escapeKey === 'consume' ? actions : null}>
      <TooltipPrimitive.Root {...rest} actionsRef={actions} onOpenChange={changeOpen} />
    </KeptEscapeContext>
  )
}

export function TooltipTrigger(props: ComponentProps<typeof TooltipPrimitive.Trigger>) {
  return <TooltipPrimitive.Trigger data-slot="tooltip-trigger" {...props} />
}

type Placement = Pick<
  ComponentProps<typeof TooltipPrimitive.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'anchor'
>

export interface TooltipContentProps extends PartProps<typeof TooltipPrimitive.Popup>, Placement {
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
    <TooltipPrimitive.Portal>
      <KeepEscape />
      <TooltipPrimitive.Positioner
        className={mergeClassNames('isolate z-50 data-anchor-hidden:invisible', positionerClassName)}
        {...{ side, sideOffset, align, alignOffset, anchor }}
      >
        <TooltipPrimitive.Popup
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
      </TooltipPrimitive.Positioner>
    </TooltipPrimitive.Portal>
  )
}
